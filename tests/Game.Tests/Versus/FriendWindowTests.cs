/*
 * Plays one battle between friends, from the hub through invitation, team choice, emote and fight
 * back to the hub, with photographs of Ann's window on the way. Prepare and MakeFriends write both
 * profiles directly; after that the two games are played by taps. The order is fixed: MakeFriends
 * hands over the profile data that Prepare has set, and both must be done before the hub is
 * entered.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Versus;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

/// <summary>Two friends fight: one sits at a real window, the other one's game has none.</summary>
[Collection(TestWindow.Tests)]
public sealed class FriendWindowTests : IDisposable
{
    readonly TwoGames _two = new(hasWindow: true) { First = { IsUneven = true }, Second = { IsUneven = true } };

    TwoGames.Seat Ann => _two.First;
    TwoGames.Seat Bob => _two.Second;
    TwoGames.Seat[] Seats => [Ann, Bob];

    public void Dispose() => _two.Dispose();

    [WindowFact]
    public void Two_friends_fight_by_the_mouse_alone()
    {
        // Level 25 against level 3 settles who wins, and the checks on victory and level rely on
        // it.
        Prepare(Ann, "TurboTofuPanda", "Kolvira", figures: [23, 40, 9], level: 25);
        Prepare(Bob, "DonDiscoDodo", "Pelmot", figures: [35, 5, 13], level: 3);
        MakeFriends();
        foreach (TwoGames.Seat seat in Seats) seat.EnterHub();
        _two.Run(1.5f);
        Photograph("hub");

        Invite();
        _two.ChooseTeams();
        _two.Run(1);
        SendEmote();
        _two.FightOut();
        Assert.Equal([true, false], Seats.Select(seat => seat.Ask(() => BattleController.battleResult!.isVictory)));

        foreach (TwoGames.Seat seat in Seats) seat.LeaveVictory();
        // LeaveVictory has last activated Bob's world, while the static areShown is to be read in
        // Ann's.
        Ann.World.Activate();
        Ann.Run(3.3f);
        Photograph("rewards");
        Ann.RunUntil(() => MissionRewards.areShown);
        Ann.SeeRewardsThrough();
        foreach (TwoGames.Seat seat in Seats) seat.WaitForHub();
        // Both start at level 4 with 120 points; the victory lifts Ann to 5, and Bob stays at 4.
        Assert.Equal([5, 4], Seats.Select(seat => seat.Ask(() => Player.instance.pvpData.PreviousLevel)));
    }

    static void Prepare(TwoGames.Seat seat, string name, string portrait, int[] figures, int level)
    {
        seat.World.Activate();
        Player player = Player.instance;
        player.SetTrigger("EnteredMorvask");
        player.activeParty.Clear();
        // Hard blows make a short battle.
        var weights = new StatWeights { attackWeight = 1, speedWeight = 1 };
        foreach (int uid in figures)
        {
            CharacterDefinition kind = GameManager.instance.characterDatabase.GetCharacter(uid)!;
            player.AddCharacter(CharacterRoller.RollCharacterDataWeighted(kind, 0, uid, level, weights, overLevel: 0));
            // The last character in the list has to be the one just added.
            player.AddToParty(player.characters[^1]);
        }
        PvpData profile = player.pvpData;
        (profile.PlayerName, profile.PortraitSpriteName) = (name, PortraitOf(portrait));
        // A victory short of the next level.
        (profile.level, profile.currentXP, profile.previousLevel, profile.previousXP) = (4, 120, 4, 120);
    }

    void MakeFriends()
    {
        // Each side gets the other's data as an accepted friend, so no request has to travel.
        foreach (TwoGames.Seat seat in Seats) AddFriend(seat, _two.Other(seat).Ask(() => Player.instance.pvpData.MyFriendData()));
        // Four more friends fill Ann's list, with no game behind them. The rating keeps their
        // codes apart: 2815 gives OFFLINE28150.
        foreach ((string name, string portrait, int level, int rating) in new[]
        {
            ("LadyTacoLlama", "Wobbelle", 12, 2815), ("MiniJudoYeti", "Clawdio", 7, 2470),
            ("RetroSushiKoala", "Vessin", 21, 3190), ("SuperBongoTuba", "Gumlo", 2, 2445),
        })
            AddFriend(Ann, new() { playerID = $"OFFLINE{rating}0", name = name, portraitSpriteName = PortraitOf(portrait), level = level, skillRating = rating });
    }

    static void AddFriend(TwoGames.Seat seat, FriendData friend)
    {
        seat.World.Activate();
        friend.requestAccepted = true;
        Player.instance.pvpData.AddFriend(friend);
    }

    void Invite()
    {
        Ann.Tap("Friends");
        Ann.Run(1);
        Photograph("friends");
        Ann.Tap("Battle");
        Bob.AcceptInvitation(() => Player.instance.pvpData.BattleRequests.Count == 1);
    }

    /// <summary>
    /// Bob sends the emote and Ann's window is photographed, so the picture is of the receiving
    /// side. The buttons are looked up only after the shelf has had half a second to open.
    /// </summary>
    void SendEmote()
    {
        EmoteUI emotes = Bob.Ask(() => BattleController.instance!.playerEmoteUI);
        Tap(emotes.tabBtn.Object);
        Bob.Run(0.5f);
        Tap(emotes.buttonParent.GetComponentsBelow<EmoteButton>()[^1].Object);
        Bob.Run(0.5f);
        Photograph("emote");

        void Tap(SceneObject target) => Bob.Tap(Bob.FindAll().Find(found => found.Target == target).Point);
    }

    /// <summary>
    /// The cast needs the first seat to be a WindowSeat, which hasWindow asks for.
    /// </summary>
    void Photograph(string name) => ((WindowSeat)Ann).Window.Photograph(name);

    static string PortraitOf(string name) => $"PV2_multi-portrait-{name}";
}
