namespace Figwick.Versus;

/// <summary>Makes what another machine says about its player fit to be shown. It may say anything.</summary>
public static class Peer
{
    const string Unknown = "???";

    /// <summary>
    /// The name to show; empty for players who haven't chosen one yet. Names are put together from the hall's lists of words. Anything else
    /// might be a message, and isn't shown.
    /// </summary>
    public static string NameOf(string? name) =>
        string.IsNullOrEmpty(name) ? "" : GameManager.instance.morvaskSettings.CanMakeName(name) ? name : Unknown;

    /// <summary>
    /// A friend without a name goes by the code that the player has typed. Anybody else may have chosen their code as a message, too.
    /// </summary>
    static string NameOf(string? name, string playerId) =>
        NameOf(name) is { Length: > 0 } known ? known : Player.instance.pvpData.HasFriend(playerId) ? "" : Unknown;

    /// <summary>The portrait of this name; the first of all if there is none.</summary>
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
        playerID = sent.playerID, name = NameOf(sent.name, sent.playerID), portraitSpriteName = PortraitOf(sent.portraitSpriteName),
        level = LevelOf(sent.level), skillRating = SkillRatingOf(sent.skillRating), requestAccepted = sent.requestAccepted,
    };

    public static FriendRequest Read(FriendRequest sent) => new()
    {
        playerId = sent.playerId, playerName = NameOf(sent.playerName, sent.playerId),
        portraitSpriteName = PortraitOf(sent.portraitSpriteName),
        level = LevelOf(sent.level), skillRating = SkillRatingOf(sent.skillRating),
    };
}
