namespace Figwick.Figures;

/// <summary>What a kind of figure says in battle, by occasion. Kinds may share a voice.</summary>
public sealed class BattleCharacterSounds : Resource
{
    public BattleCharacterSoundData swapInSounds { get; init; } = new();
    public BattleCharacterSoundData swapOutSounds { get; init; } = new();
    public BattleCharacterSoundData hurtSounds { get; init; } = new();
    public BattleCharacterSoundData healSounds { get; init; } = new();
    public BattleCharacterSoundData deathSounds { get; init; } = new();
    public BattleCharacterSoundData useTofuSounds { get; init; } = new();
    public BattleCharacterSoundData victorySounds { get; init; } = new();
}
