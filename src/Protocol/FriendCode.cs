namespace Figwick.Protocol;

/// <summary>The code by which players find each other, and the server knows them. Each game draws its own by chance.</summary>
public static class FriendCode
{
    public const string Letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    public const int Length = 12;

    public static bool IsReal(string code) => code.Length == Length && code.All(Letters.Contains);
}
