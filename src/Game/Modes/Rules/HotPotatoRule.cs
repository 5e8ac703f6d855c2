namespace Figwick.Modes;

/// <summary>
/// A potato with a fuse sits at the end of one side's bar. A full bar passes it on. When the fuse runs out, the figure that fights for the
/// side with the potato is defeated, and the next potato comes.
/// </summary>
public sealed class HotPotatoRule : ChallengeRule
{
    const float FirstFuse = 20;

    /// <summary>In seconds, of the present potato or else the next.</summary>
    float _fuse = FirstFuse;

    /// <summary>None from an explosion until the battle goes on.</summary>
    public HotPotato? potato { get; private set; }

    protected override void OnDisabled() => potato?.Object.Destroy();

    protected override void OnStep()
    {
        if (!IsBattleFree || Values is not { } values) return;
        if (potato == null) Serve();
        else if (potato is { isMoving: false, holder: { } holder })
        {
            potato.Burn(Time.Delta);
            if (potato.timeLeft <= 0) Explode(holder, values);
            else if (holder.meter.progress >= 1) potato.PassTo(holder.other);
        }
    }

    void Serve()
    {
        SceneObject shown = Resources.Load<SceneObject>("Prefabs/GUI/HotPotato")!.Copy(GUICamera.instance!.anchorMiddleCenter);
        potato = shown.GetComponent<HotPotato>()!;
        potato.Light(_fuse, Random.Value > 0.5f ? battle.enemySide : battle.playerSide);
    }

    void Explode(BattleSide holder, ChallengeModeValues values)
    {
        _fuse = Random.Range(values.floatValue1, values.floatValue2);
        potato!.Explode();
        potato = null;
        if (holder.character.character is { } figure) figure.DoDamage(new(figure.hitPoints, ImpactType.Normal, isKillingBlow: true));
    }
}
