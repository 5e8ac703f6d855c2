/*
 * Applies a tofu to the battle, relative to the side that used it: _side is the user's,
 * _side.other the opponent's. StartEffectForTarget notes side and place in a new object and hands
 * its Run to the battle as a routine. At the end of the frame Run checks that the fight still goes
 * on, then Apply picks the method for the kind. Most of these build a status effect and give it to
 * the action meter of one side through Add.
 */
namespace Figwick.Battle;

/// <summary>One use of a tofu, by either side: what each of the ten kinds does.</summary>
public sealed class TofuEffect
{
    const float SpeedyFill = 0.3f, SleepTime = 3, ImmunityTime = 3;

    readonly BattleController _battle = BattleController.instance!;
    readonly TofuSettings _settings = GameManager.instance.gameSettings.tofuSettings;
    readonly BattleSide _side;
    /// <summary>Where the tofu is, as the interface's camera sees it.</summary>
    readonly Vector3 _place;

    /// <summary>
    /// The place is read now and not in Run, since the bubble may be gone later. Without a bubble,
    /// as for the computer, the middle of the figure serves.
    /// </summary>
    TofuEffect(BattleCharacter user, TofuBubble? bubble)
    {
        _side = _battle.SideOf(user);
        _place = BattleDisplayManager.instance.GetPositionInGUICamera(user, bubble ? bubble.tofuSprite.Object : user.middle);
    }

    /// <summary>
    /// Looks the figure up at each use, so it is whoever stands in front at that moment. Run has
    /// ruled out null before Apply needs it.
    /// </summary>
    Character Figure => _side.character.character!;

    /// <summary>It works at the end of this frame. A number that is no kind does nothing.</summary>
    /// <param name="target">Who eats it.</param>
    /// <param name="bubble">Only the player has one.</param>
    public static void StartEffectForTarget(TofuType tofuType, BattleCharacter target, TofuBubble? bubble)
    {
        // The battle runs the routine and not the bubble, which is removed soon after its use.
        if (Enum.IsDefined(tofuType)) BattleController.instance!.StartRoutine(new TofuEffect(target, bubble).Run(tofuType));
    }

    IEnumerator<Wait> Run(TofuType type)
    {
        yield return Wait.EndOfFrame;
        // Within the frame the battle may have ended or the figure fallen. The pattern also fails
        // on a missing figure, so the methods below can rely on a living one.
        if (!_battle.isBattleRunning || _side.character.character is not { isDead: false }) yield break;
        Apply(type);
    }

    void Apply(TofuType type)
    {
        switch (type)
        {
            case TofuType.Tasty: Heal(); break;
            case TofuType.Spicy: Kindle(); break;
            case TofuType.Speedy: Fill(); break;
            case TofuType.Sleepy: SendToSleep(); break;
            case TofuType.Cleanse: Cleanse(); break;
            case TofuType.Battery: DropBatteries(); break;
            case TofuType.Dance: Dance(); break;
            case TofuType.Bubble: Protect(); break;
            case TofuType.Freeze: Freeze(); break;
            case TofuType.Waffle: ThrowWaffles(); break;
        }
    }

    void Heal()
    {
        Figure.DoHeal(new(null, Figure, ShareOfHealth(_settings.healPercent, _settings.healMin)));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_use_heal");
    }

    void Kindle() => FirePickup.Kindle(_side.meter, _settings.GetSpicyTofuTier(_battle.averageCharacterLevelInBattle).bonus);

    void Fill()
    {
        // Adds the same 0.3 however full the bar is.
        _side.meter.progress += SpeedyFill;
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_use_speedy");
    }

    void SendToSleep()
    {
        BattleSide other = _side.other;
        // With nobody at the other meter, or somebody who resists, the tofu is spent without
        // effect or sound.
        if (!other.meter.character || ActionMeterDisabler.IsResistedBy(other.meter.character)) return;
        Add(other, new ActionMeterDisabler(other.meter, other.portraits, SleepTime, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_use_sleepy");
    }

    void Cleanse()
    {
        Cleansing.RemoveDebuffs(_side.meter, [Figure]);
        Add(_side, new Immunity(_side.meter, ImmunityTime, null));
        // The opponent may have no figure in front; then the list is empty and only the meter is
        // passed on.
        Cleansing.RemoveBuffs(_side.other.meter, _side.other.character.character is { } other ? [other] : []);
        if (_side.isPlayer) Cleansing.Show(_place);
        WXAudioManager.PlaySound("Audio/SFX/sfx_tofu_cleanse");
    }

    void DropBatteries() => BattleObjectManager.instance.SpawnBatteryRow(_place, _settings.numBatteriesToDrop, _side.isPlayer);

    void Dance() => Add(_side, new ActionMeterSpeedModifier(_side.meter, _settings.danceSpeedBonus, _settings.danceDuration, null));

    void Protect()
    {
        // Worked out at the time of use, so a later change of maximum health doesn't alter what
        // the bubble is given to heal.
        int heal = ShareOfHealth(_settings.healOnBubbleEndPercent, _settings.healOnBubbleEndAmtMin);
        StatusEffectManager.instance.AddCharacterStatusEffect(
            Figure, new ProtectionBubble(_settings.bubblePrefabPath, _side.meter, _settings.bubbleDuration, bubbleHealth: 0, heal, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_bubble");
    }

    void Freeze()
    {
        // The duration is 0; what the settings decide here is the part of the bar to take.
        Add(_side.other, new ActionMeterFreeze(_side.other.meter, freezeDuration: 0, _settings.actionMeterFreezeBarReduction, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_freezebar");
    }

    void ThrowWaffles()
    {
        // Each waffle is a blocker of its own with the full duration, so the number of waffles is
        // the number of effects added.
        for (int i = 0; i < _settings.numOfWaffles; i++)
            Add(_side.other, new AbilityBlocker(_side.other.meter, _settings.waffleDuration, AbilityBlocker.VisualType.Waffle, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_waffle");
    }

    /// <summary>
    /// Rounds down, then lifts to the minimum: a part of 0.25 of 410 health gives 102, but with a
    /// minimum of 120 the result is 120.
    /// </summary>
    int ShareOfHealth(float part, int least) => Math.Max(least, (int)MathF.Floor(part * Figure.maxHitPoints));

    static void Add(BattleSide side, StatusEffect effect) => StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, effect);
}
