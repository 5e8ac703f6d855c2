namespace Figwick.Battle;

/// <summary>
/// The caster takes another form, or its own again. Both models stand in the arena meanwhile, and their animations show one at a time.
/// </summary>
public sealed class AbilityScript_Transformation : AbilityScript
{
    BattleCharacter? _next;
    bool _hasTransformed;

    public override string[] states => ["transform out"];
    public override string[] awaitedWords => ["transform"];

    public override IEnumerator<Wait> Play()
    {
        Character figure = caster.character!;
        _next = casterSide.TakeModel(figure, figure.characterDefinition.GetCharacterTransformationById(abilityData.stringValue1));
        PlayState(state);
        _next.Play("transform in", isAbilityAnimation: false);
        // Or both models would be seen for a frame.
        _next.animator.Apply();
        yield break;
    }

    /// <summary>The new model brings its own shots, so it takes over only now that the camera has come to rest.</summary>
    public override void CleanUp()
    {
        base.CleanUp();
        if (_next == null) return;
        if (_hasTransformed) BattleController.instance!.SwapBattleCharacter(_next, casterSide.isPlayer);
        else StayAsBefore(_next);
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text != "transform") return;
        _hasTransformed = true;
        caster.character!.Transform(abilityData.stringValue1);
        PayHealth();
    }

    /// <summary>The ability was cut off before the caster had changed.</summary>
    void StayAsBefore(BattleCharacter unused)
    {
        unused.character = null;
        ObjectPool.PoolObject(unused.Object);
        if (caster.character is { isAlive: true }) caster.Play("idle", isAbilityAnimation: false);
    }
}
