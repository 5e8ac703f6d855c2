namespace Figwick.Engine;

/// <summary>A movement around the value that it finds, where it also ends.</summary>
abstract class Wobble : Tween
{
    readonly SceneObject _object;
    readonly ObjectTweens.Property _property;
    Vector3 _rest;

    private protected Wobble(SceneObject o, ObjectTweens.Property property, float seconds)
    {
        Target = _object = o;
        _property = property;
        Length = seconds;
        Curve = Ease.Linear;
    }

    private protected override void Begin() => _rest = _property.Get(_object);

    private protected override void Show(float part) =>
        _property.Set(_object, part is <= 0 or >= 1 ? _rest : _rest + Offset(Easing.At(Curve, part, Overshoot)));

    private protected abstract Vector3 Offset(float part);
}

/// <summary>Swings out by its size and back, beyond the rest as far as it is elastic, each time less far.</summary>
sealed class Punch(SceneObject o, ObjectTweens.Property property, Vector3 size, float seconds, float vibrato, float elasticity)
    : Wobble(o, property, seconds)
{
    readonly int _swings = Math.Max(1, (int)MathF.Round(vibrato * seconds));

    private protected override Vector3 Offset(float part)
    {
        int swing = Math.Min(_swings - 1, (int)(part * _swings));
        float strength = 1 - swing / (float)_swings;
        float way = MathF.Sin(part * _swings * MathF.PI) * strength;
        return size * (way < 0 ? way * elasticity : way);
    }
}

/// <summary>Jerks from side to side, each time less far, in directions that vary by up to <paramref name="randomness"/> degrees.</summary>
sealed class Shake(SceneObject o, ObjectTweens.Property property, Vector3 strength, float seconds, float vibrato, float randomness)
    : Wobble(o, property, seconds)
{
    readonly int _jerks = Math.Max(2, (int)MathF.Round(vibrato * seconds));
    Vector3 _from, _to;
    float _direction;
    int _drawn;

    private protected override Vector3 Offset(float part)
    {
        int jerk = Math.Min(_jerks, 1 + (int)(part * _jerks));
        if (jerk < _drawn)
        {
            _drawn = 0;
            _to = Vector3.Zero;
        }
        while (_drawn < jerk) Draw();
        return Vector3.Lerp(_from, _to, part * _jerks - (jerk - 1));
    }

    void Draw()
    {
        _from = _to;
        _drawn++;
        float left = 1 - (_drawn - 1) / (float)_jerks;
        _direction += (180 + World.Current.OwnDice.Range(-randomness, randomness)) * Maths.ToRadians;
        (float sin, float cos) = MathF.SinCos(_direction);
        _to = _drawn < _jerks ? strength * new Vector3(cos, sin, cos) * left : Vector3.Zero;
    }
}
