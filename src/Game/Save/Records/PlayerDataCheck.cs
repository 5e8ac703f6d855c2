namespace Figwick.Save;

/// <summary>
/// Tells a record that the game can have written from one that would make it stumble later. Gaps that older saves are known to
/// have, such as missing lists and empty entries in the player's own, are no reason to refuse one: loading fills them.
/// </summary>
static class PlayerDataCheck
{
    internal static bool IsPossible(this PlayerData player) =>
        player is { name: not null, playerStats: not null }
        && Each(player.characters, figure => figure is null || IsPossible(figure))
        && Each(player.shopPurchaseData, shop => shop is null or { storeInventoryName: not null, purchasedFigures: not null })
        && (player.pvpData is null || IsPossible(player.pvpData))
        && IsPossible(player.currentDailyMission) && IsPossible(player.lastCompletedDailyMission);

    static bool IsPossible(CharacterData figure) =>
        figure is { lastRewardLevel: >= 0, hitPointsTier: >= 0, attackTier: >= 0, speedTier: >= 0, luckTier: >= 0, dodgeTier: >= 0 };

    static bool IsPossible(PvpData versus) =>
        Each(versus.friends, friend => friend is { playerID: not null })
        && Each(versus.friendRequests, request => request is { playerId: not null })
        && HasNoGaps(versus.pendingRemovedFriends) && HasNoGaps(versus.allPortraitsUnlocked) && HasNoGaps(versus.viewedPortraits);

    static bool IsPossible(DailyMissionData? mission) =>
        mission is null
        || HasNoGaps(mission.figureOverrides)
        && Each(mission.characterRewards, reward => reward is not null && HasNoGaps(reward.blindBoxShopFigures));

    static bool HasNoGaps(IEnumerable<object>? list) => Each(list, entry => entry is not null);

    static bool Each<T>(IEnumerable<T>? list, Func<T?, bool> isSound) => list is null || list.All(isSound);
}
