namespace Figwick.Modes;

/// <summary>What the <see cref="HotPotatoRule"/> passes to and fro. The shorter its fuse, the faster it blinks.</summary>
public sealed class HotPotato : Component
{
    // Blinks a second.
    const float StartSpeed = 1, TotalSpeedIncrease = 3.5f;
    /// <summary>The part of each blink in which it is red.</summary>
    const float RedPart = 0.16f;
    static readonly Color _red = new(1, 0.2f, 0.2f);

    public SpriteRenderer body;

    float _fuseTime, _blink;

    /// <summary>None while it shows itself in the middle of the screen.</summary>
    public BattleSide? holder { get; private set; }
    public bool isMoving { get; private set; }
    /// <summary>In seconds.</summary>
    public float timeLeft { get; private set; }

    /// <summary>It pops up where it is, for all to see, and then goes to its first holder.</summary>
    public void Light(float seconds, BattleSide first)
    {
        _fuseTime = timeLeft = seconds;
        isMoving = true;
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(2, 0.15f).Ease(Ease.InOutSine).OnDone(() =>
        {
            FlyTo(first, 0.66f).Delay(0.7f);
            Object.ScaleTo(SizeWith(first), 0.3f).Delay(0.7f);
        });
    }

    public void Burn(float seconds) => timeLeft -= seconds;

    public void PassTo(BattleSide side)
    {
        body.Color = Color.White;
        FlyTo(side, 0.4f);
        Object.LocalScale = new(SizeWith(side));
    }

    public void Explode()
    {
        Resources.Load<SceneObject>("Prefabs/GUI/HotPotatoExplosion")!.Copy(holder!.meter.barEnd);
        WXAudioManager.PlaySound("Audio/SFX/sfx_boom");
        Object.Destroy();
    }

    protected override void OnStep()
    {
        _blink += Time.Delta * (StartSpeed + TotalSpeedIncrease * (1 - timeLeft / _fuseTime));
        if (_blink >= 1)
        {
            _blink = 0;
            body.Color = _red;
        }
        else if (_blink > RedPart) body.Color = Color.White;
    }

    static float SizeWith(BattleSide side) => side.isPlayer ? 1 : 1.25f;

    Tween FlyTo(BattleSide side, float seconds)
    {
        holder = side;
        isMoving = true;
        Object.SetParent(side.meter.barEnd);
        return Object.MoveLocalTo(Vector3.Zero, seconds).Ease(Ease.OutSine).OnDone(() => isMoving = false);
    }
}
