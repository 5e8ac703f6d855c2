namespace Figwick.Battle;

/// <summary>
/// A stance: the figure takes hits with less harm and never dodges, then gives a part of them back in one strike. Whatever else it
/// does, or has done to it, ends the stance without a strike.
/// </summary>
/// <param name="damageReflection">The part of each hit that goes into the strike.</param>
/// <param name="damageReduction">The part of each hit that is taken off; bonuses for luck and class stay what they are.</param>
/// <param name="attackAnim">The strike, of figure and camera.</param>
public sealed class Counterattack(
    Character character, ActionMeter actionMeter, BattleCamera targetCamera, int counterAbilityUID, float duration,
    float damageReflection, float damageReduction, string attackAnim, Accessory? casterAccessory)
    : FigureStatusEffect(character, actionMeter, duration, casterAccessory)
{
    public const string Parry = "counter hit", OutroSuffix = " outro";
    /// <summary>The animator keeps the pose as long as this is on.</summary>
    const string StanceSwitch = "isInStance";

    readonly AbilityData? _ability = character.abilities.Find(ability => ability.uid == counterAbilityUID);
    int _attackDamage;
    bool _isStrikeDue, _hasTriggered;
    Routine? _parrying;
    AbilityHold? _hold;

    public override bool isCleansable => false;

    public override void UpdateEffect()
    {
        if (_isStrikeDue && !_hasTriggered && !battle.waiting)
        {
            _hasTriggered = true;
            battle.StartRoutine(StrikeAndEnd());
        }
        else base.UpdateEffect();
    }

    public override void Expire()
    {
        if (timeLeft <= 0) model?.Play(_ability?.animName + OutroSuffix, isAbilityAnimation: false);
        Remove();
    }

    protected override void InitEffect()
    {
        base.InitEffect();
        character.IncomingDamage += HandleIncomingDamage;
        character.DamageReceived += HandleDamageReceived;
        character.StatusEffectAdded += HandleStatusEffectAdded;
        actionMeter.StatusEffectAdded += HandleStatusEffectAdded;
        actionMeter.AbilityFinished += HandleAbilityFinished;
        battle.CharacterSwapOutStart += HandleCharacterSwapOutStarted;
        _hold = new(actionMeter, counterAbilityUID);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        character.IncomingDamage -= HandleIncomingDamage;
        character.DamageReceived -= HandleDamageReceived;
        character.StatusEffectAdded -= HandleStatusEffectAdded;
        actionMeter.StatusEffectAdded -= HandleStatusEffectAdded;
        actionMeter.AbilityFinished -= HandleAbilityFinished;
        battle.CharacterSwapOutStart -= HandleCharacterSwapOutStarted;
        _parrying?.Stop();
        _hold?.Dispose();
    }

    protected override void ShowOn(BattleCharacter shown)
    {
        shown.animator.SetBool(StanceSwitch, true);
        shown.ShowRim(true);
    }

    protected override void HideOn(BattleCharacter shown)
    {
        shown.animator.SetBool(StanceSwitch, false);
        shown.ShowRim(false);
    }

    void HandleIncomingDamage(DamageResult hit)
    {
        if (hit.damage < 1) return;
        _attackDamage += (int)MathF.Round(damageReflection * hit.totalDamage);
        hit.damage = Math.Max(1, (int)MathF.Round((1 - damageReduction) * hit.damage));
        hit.isDodged = false;
        bool stunsTwice = hit.abilityData is
        {
            type: AbilityType.StatusEffect,
            statusEffect: StatusEffectName.ActionMeterDisabler, secondaryStatusEffect: StatusEffectName.ActionMeterDisabler,
        };
        if (!stunsTwice) hit.impactType = ImpactType.Small;
    }

    void HandleDamageReceived(DamageResult hit)
    {
        if (_hasTriggered || hit.totalDamage < 1) return;
        _isStrikeDue = true;
        _parrying?.Stop();
        _parrying = battle.StartRoutine(PlayParry());
    }

    void HandleStatusEffectAdded(StatusEffect effect)
    {
        // Immunity may throw a stun off only after the ability that brings it.
        bool isStun = effect is (ActionMeterDisabler or KnockedOut) and { isRemoved: false };
        if (isStun && !actionMeter.HasStatusEffect<Immunity>()) ExpireEarly();
    }

    void HandleAbilityFinished(ActionMeter meter, Character caster, AbilityData ability)
    {
        if (caster == character && ability.uid != counterAbilityUID) ExpireEarly();
    }

    void HandleCharacterSwapOutStarted(Character leaving)
    {
        if (leaving == character) ExpireEarly();
    }

    // A frame later, since the model answers the same hit by flinching.
    IEnumerator<Wait> PlayParry()
    {
        yield return Wait.Frame;
        model?.Play(Parry, isAbilityAnimation: false);
        yield return Wait.Frame;
        yield return Wait.Until(() => model?.IsPlaying(Parry) != true);
    }

    // Ends without asking the other machine, which agrees to nothing while the strike plays.
    IEnumerator<Wait> StrikeAndEnd()
    {
        yield return battle.PlayInterlude(Strike(), isWanted: () => model);
        ExpireEarly();
    }

    IEnumerator<Wait> Strike()
    {
        yield return _parrying!;
        BattleCharacter? striker = model;
        if (!striker) yield break;
        bool hasHit = false;
        striker.animatorEventListener.EventTriggered += NoteHit;
        try
        {
            striker.Play(attackAnim, isAbilityAnimation: true);
            targetCamera.Play(attackAnim, isAbilityAnimation: true);
            yield return Wait.Frame;
            yield return Wait.Until(() => hasHit || !striker.IsPlaying(attackAnim));
        }
        finally
        {
            striker.animatorEventListener.EventTriggered -= NoteHit;
        }
        if (battle.SideOf(actionMeter).other.character.character is { isAlive: true } target) target.DoDamage(GetDamageResult(target));
        yield return Wait.Until(() => !battle.playerBattleCamera.isPlaying && !battle.enemyBattleCamera.isPlaying);

        void NoteHit(AnimationEvent evt) => hasHit |= evt.Text.Split(':')[0] == "hit";
    }

    DamageResult GetDamageResult(Character target)
    {
        var result = new DamageResult(character, target) { damage = _attackDamage, abilityData = _ability };
        result.Roll(canBeDodged: _ability is null || _ability.CanBeDodged(character.IsAbilityShiny(_ability)));
        return result;
    }
}
