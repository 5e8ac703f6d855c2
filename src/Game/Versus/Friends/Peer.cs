namespace Figwick.Versus;

/// <summary>Makes what another machine says about its player fit to be shown. It may say anything.</summary>
public static class Peer
{
    const int LongestName = 32;

    /// <summary>In one short line without markup.</summary>
    public static string NameOf(string? name)
    {
        string shown = string.Concat((name ?? "").Where(static letter => letter != '<' && !char.IsControl(letter))).Trim();
        return shown.Length <= LongestName ? shown : shown[..LongestName];
    }

    /// <summary>The first one in place of what isn't a portrait.</summary>
    public static string PortraitOf(string? sprite)
    {
        List<MorvaskPortraitUnlock> known = GameManager.instance.morvaskSettings.portraitUnlocks;
        return (known.Find(portrait => portrait.portraitSprite == sprite) ?? known.FirstOrDefault())?.portraitSprite ?? "";
    }

    public static int LevelOf(int level) => Math.Clamp(level, 1, GameManager.instance.morvaskLevelTable.MaxLevel);

    public static int SkillRatingOf(int skillRating)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        return Math.Clamp(skillRating, settings.minSkillRating, settings.maxSkillRating);
    }

    /// <summary>None without a friend code.</summary>
    public static FriendData? Read(FriendData? sent) => sent is null || !FriendCodeGenerator.IsValidFriendCode(sent.playerID) ? null : new()
    {
        playerID = sent.playerID, name = NameOf(sent.name), portraitSpriteName = PortraitOf(sent.portraitSpriteName),
        level = LevelOf(sent.level), skillRating = SkillRatingOf(sent.skillRating), requestAccepted = sent.requestAccepted,
    };

    public static FriendRequest Read(FriendRequest sent) => new()
    {
        playerId = sent.playerId, playerName = NameOf(sent.playerName), portraitSpriteName = PortraitOf(sent.portraitSpriteName),
        level = LevelOf(sent.level), skillRating = SkillRatingOf(sent.skillRating),
    };
}
