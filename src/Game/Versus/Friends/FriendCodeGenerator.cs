using System.Security.Cryptography;
using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>Codes by which players find each other.</summary>
public static class FriendCodeGenerator
{
    const string charSet = FriendCode.Letters;
    public const int codeLength = FriendCode.Length;
    const int dashSpacing = 4;

    /// <summary>Nobody shall guess the next one, so the game's dice have no part in it.</summary>
    public static string Generate() => RandomNumberGenerator.GetString(charSet, codeLength);

    /// <summary>As people read it: in groups, with spaces for what is still missing.</summary>
    public static string GetFormattedCode(string friendCode) =>
        string.Join('-', friendCode.PadRight(codeLength)[..codeLength].Chunk(dashSpacing).Select(static group => new string(group)));

    /// <summary>Who hasn't chosen a name yet goes by their code.</summary>
    public static string NameOrCode(string name, string friendCode) => name != "" ? name : GetFormattedCode(friendCode);

    /// <inheritdoc cref="NameOrCode"/>
    public static void ShowNameOrCode(this Label label, string name, string friendCode)
    {
        // What players call themselves is shown as they write it.
        label.IsPlain = true;
        label.Text = NameOrCode(name, friendCode);
    }

    public static bool IsValidCharacter(char character) => charSet.Contains(character);

    public static bool IsValidFriendCode(string? friendCode)
    {
        string? reason = FindMistake(friendCode);
        if (reason is not null) Log.Info($"Friend Code Invalid | Reason: {reason}");
        return reason is null;
    }

    static string? FindMistake(string? friendCode)
    {
        if (string.IsNullOrEmpty(friendCode)) return "Is Null or Empty";
        if (friendCode.Length != codeLength) return "Incorrect length";
        return friendCode.All(IsValidCharacter) ? null : "Contains invalid character";
    }
}
