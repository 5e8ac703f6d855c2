namespace Figwick.Battle;

// Where the portraits stand. The wheel has a step for each; at an offsetRatio of 0 the first one is in front, and 1 is a whole turn.
public sealed partial class PortraitSwitcher
{
    const float MostScale = 2;

    public Places closed { get; init; } = new();
    public Places open { get; init; } = new();
    /// <summary>What a portrait loses of its size with each unit that it stands higher; negative for a wheel that hangs down.</summary>
    public float scaleFactor = 0.01f;
    public Ease onUpEase = Ease.OutElastic;
    /// <summary>Seconds that a turn takes.</summary>
    public float onUpDuration = 1;

    Tween? _turn;
    bool _isDirty;

    /// <summary>From 0 to below 1.</summary>
    float offsetRatio
    {
        get;
        set
        {
            field = value % 1;
            if (field < 0) field++;
            _isDirty = true;
        }
    }

    /// <summary>From 0, closed, to 1.</summary>
    float Openness
    {
        get;
        set
        {
            field = value;
            _isDirty = true;
        }
    }

    void LayOut()
    {
        if (!_isDirty) return;
        _isDirty = false;
        Vector3 offset = Vector3.Lerp(closed.offset, open.offset, Openness);
        float minScale = float.Lerp(closed.minScale, open.minScale, Openness);
        for (int i = 0; i < portraits.Count; i++)
        {
            float steps = portraits.Count * offsetRatio + i;
            if (steps > portraits.Count - 1) steps -= portraits.Count;
            SceneObject place = portraits[i].Object;
            place.LocalPosition = offset * steps;
            float scale = Math.Clamp(1 - place.LocalPosition.Y * scaleFactor, minScale, MostScale);
            place.LocalScale = new(scale, scale, place.LocalScale.Z);
            portraits[i].alpha = Opacity(steps);
        }
    }

    /// <summary>Whoever leaves at the front or has no place at the back fades: each figure is seen once.</summary>
    float Opacity(float steps)
    {
        int last = characters.Count - 1;
        if (steps < 0) return 1 + steps;
        return steps > last ? 1 - (steps - last) : 1;
    }

    /// <summary>The short way round.</summary>
    void TurnTo(int index)
    {
        float end = 1 - index / (float)portraits.Count, from = offsetRatio;
        // Of equally long ways the first one.
        end = new[] { end, end + 1, end - 1 }.MinBy(way => MathF.Abs(way - from));
        _turn?.Kill();
        _turn = Tween.To(() => from, ratio => offsetRatio = ratio, end, onUpDuration).Ease(onUpEase).RealTime().Of(this);
    }

    /// <summary>How the portraits stand behind each other.</summary>
    public sealed class Places
    {
        /// <summary>From one portrait to the next.</summary>
        public Vector3 offset { get; init; } = new(-12, 36, 5);
        public float minScale { get; init; } = 0.6f;
    }
}
