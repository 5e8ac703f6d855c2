namespace Figwick.Figures;

public sealed class BattleCharacterSoundData
{
    /// <summary>From 0 to 1: the chance that anything is said at all.</summary>
    public float probability { get; init; } = 1;
    [Needed] public List<string> soundPaths { get; init; } = [];

    public string GetRandomSound() => soundPaths.GetRandomItem() ?? "";

    /// <summary>
    /// Plays one of the sounds or, by chance, none. The dice are rolled even when the sound is off, so that the game goes on the same.
    /// </summary>
    public void Say(float delay = 0)
    {
        if (soundPaths.Count == 0 || Random.Value >= probability) return;
        string sound = GetRandomSound();
        WXAudioManager.PlaySound(sound, delay, WXAudioManager.VOICEOVER_GROUP);
    }
}
