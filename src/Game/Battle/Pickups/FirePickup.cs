namespace Figwick.Battle;

/// <summary>Blue fire: its side's next blow hits harder. Several add up.</summary>
public sealed class FirePickup : BattlePickup
{
    /// <summary>Below 0 the battle's level decides.</summary>
    [NotContent]
    public int attackUpAmount { get; set; } = -1;

    public override BattlePickupType type => BattlePickupType.Fire;

    /// <summary>Strengthens a side's next blow, as fire does.</summary>
    public static void Kindle(ActionMeter meter, int attackBonus)
    {
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new TeamStatBuff(
            meter, CharacterStatType.Attack, attackBonus, statModifier: 0, removeOnlyOnDurationElapsed: false, duration: -1, null));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_use_spicy");
    }

    public override void ResetObject()
    {
        base.ResetObject();
        attackUpAmount = -1;
    }

    protected override Vector3 GetDestination() => Side.meter.middle;

    protected override void Apply()
    {
        if (!Battle.isBattleRunning) return;
        BonusDropSettings settings = GameManager.instance.gameSettings.bonusDropSettings;
        Give(Side, type, attackUpAmount >= 0 ? attackUpAmount : settings.GetBlueFireTier(Battle.averageCharacterLevelInBattle).bonus);
    }
}
