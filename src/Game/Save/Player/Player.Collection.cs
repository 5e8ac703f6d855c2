/*
 * Keeps the player's figures in three nested lists: characters holds what is owned, activeParty is
 * picked from it, and activeTeam from the party. The AddCharacter overloads meet in Add, which
 * stores the figure, sets level triggers and raises the events. RemoveCharacterFromAll works from
 * the narrowest list to the widest, so that no smaller list keeps a figure that has left a larger
 * one. Separately, charactersAcquired remembers kinds by definition uid, outlasts the loss of a
 * figure and decides the collection achievements.
 */
namespace Figwick.Save;

// The figures that the player owns, travels with, and fights with.
public sealed partial class Player
{
    public void AddCharacter(CharacterDefinition definition) => Add(new(nextPlayerCharacterUID, definition));

    public void AddCharacter(CharacterDefinition definition, int characterLevel) => Add(new(nextPlayerCharacterUID, definition)
    {
        level = characterLevel,
        // Without these points the figure would first have to earn again what its level takes.
        xp = definition.levelTable.GetDataForLevel(characterLevel)?.xpStart ?? 0,
    });

    /// <summary>Gives the record the figure's new uid as well.</summary>
    public void AddCharacter(CharacterData data)
    {
        data.uid = nextPlayerCharacterUID;
        Add(new(data));
    }

    public void AddCharacter(ShopFigure shopFigure)
    {
        CharacterDefinition definition = GameManager.instance.characterDatabase.GetCharacter(shopFigure.characterUID)!;
        // The figure is made before its data is rolled, so that the roll can take the uid from it
        // and both carry the same one.
        var character = new Character(nextPlayerCharacterUID);
        character.Init(CharacterRoller.RollCharacterData(definition, character.uid, shopFigure.characterUID, shopFigure.level));
        Add(character);
    }

    /// <summary>
    /// List and triggers are up to date before the events go out, so a listener already finds the
    /// figure and its unlocks. The kind isn't recorded as acquired here; that takes a call of
    /// AcquireCharacter.
    /// </summary>
    void Add(Character character)
    {
        characters.Add(character);
        SetLevelTriggers(character.level);
        OnCharacterAdded(character);
        OnCharacterCollectionChanged();
    }

    /// <summary>Sets the triggers for what opens once the player has a figure of a certain level.</summary>
    public void SetLevelTriggers(int level)
    {
        if (level >= Character.EnhancementLevel) SetTrigger("EnhancementUnlocked");
        if (level >= Character.CustomizationLevel) SetTrigger("Level10FigAcquired");
    }

    /// <summary>Remembers that the player has owned a kind of figure.</summary>
    public void AcquireCharacter(int characterUID)
    {
        // A known kind ends here, so neither the event nor the achievement checks run again for
        // it.
        if (HasAcquiredCharacter(characterUID)) return;
        charactersAcquired.Add(characterUID);
        OnCharacterAcquired(characterUID);
        UnlockCollectionAchievements();
    }

    public void UnacquireCharacter(int characterUID) => charactersAcquired.Remove(characterUID);
    public bool HasAcquiredCharacter(CharacterDefinition definition) => HasAcquiredCharacter(definition.uid);
    public bool HasAcquiredCharacter(int characterUID) => charactersAcquired.Contains(characterUID);

    void UnlockCollectionAchievements()
    {
        List<CharacterDefinition> kinds =
            GameManager.instance.characterDatabase.characters.FindAll(kind => kind is { isActive: true, isSecret: false });
        int acquired = kinds.Count(HasAcquiredCharacter);
        if (acquired >= kinds.Count) AchievementsDatabase.UnlockAchievementId("PV2_FULLCOLLECTION", 0, 0);

        // Without an entry for the achievement, needed is null; the comparison below is then false
        // and needed.Value isn't reached.
        int? needed = GameManager.instance.achievementsDatabase.AchievementDataForId("PV2_JUSTLIKEOLDTIMES")?.amountNeeded;
        if (acquired >= needed) AchievementsDatabase.UnlockAchievementId("PV2_JUSTLIKEOLDTIMES", needed.Value, 0);
        CheckRadicalFigureAchievement();
    }

