/*
 * Drives the friend pages of the hub by taps, drags and keys, and checks what they show and what
 * they leave in the player's profile. Friends, requests and online states are made by hand, with
 * no second game behind them. EnterHub and Hub.ShowPage open the page under test, and Run lets
 * pages and rows settle before the checks. Shown reads the visible rows back by their position on
 * the screen.
 */
using Figwick.Core;
using Figwick.Game.Tests.Save;
using Figwick.Versus;
using static Figwick.Game.Tests.Hubs;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

public sealed class FriendPageTests : PlayerTest
{
    PvpData Profile => Player.pvpData;

    void EnterHub()
    {
        Player.SetTrigger("EnteredMorvask");
        Profile.PlayerName = "TurboTofuPanda";
        Game.EnterHub();
    }

    [Fact]
    public void A_friend_dragged_aside_can_be_removed_and_the_others_close_the_gap()
    {
        // The code is built before Add, so Count numbers the entries from 0: Oso is CODE00000003
        // and Nube CODE00000004. Accepted friends are listed first by name, then the others, and a
        // friend who comes online rises to the top.
        foreach ((string name, bool isFriend) in new[] { ("", false), ("Zoe", false), ("Ñandú", true), ("Oso", true), ("Nube", true) })
            Profile.friends.Add(new() { playerID = $"CODE0000000{Profile.friends.Count}", name = name, requestAccepted = isFriend });
        EnterHub();
        // Where Ñ is a letter of its own.
        Texts.Language = Language.ES;
        Hub.ShowPage(PageName.FriendsList);
        Game.Run(1);
        Assert.Equal(["Nube", "Ñandú", "Oso", "Zoe"], Shown()[..4]);
        Profile.GetFriend("CODE00000003")!.SetOnlineStatus(true);
        Assert.Equal(["Oso", "Nube", "Ñandú", "Zoe"], Shown()[..4]);

        // Positions grow upwards, so ElementAt(1) is the second row from the top: Nube, now that
        // Oso is online.
        Vector2 second = Game.FindAll().Where(static found => found.Target.Name == "Slide").OrderByDescending(static found => found.Point.Y).ElementAt(1).Point;
        Game.Drag(second, second - new Vector2(70, 0));
        Game.Run(1);
        Game.Tap("Delete");
        // The row is on its way out, and can't be held up.
        Game.Drag(second - new Vector2(90, 0), second);
        Game.Run(3);
        Assert.False(Hub.friendsListMenu.deleteSequenceActive);
        Assert.Equal(["Oso", "Ñandú", "Zoe", FriendCodeGenerator.GetFormattedCode("CODE00000000")], Shown());
        Assert.Equal(["CODE00000004"], Profile.pendingRemovedFriends);
    }

    [Fact]
    public void A_code_is_pasted_out_of_a_message_and_the_back_key_leaves_one_page()
    {
        EnterHub();
        Hub.ShowPage(PageName.FriendsList);
        Hub.ShowPage(PageName.AddFriend);
        Game.Run(1);
        // Only the code may be taken from the message, in capitals and without its dashes. No
        // Enter follows, so no friend is added.
        Clipboard.Text = "Add me! My code is ab12-CD34-ef56 :)";
        Game.PressKey(Key.V, holding: Key.LeftControl);
        Assert.Equal("AB12CD34EF56", SceneObject.FindComponent<AddFriendMenu>()!.friendCodeTextMesh.Code);
        Game.PressKey(Key.Escape);
        Game.Run(1);
        Assert.Equal(PageName.FriendsList, Hub.curPage);
        Assert.Empty(Profile.friends);
    }

    /// <summary>
    /// The name Zoe can only come from the waiting request, as a typed code carries none. Enter
    /// turns that request into an accepted friend, and the page goes back to the list by itself
    /// within about three seconds.
    /// </summary>
    [Fact]
    public void Who_types_the_code_of_somebody_who_waits_for_an_answer_has_a_new_friend()
    {
        Profile.AddFriendRequest(new() { playerId = "CODE00000001", playerName = "Zoe" });
        EnterHub();
        Hub.ShowPage(PageName.FriendsList);
        Hub.ShowPage(PageName.AddFriend);
        Game.Type("CODE00000001");
        Game.PressKey(Key.Enter);
        Game.Run(0.1f);
        Assert.Equal(Texts.Get("NEWFRIENDADDED"), SceneObject.FindComponent<AddFriendMenu>()!.sentText.Text);
        Game.Run(3);
        Assert.Equal((PageName.FriendsList, "Zoe", true), (Hub.curPage, Profile.friends[0].name, Profile.friends[0].requestAccepted));
    }

    [Fact]
    public void A_row_that_showed_somebody_near_by_shows_a_friend_as_one()
    {
        EnterHub();
        var player = new FriendData { playerID = "CODE00000001", name = "Zoe", requestAccepted = true };
        player.SetOnlineStatus(true);
        // The same row is filled twice, as happens when a pool hands it out again: the second Init
        // must replace the text that the first one set.
        PlayerInfoDisplay row = ObjectPool.GetObjectFromResource<PlayerInfoDisplay>("Prefabs/Morvask/PlayerInfoDisplay")!;
        row.Init(player, isBattleLocalResult: true);
        row.Init(player, isBattleLocalResult: false);
        Assert.Equal(Texts.Get("ONLINE"), row.onlineTextMesh.Text);
    }

    [Fact]
    public void A_friend_who_waits_for_a_battle_is_accepted_by_their_row()
    {
        var friend = new FriendData { playerID = "CODE00000001", name = "Zoe", requestAccepted = true };
        Profile.friends.Add(friend);
        EnterHub();
        friend.SetOnlineStatus(true);
        Hub.ShowPage(PageName.FriendsList);
        // The request arrives while the list is already open, so the badge has to follow, and the
        // row's Battle button has to answer the request.
        Profile.AddBattleRequest(new() { playerId = friend.playerID });
        Game.Run(1);
        Assert.Equal(("1", true), (Hub.inviteNumTextMesh.Text, Hub.inviteBadge.IsActive));
        Game.Tap("Battle");
        Assert.Equal(PageName.AcceptingBattleRequest, Hub.curPage);
    }

    /// <summary>From top to bottom.</summary>
    static List<string> Shown() => [.. SceneObject.FindComponents<PlayerInfoDisplay>().Where(static row => row.Object.ActiveInHierarchy)
        .OrderByDescending(static row => row.Object.Position.Y).Select(static row => row.nameTextMesh.Text)];
}
