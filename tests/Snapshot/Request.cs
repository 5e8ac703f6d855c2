/*
 * Turns the command line into an immutable request, which Stage and Film then read. Parse takes
 * path and file and hands each further pair to With, which returns a changed copy or throws a
 * FormatException that Parse reports.
 */
using System.Globalization;

namespace Figwick.Snapshot;

/// <summary>What the developer wants to see.</summary>
sealed record Request(string Path, string File)
{
    public const string Usage = """
        Writes a picture of a scene or a prefab.
        dotnet run --project tests/Snapshot -- PATH FILE.png [OPTIONS]
          PATH          a scene ("Battle") or a prefab ("Prefabs/GUI/Button")
          --at 0.5      after so many game seconds; several ("0,0.2,0.4") stand side by side
          --size 540x960
          --play hit    plays a state of the prefab's animator
          --turn 45     turns the prefab, in degrees
          --language JA
        dotnet run --project tests/Snapshot -- content/Icon.svg src/Game/Icon.ico
          renews the icon of the Windows program
        """;

    /// <summary>
    /// In rising order, because Film only plays forward.
    /// </summary>
    public float[] Times { get; private init; } = [0.1f];
    public int Width { get; private init; } = 540;
    public int Height { get; private init; } = 960;
    public string? State { get; private init; }
    public float Turn { get; private init; }
    public Language Language { get; private init; }

    public static Request? Parse(string[] args)
    {
        // Path and file make two and each option adds two, so an odd count means that a value is
        // missing.
        if (args.Length < 2 || args.Length % 2 != 0) return null;
        var request = new Request(args[0], args[1]);
        try
        {
            // An option given twice keeps its last value.
            for (int i = 2; i < args.Length; i += 2) request = request.With(args[i], args[i + 1]);
            return request;
        }
        catch (FormatException error)
        {
            Console.Error.WriteLine(error.Message);
            return null;
        }
    }

    /// <summary>
    /// A value that fails its guard falls through to the last case: "--size 540" has no second part
    /// and is refused like an unknown option.
    /// </summary>
    Request With(string option, string value) => option switch
    {
        "--at" => this with { Times = [.. value.Split(',').Select(Number).Order()] },
        "--size" when value.Split('x') is [var width, var height] => this with { Width = (int)Number(width), Height = (int)Number(height) },
        "--play" => this with { State = value },
        "--turn" => this with { Turn = Number(value) },
        "--language" when Enum.TryParse(value, out Language language) => this with { Language = language },
        _ => throw new FormatException($"What is {option} {value}?"),
    };

    /// <summary>
    /// The point separates decimals whatever the system's language, so "0.5" is a half everywhere.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
