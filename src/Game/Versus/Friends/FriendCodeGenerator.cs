namespace Figwick.Versus;

/// <summary>Codes by which players find each other.</summary>
public static class FriendCodeGenerator
{
    const string charSet = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    const int codeLength = 12;

    public static string Generate() =>
        string.Create(codeLength, 0, static (code, _) =>
        {
            for (int i = 0; i < code.Length; i++) code[i] = charSet[Random.Range(0, charSet.Length)];
        });

    public static bool IsValidFriendCode(string? friendCode)
    {
        string? reason = string.IsNullOrEmpty(friendCode) ? "Is Null or Empty"
            : friendCode.Length != codeLength ? "Incorrect length"
            : friendCode.All(charSet.Contains) ? null : "Contains invalid character";
        if (reason is not null) Log.Info($"Friend Code Invalid | Reason: {reason}");
        return reason is null;
    }
}