    /// <summary>
    /// Goes by the tag alone, so unlike the full collection it also asks for inactive and secret
    /// kinds.
    /// </summary>
    public void CheckRadicalFigureAchievement()
    {
        List<CharacterDefinition> radicals =
            GameManager.instance.characterDatabase.characters.FindAll(kind => kind.tags.Contains("Radical"));
        if (radicals.TrueForAll(HasAcquiredCharacter)) AchievementsDatabase.UnlockAchievementId("PV2_Nocterune", 0, 0);
    }

    /// <summary>From the collection alone; <see cref="RemoveCharacterFromAll"/> takes it out of the party too.</summary>
    public void RemoveCharacter(Character character)
    {
        if (!characters.Remove(character)) return;
        OnCharacterRemoved(character);
        OnCharacterCollectionChanged();
    }

    public void RemoveCharacterFromAll(Character character)
    {
        // Party first, so that listeners of CharacterRemoved no longer meet the figure in the
        // party or the team.
        RemoveFromParty(character);
        RemoveCharacter(character);
    }

    /// <param name="playerCharacterUID">A kind of figure.</param>
    public void RemoveLowestLevelCharacterWithUID(int playerCharacterUID)
    {
        IEnumerable<Character> alike = characters.Where(character => character.characterDefinition.uid == playerCharacterUID);
        // Among equal levels MinBy takes the first: of 7, 3 and 3 the first 3 goes. With no figure
        // of the kind it gives null and nothing happens.
        if (alike.MinBy(character => character.level) is { } lowest) RemoveCharacterFromAll(lowest);
    }

    public void AddToParty(Character character)
    {
        // Membership is tested before fullness, so adding a member again to a full party doesn't
        // set the tutorial trigger.
        if (!characters.Contains(character) || IsCharacterInParty(character)) return;
        if (isActivePartyFull)
        {
            SetTrigger("runTutorialSquadFull");
            return;
        }
        character.isViewed = true;
        activeParty.Add(character);
        OnPartyChanged();
    }

    public void RemoveFromParty(Character character)
    {
        if (!IsCharacterInParty(character)) return;
        // The team may hold only members of the party, so the figure leaves it first. TeamChanged
        // therefore comes before PartyChanged.
        RemoveFromTeam(character);
        activeParty.Remove(character);
        OnPartyChanged();
    }

    public void AddToTeam(Character character)
    {
        if (!IsCharacterInParty(character) || IsCharacterInTeam(character) || activeTeam.Count >= MostInTeam) return;
        activeTeam.Add(character);
        OnTeamChanged();
    }

    public void RemoveFromTeam(Character character)
    {
        if (activeTeam.Remove(character)) OnTeamChanged();
    }

    public void HealActiveParty()
    {
        // Goes over a copy, since changing the party during a foreach over the list itself would
        // throw.
        foreach (Character character in activeParty.ToArray()) character.hitPoints = character.maxHitPoints;
    }

    /// <param name="playerCharacterUID">The figure's own uid.</param>
    public Character? GetCharacter(int playerCharacterUID) => characters.Find(character => character.uid == playerCharacterUID);
    /// <param name="defUID">A kind of figure.</param>
    public bool HasCharacter(int defUID) => characters.Exists(character => character.characterDefinition.uid == defUID);
    public bool HasCharacterAtLevel(int level) => characters.Exists(character => character.level >= level);
    public bool HasCharacterAtLevelAndNotShinyRank(int level, int shinyRank) =>
        characters.Exists(character => character.level >= level && character.shinyRank != shinyRank);
    public bool HasCharacterAtLevelAndModChipUnlocked(int level) =>
        characters.Exists(character => character.level >= level && character.modChipUnlocked);
    public bool IsCharacterInParty(Character character) => activeParty.Contains(character);
    public bool IsCharacterInParty(int uid) => activeParty.Exists(character => character.uid == uid);
    public bool IsCharacterInTeam(Character character) => activeTeam.Contains(character);
    public bool IsCharacterInTeam(int uid) => activeTeam.Exists(character => character.uid == uid);
    /// <summary>
    /// Max throws on an empty sequence, so an empty party counts as level 1.
    /// </summary>
    public int GetHighestFigLevelInParty() => activeParty.Select(character => character.level).DefaultIfEmpty(1).Max();
    /// <summary>
    /// Whole-number division drops the fraction: levels 3, 4 and 4 give 11 / 3 = 3. An empty party
    /// gives 0 / 1 = 0.
    /// </summary>
    public int GetAverageLevelInParty() => activeParty.Sum(character => character.level) / Math.Max(1, activeParty.Count);
}
