namespace Figwick.Battle;

/// <summary>Heals whoever stands for its side when it arrives.</summary>
public sealed class HeartPickup : BattlePickup
{
    const float UsualHealPercent = 0.1f;

    /// <summary>Of the collector's maximum health, from 0 to 1.</summary>
    [NotContent]
    public float healPercent { get; set; } = UsualHealPercent;

    public override BattlePickupType type => BattlePickupType.Heart;

    /// <summary>Heals a side's figure as a heart does, if it is alive.</summary>
    public static void Heal(BattleSide side, float healPercent)
    {
        if (side.meter.character?.character is not { isDead: false } figure) return;
        // 0.15 of 100 is a hair more than 15.
        int share = (int)MathF.Ceiling(MathF.Round(healPercent * figure.maxHitPoints, 3));
        figure.DoHeal(new(null, figure, Math.Max(GameManager.instance.gameSettings.bonusDropSettings.heartHealMin, share)));
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_use_heal");
    }

    public override void ResetObject()
    {
        base.ResetObject();
        healPercent = UsualHealPercent;
    }

    protected override Vector3 GetDestination() => Side.portraits.Object.Position;
    protected override void Apply() => Give(Side, type, (int)MathF.Round(100 * healPercent));
}
