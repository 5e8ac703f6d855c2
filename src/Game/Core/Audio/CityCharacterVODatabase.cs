/*
 * Picks a hero's voice lines and plays one at random: GetCharacterVOSet finds the first set of the
 * hero's type, or null, and SayRandom on one of its clip sets passes a random name to
 * WXAudioManager as a path in the voice-over group.
 */
namespace Figwick.Core;

/// <summary>What each hero of the city says, by occasion.</summary>
public sealed class CityCharacterVODatabase : Resource
{
    public CityCharacterVOSet[] characterVOSets { get; init; } = [];

    public CityCharacterVOSet? GetCharacterVOSet(CityCharacterType character) =>
        Array.Find(characterVOSets, set => set.cityCharacterType == character);

    public sealed class AudioClipSet
    {
        public string[] clipNames { get; init; } = [];

        public int Length => clipNames.Length;
        public string this[int index] { get => clipNames[index]; set => clipNames[index] = value; }

        public string GetRandom()
        {
            string name = Length == 0 ? "" : clipNames[Random.Range(0, Length)];
            Log.Info($"Audio Clip Set, Get Random(), name: {name}");
            return name;
        }

        public void SayRandom()
        {
            // Asks for the length first, as GetRandom answers an empty set with an empty name.
            if (Length > 0) WXAudioManager.PlaySound(GetRandom(), group: WXAudioManager.VOICEOVER_GROUP);
        }
    }
}
