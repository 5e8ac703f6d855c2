namespace Figwick.Save;

// The figures that the player owns, travels with, and fights with.
public sealed partial class Player
{
    public void AddCharacter(CharacterDefinition definition) => throw new NotSupportedException("comes with the collection");
    public void AddCharacter(CharacterDefinition definition, int characterLevel) =>
        throw new NotSupportedException("comes with the collection");
    public void AddCharacter(CharacterData data) => throw new NotSupportedException("comes with the collection");
    public void AddCharacter(ShopFigure shopFigure) => throw new NotSupportedException("comes with the collection");

    /// <summary>Remembers that the player has owned a kind of figure.</summary>
    public void AcquireCharacter(int characterUID) => throw new NotSupportedException("comes with the collection");
    public void UnacquireCharacter(int characterUID) => throw new NotSupportedException("comes with the collection");
    public bool HasAcquiredCharacter(CharacterDefinition definition) => HasAcquiredCharacter(definition.uid);
    public bool HasAcquiredCharacter(int characterUID) => charactersAcquired.Contains(characterUID);
    public void CheckRadicalFigureAchievement() => throw new NotSupportedException("comes with the collection");

    /// <summary>From the collection alone; <see cref="RemoveCharacterFromAll"/> takes it out of the party too.</summary>
    public void RemoveCharacter(Character character) => throw new NotSupportedException("comes with the collection");
    public void RemoveCharacterFromAll(Character character) => throw new NotSupportedException("comes with the collection");
    /// <param name="playerCharacterUID">A kind of figure.</param>
    public void RemoveLowestLevelCharacterWithUID(int playerCharacterUID) => throw new NotSupportedException("comes with the collection");

    public void AddToParty(Character character) => throw new NotSupportedException("comes with the collection");
    public void RemoveFromParty(Character character) => throw new NotSupportedException("comes with the collection");
    public void AddToTeam(Character character) => throw new NotSupportedException("comes with the collection");
    public void RemoveFromTeam(Character character) => throw new NotSupportedException("comes with the collection");
    public void HealActiveParty() => throw new NotSupportedException("comes with the collection");

    /// <param name="playerCharacterUID">The figure's own uid.</param>
    public Character? GetCharacter(int playerCharacterUID) => throw new NotSupportedException("comes with the collection");
    /// <param name="defUID">A kind of figure.</param>
    public bool HasCharacter(int defUID) => throw new NotSupportedException("comes with the collection");
    public bool HasCharacterAtLevel(int level) => throw new NotSupportedException("comes with the collection");
    public bool HasCharacterAtLevelAndNotShinyRank(int level, int shinyRank) =>
        throw new NotSupportedException("comes with the collection");
    public bool HasCharacterAtLevelAndModChipUnlocked(int level) => throw new NotSupportedException("comes with the collection");
    public bool IsCharacterInParty(Character character) => throw new NotSupportedException("comes with the collection");
    public bool IsCharacterInParty(int uid) => throw new NotSupportedException("comes with the collection");
    public bool IsCharacterInTeam(Character character) => throw new NotSupportedException("comes with the collection");
    public bool IsCharacterInTeam(int uid) => throw new NotSupportedException("comes with the collection");
    public int GetHighestFigLevelInParty() => throw new NotSupportedException("comes with the collection");
    public int GetAverageLevelInParty() => throw new NotSupportedException("comes with the collection");
}
