namespace Figwick.Figures;

/// <summary>The moments at which a chip's effect may happen. <see cref="OnEquip"/> lasts as long as the chip is worn.</summary>
public enum ModChipEffectTriggerType
{
    OnEquip = 0,
    OnHit = 1,
    OnIncomingDamage = 2,
    OnDefeatOpponent = 3,
    OnDefeated = 4,
    OnHeal = 5,
    OnActive = 6,
    OnFirstActive = 7,
    OnIncomingInterrupt = 8,
    OnDamageReceived = 9,
    OnLuckyDuckHit = 10,
    OnDodge = 11,
    OnOutgoingHeal = 12,
    OnBattleIntroStarted = 13,
    OnDeathComplete = 14,
    OnDanceTick = 15,
}
