/*
 * Names and loads the music of a district for day or night, with one default name for districts
 * that have no entry.
 */
namespace Figwick.Core;

/// <summary>What is played in each district, by day and by night.</summary>
public sealed class CityLocationMusicDatabase : Resource
{
    /// <summary>
    /// The first entry for a location wins; a later one for the same location is never reached.
    /// </summary>
    public List<CityLocationMusic> cityMusic { get; init; } = [];
    [Needed, In("Audio/Music/")] public string defaultMusicClipName { get; init; } = "";
    /// <summary>Stands right before every name, so it ends in a slash.</summary>
    public string resourcePath { get; init; } = "";

    /// <summary>
    /// The default stands in only for a missing entry. The name of an entry that is found is
    /// returned as it is, even if it is empty.
    /// </summary>
    public string GetCityLocationMusicName(CityLocation location, bool useDayMusic = true)
    {
        CityLocationMusic? music = cityMusic.Find(one => one.location == location);
        if (music is null) return defaultMusicClipName;
        return useDayMusic ? music.dayMusicClipName : music.nightMusicClipName;
    }

    public AudioClip? GetCityLocationMusic(CityLocation location, bool useDayMusic = true) =>
        Resources.Load<AudioClip>(resourcePath + GetCityLocationMusicName(location, useDayMusic));
}

public sealed class CityLocationMusic
{
    [Key(HasAll = true)] public CityLocation location { get; init; }
    [Needed, In("Audio/Music/")] public string dayMusicClipName { get; init; } = "";
    [Needed, In("Audio/Music/")] public string nightMusicClipName { get; init; } = "";
}
