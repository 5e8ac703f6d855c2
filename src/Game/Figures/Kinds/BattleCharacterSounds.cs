namespace Figwick.Figures;

/// <summary>What a kind of figure says in battle, by occasion.</summary>
public sealed class BattleCharacterSounds
{
    public BattleCharacterSoundData swapInSounds { get; init; }
    public BattleCharacterSoundData swapOutSounds { get; init; }
    public BattleCharacterSoundData hurtSounds { get; init; }
    public BattleCharacterSoundData healSounds { get; init; }
    public BattleCharacterSoundData deathSounds { get; init; }
    public BattleCharacterSoundData useTofuSounds { get; init; }
    public BattleCharacterSoundData victorySounds { get; init; }
}
