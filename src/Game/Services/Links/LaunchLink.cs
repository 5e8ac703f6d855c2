using System.Text;

namespace Figwick.Services;

/// <summary>
/// How a link gets into the game: as an argument of its start. Only one copy runs, so a second start leaves its link in the data
/// folder, where the running one finds it.
/// </summary>
public static class LaunchLink
{
    public const string Scheme = "figwick://", Prefix = Scheme + "?";

    static readonly WorldValue<string?> _ofThisStart = new();

    /// <summary>The link with which this run was started, until the game has taken it.</summary>
    public static string? ofThisStart { get => _ofThisStart.Value; set => _ofThisStart.Value = value; }

    /// <summary>A whole link, or its parameters alone: "unlockfig=grevane".</summary>
    public static string? FindIn(string[] arguments)
    {
        if (Array.Find(arguments, argument => argument.StartsWith(Scheme, StringComparison.Ordinal)) is { } link) return link;
        string? parameters = Array.Find(arguments, argument => argument.Contains('=') && !argument.StartsWith('-'));
        return parameters is null ? null : Prefix + parameters;
    }

    public static string InboxIn(string dataFolder) => Path.Combine(dataFolder, "link");

    /// <summary>Leaves a link for the game that runs. False when that wasn't possible.</summary>
    public static bool HandOver(string link, string dataFolder)
    {
        try
        {
            Folders.ReplaceFile(InboxIn(dataFolder), Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Gives each link once. None when no link has come.</summary>
    public static string? Take()
    {
        if (ofThisStart is { } own)
        {
            ofThisStart = null;
            return own;
        }
        try
        {
            string inbox = InboxIn(Folders.Data), link = File.ReadAllText(inbox);
            File.Delete(inbox);
            return link;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
