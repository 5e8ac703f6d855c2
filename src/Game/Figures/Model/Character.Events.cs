/*
 * Declares the events by which a figure tells others of its changes, and the methods that raise
 * two kinds of them. The rest are raised where the change happens, in the battle, level and chip
 * code.
 */
namespace Figwick.Figures;

// Whoever hears of something "incoming" or "outgoing" may still change it; the others hear of what has happened.
public sealed partial class Character
{
    public event Action? Updated;
    public event Action<Character>? UpdatedCharacter;

    public event Action? Death;
    public event Action<Character>? DeathCharacter;
    /// <summary>The defeat has played out.</summary>
    public event Action? DeathComplete;

    public event Action<DamageResult>? IncomingDamage;
    public event Action<DamageResult>? DamageReceived;
    /// <summary>
    /// Raised on the figure that deals the hit, by the DoDamage of the one that takes it;
    /// DamageDealt likewise.
    /// </summary>
    public event Action<DamageResult>? OutgoingDamage;
    public event Action<DamageResult>? DamageDealt;
    public event Action? Hurt;

    public event Action<HealResult>? IncomingHeal;
    public event Action<HealResult>? HealReceived;
    public event Action<HealResult>? OutgoingHeal;
    public event Action<HealResult>? HealDealt;
    public event Action? Healed;

    public event Action<BuffResult>? IncomingBuff;
    public event Action<BuffResult>? BuffReceived;
    public event Action<DamageResult>? Dodged;
    public event Action<InterruptResult>? IncomingInterrupt;
    public event Action<InterruptResult>? InterruptReceived;

    public event Action<StatusEffect>? StatusEffectAdded;
    public event Action<StatusEffect>? StatusEffectRemoved;
    public event Action? Transformed;

    /// <summary>
    /// Once for each AddXP that counts, before any level is gained from it.
    /// </summary>
    public event Action? GainedXP;
    /// <summary>Once for each level.</summary>
    public event Action? Leveled;
    public event Action<ModChipDefinition>? ModChipEquipped;

    /// <summary>
    /// Call it after the state has changed, since listeners read the figure at once.
    /// </summary>
    void OnUpdated()
    {
        Updated?.Invoke();
        UpdatedCharacter?.Invoke(this);
    }

    public void OnDeathComplete() => DeathComplete?.Invoke();
}
