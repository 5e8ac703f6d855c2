namespace Figwick.Core;

/// <summary>The voice that counts down to a battle.</summary>
public sealed class CountdownSoundSet
{
    /// <summary>The figure who speaks; -1 for nobody in particular.</summary>
    [NameOf(Named.Figure)] public int characterUID { get; init; } = -1;
    public string threePath { get; init; } = "";
    public string twoPath { get; init; } = "";
    public string onePath { get; init; } = "";
    public List<string> goPaths { get; init; } = [];

    public string GetNumberPath(int number) => number switch
    {
        1 => onePath,
        2 => twoPath,
        3 => threePath,
        _ => "",
    };

    public string GetRandomGoPath() => goPaths.GetRandomItem() ?? "";
}
