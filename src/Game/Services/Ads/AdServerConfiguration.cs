namespace Figwick.Services;

public sealed record AdServerKeyValue(string? key, string? value);

/// <summary>How one of the publisher's games asks for advertisements.</summary>
public sealed record AdServerGameConfiguration
{
    public string? GameName { get; init; }
    /// <summary>What the other games call it when they find it installed.</summary>
    public string? SchemeName { get; init; }
    public string AdUnitId { get; init; } = "";
    public string? Promo { get; init; }
    public string? PackageName { get; init; }
    public IReadOnlyList<int>? TimesPlayedThresholds { get; init; }
    public IReadOnlyList<int>? TimeSpentThresholds { get; init; }
    public IReadOnlyList<int>? MoneySpentThresholds { get; init; }
    public IReadOnlyList<AdServerKeyValue>? KeyValuePairs { get; init; }
}

/// <summary>The one document by which the publisher sets up the advertisements of all its games.</summary>
public sealed record AdServerConfiguration
{
    public const int UNLIMITED_APPS = -1;

    public IReadOnlyList<AdServerGameConfiguration> GameConfigs { get; init => field = [.. value.Where(game => game is not null)]; } = [];
    /// <summary>How many installed games a request may name.</summary>
    public int MaxInstalledApps { get; init; } = UNLIMITED_APPS;

    public AdServerGameConfiguration? GetGameConfigByName(string name) => GameConfigs.FirstOrDefault(game => game.GameName == name);

    public List<string> GetPackages() => [.. GameConfigs.Select(game => game.PackageName).OfType<string>()];

    public List<string> GetSchemeNamesFromPackages(IEnumerable<string> packages) =>
        [.. packages.SelectMany(package => GameConfigs.Where(game => game.PackageName == package)).Select(game => game.SchemeName ?? "")];
}
