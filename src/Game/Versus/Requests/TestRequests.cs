namespace Figwick.Versus;

/// <summary>For developers: keypad 6 makes up a request for a battle, keypad 7 one for friendship.</summary>
public sealed class TestRequests : Component
{
    protected override void OnStep()
    {
        if (Keys.CheatPressed(Key.Keypad6)) CreateTestBattleRequest(Player.instance.pvpData);
        if (Keys.CheatPressed(Key.Keypad7)) CreateTestFriendRequest(Player.instance.pvpData);
    }

    static void CreateTestBattleRequest(PvpData profile)
    {
        Log.Info("Create Test Battle Request...");
        if (profile.friends.Count == 0) Log.Error("You need at least 1 friend to test a battle request...");
        else profile.AddBattleRequest(new() { playerId = profile.friends[0].playerID, region = "US", roomName = "TestRoom" });
    }

    static void CreateTestFriendRequest(PvpData profile)
    {
        Log.Info("Create Test Friend Request...");
        profile.AddFriendRequest(new()
        {
            playerId = FriendCodeGenerator.Generate(),
            playerName = $"TestFriend{Random.Range(0, 101)}",
            portraitSpriteName = GameManager.instance.morvaskSettings.GetRandomPortraitSprite(),
            level = Random.Range(1, GameManager.instance.morvaskLevelTable.MaxLevel + 1),
            skillRating = Random.Range(1000, 4001),
        });
    }
}
