namespace Figwick.Figures;

public sealed partial class Character
{
    /// <summary>How many a figure has before any reward.</summary>
    const int FirstAbilityCount = 2;

    /// <summary>Those of its own form, while it has taken another one.</summary>
    List<AbilityData> _ownAbilities = [];

    /// <summary>In their order on the action bar.</summary>
    public List<AbilityData> abilities { get; private set; } = [];
    /// <summary>The order that the player chose; empty for the kind's own.</summary>
    public List<int> abilityUIDs { get; private set; } = [];
    public CharacterTransformation? activeTransformation { get; private set; }

    public List<AbilitySlot> abilitySlots => activeTransformation?.abilitySlots ?? characterDefinition.abilitySlots;

    /// <summary>From the lowest place on the action bar to the highest.</summary>
    public List<AbilitySlot> orderedSlots => activeTransformation?.orderedSlots ?? characterDefinition.orderedSlots;

    /// <summary>
    /// What stands in one of the <see cref="orderedSlots"/>. A slot is empty until the figure has learnt the ability that belongs there;
    /// the others are filled in the order that the player chose.
    /// </summary>
    public AbilityData? AbilityOnBar(int slotIndex)
    {
        List<AbilitySlot> slots = orderedSlots;
        if (slotIndex >= slots.Count || !IsUnlocked(slots[slotIndex])) return null;
        return abilities.ElementAtOrDefault(slots.Take(slotIndex).Count(IsUnlocked));

        bool IsUnlocked(AbilitySlot slot) => abilities.Exists(ability => ability.uid == slot.abilityId);
    }

    public void SetNewAbilityOrder(List<AbilityData> newOrder)
    {
        abilities = [.. newOrder];
        abilityUIDs = newOrder.ConvertAll(ability => ability.uid);
        for (int i = 0; i < newOrder.Count; i++) Log.Info($"Ability #{i + 1}: {newOrder[i].abilityName}");
        OnUpdated();
    }

    public void Transform(string id)
    {
        CharacterTransformation? form = characterDefinition.GetCharacterTransformationById(id);
        if (form == activeTransformation) return;
        ResetTransformation();
        if (form is not null)
        {
            _ownAbilities = abilities;
            abilities = abilities.ConvertAll(ability => CounterpartIn(form, ability));
            activeTransformation = form;
        }
        Transformed?.Invoke();
    }

    public void ResetTransformation()
    {
        if (activeTransformation is null) return;
        activeTransformation = null;
        abilities = _ownAbilities;
    }

    public bool IsAbilityShiny(AbilityData ability)
    {
        int rank = orderedSlots.FindIndex(slot => slot.abilityId == UidInSlot(ability));
        return rank >= 0 && rank < shinyRank;
    }

    public AbilitySlot? GetAbilitySlot(AbilityData ability) => abilitySlots.Find(slot => slot.abilityId == UidInSlot(ability));

    /// <summary>Where it stands on the bar, in percent; -1 for an ability that it lacks.</summary>
    public int GetAbilityPosition(AbilityData ability)
    {
        List<AbilitySlot> slots = orderedSlots;
        for (int i = 0; i < slots.Count; i++)
            if (AbilityOnBar(i)?.uid == UidInSlot(ability)) return slots[i].position;
        return -1;
    }

    /// <summary>
    /// The ability that sets a bomb off has no slot of its own: it has the slot and the shine of the one that plants the bomb.
    /// </summary>
    static int UidInSlot(AbilityData ability) =>
        ability is { type: AbilityType.Attack, damageType: DamageType.RemoteBomb } ? ability.intValue1 : ability.uid;

    static AbilityData? FindAbility(int abilityUID) => GameManager.instance.abilityDatabase.GetAbility(abilityUID);

    static List<AbilityData> FirstAbilitiesOf(CharacterDefinition kind)
    {
        List<int> uids = [.. kind.abilitySlots.Take(FirstAbilityCount).Select(slot => slot.abilityId)];
        return [.. GameManager.instance.abilityDatabase.GetAbilities(uids).OfType<AbilityData>()];
    }

    void AddLastAbility()
    {
        if (characterDefinition.abilitySlots.GetLastItem() is not { } slot || FindAbility(slot.abilityId) is not { } last) return;
        abilities.Add(last);
        abilities = InOwnOrder();
    }

    /// <summary>
    /// Takes over the order that the player chose. If it names an ability that the figure lacks, the save still keeps it, but the kind's
    /// own order is used.
    /// </summary>
    void TakeAbilityOrder(List<int>? order)
    {
        abilityUIDs = [.. order ?? []];
        List<AbilityData> ordered = Own(abilityUIDs.Distinct());
        abilities = ordered.Count > 0 && ordered.Count == abilityUIDs.Count ? ordered : InOwnOrder();
    }

    List<AbilityData> InOwnOrder() => Own(characterDefinition.orderedSlots.Select(slot => slot.abilityId));

    /// <summary>Those of the uids that the figure has, in their order.</summary>
    List<AbilityData> Own(IEnumerable<int> uids) =>
        [.. uids.Select(uid => abilities.Find(ability => ability.uid == uid)).OfType<AbilityData>()];

    /// <summary>The ability in the same place, counted along the bar.</summary>
    AbilityData CounterpartIn(CharacterTransformation form, AbilityData ability)
    {
        int place = characterDefinition.orderedSlots.FindIndex(slot => slot.abilityId == ability.uid);
        List<AbilitySlot> slots = form.orderedSlots;
        return (place >= 0 && place < slots.Count ? FindAbility(slots[place].abilityId) : null) ?? ability;
    }
}
