namespace Figwick.Story;

/// <summary>A mission that is over. Fields are saved in this order, under these names.</summary>
public sealed class MissionCompletedData
{
    [NameOf(Named.Mission)] public int uid;
    public int dayCompleted;
    // The same moment, in the days of each city.
    public int maravelDayCompleted;
    public int duskeronDayCompleted;
    public int solandriaDayCompleted;

    /// <summary>In the days of one city.</summary>
    public int GetDayCompleted(CityName city) => city switch
    {
        CityName.Maravel => maravelDayCompleted,
        CityName.Duskeron => duskeronDayCompleted,
        CityName.Solandria => solandriaDayCompleted,
        _ => dayCompleted,
    };

    public MissionCompletedData Copy() => (MissionCompletedData)MemberwiseClone();
}
