namespace Figwick.Battle;

/// <summary>The one way for effects into a battle. It numbers them, steps them, and knows which may hold an owner together.</summary>
public sealed class StatusEffectManager : Component
{
    static readonly Living<StatusEffectManager> _instance = new();

    readonly List<StatusEffect> _allStatusEffects = [];
    int _nextUid;

    public static StatusEffectManager instance =>
        _instance.Value ?? new SceneObject("StatusEffectManager").AddComponent<StatusEffectManager>();

    public void AddCharacterStatusEffect(Character character, StatusEffect effect)
    {
        ActionMeter meter = BattleController.instance!.SideOf(character).meter;
        bool isInFront = meter.character?.character == character;
        Add(effect, character.statusEffects, isInFront ? meter.statusEffects : [], character.AddStatusEffect);
    }

    public void AddActionMeterStatusEffect(ActionMeter meter, StatusEffect effect)
    {
        Add(effect, meter.statusEffects, meter.character?.character?.statusEffects ?? [], meter.AddStatusEffect);
        if (effect.isInitialized) Log.Info(
            $"[StatusEffectManager::AddActionMeterStatusEffect] - Successfully added Action Meter status effect {Describe(effect)}");
    }

    public StatusEffect? GetStatusEffectByUid(int uid) => _allStatusEffects.Find(effect => effect.uid == uid);

    /// <summary>What batteries add to an ability; none while there are none on it.</summary>
    public static AbilityShinyEffect? GetCurrentBatteryEffectOnMeterAbility(ActionMeter meter, AbilityData ability) =>
        GetAbilityBatteryBuffOnButton(meter, ability)?.CurrentAbilityBatteryEffect();

    /// <summary>The battery that the figure in front has on one of its abilities.</summary>
    public static AbilityBatteryBuff? GetAbilityBatteryBuffOnButton(ActionMeter meter, AbilityData ability) =>
        meter.statusEffects.OfType<AbilityBatteryBuff>()
            .FirstOrDefault(buff => buff.abilityData == ability && buff.character == meter.character?.character);

    /// <param name="neighbours">Other effects that may refuse the new one: for a meter those of the figure in front, for that figure those
    /// of its meter.</param>
    void Add(StatusEffect effect, List<StatusEffect> present, List<StatusEffect> neighbours, Action<StatusEffect> attach)
    {
        StatusEffect? same = effect.isStackable ? null : present.Find(one => one.GetType() == effect.GetType());
        if (same is not null && effect.isResettable)
        {
            if (!present.Concat(neighbours).Any(one => one.Refuse(effect))) same.Reset();
            return;
        }
        effect.isReplacement = same is not null;
        effect.uid = _nextUid++;
        effect.Removed += HandleStatusEffectRemoved;
        _allStatusEffects.Add(effect);
        attach(effect);
        // Whoever heard of the new effect may have refused it. Then the one that it would have replaced stays.
        if (effect.isRemoved) return;
        same?.Remove();
        effect.Init();
    }

    void HandleStatusEffectRemoved(StatusEffect effect)
    {
        effect.Removed -= HandleStatusEffectRemoved;
        _allStatusEffects.Remove(effect);
        Log.Info($"[StatusEffectManager::HandleStatusEffectRemoved] - Successfully removed status effect {Describe(effect)}");
    }

    static string Describe(StatusEffect effect) => $"of type \"{effect.GetType().Name}\" with UID {effect.uid}";

    protected override void OnCreated() => _instance.Claim(this);

    // From the newest to the oldest, since a step may remove any of them.
    protected override void OnStep()
    {
        for (int i = _allStatusEffects.Count - 1; i >= 0; i--)
            if (i < _allStatusEffects.Count && _allStatusEffects[i].isInitialized) _allStatusEffects[i].UpdateEffect();
    }
}
