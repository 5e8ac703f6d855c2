/*
 * Drives the talk screen in a running city and checks what the player sees, hears, pays and
 * receives. The constructor adds a small script of talks and side missions and enters the city; a
 * test then hands a talk to City.HandleShowDialogue, or places a person with Meet or OpenMenu and
 * uses the buttons of the menu. Game.Run and Game.RunUntil let time pass, while GoOn and HearUntil
 * press through the lines. Missions, coins, levels and triggers that shape a menu have to be set
 * before it opens. The screen is looked up afresh through Tree, since one talk's screen may be
 * gone when the next begins.
 */
using Figwick.Animation;
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.City;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

public sealed class DialogueTests : CityTest
{
    /// <summary>
    /// Numbers and words here are what the assertions below count on: the gift is 30 coins, the
    /// errand pays 7, the bribe costs 40, and the first line of T_CHAT is exactly 20 characters
    /// long. Missions 1000 to 1003 are used by number, talks by their T_ names. Changing a line
    /// here means checking the tests that use it.
    /// </summary>
    const string Fixture = """
        talk T_CHAT
          Popsley: Twenty letters, yes.
          Hero: Second.
          Naggins cross: Third.
          trigger heard

        talk T_NO
          Them: Not with those.

        talk T_GIVE
          Popsley: Do it.
          gives Errand

        talk T_GIFT
          reward 30 coins
          Popsley: For you.
          completes Errand

        talk T_BRIBE
          bribe 40 coins completes Errand: Psst | Pay up.
          Popsley: Well.

        talk T_DARE
          Them: Fight me, and then do it.
          gives Errand
          then battle

        talk T_HUGE
          Popsley huge: Boo.
          Popsley: Sorry.

        talk T_TRIP
          Popsley: Off we go.
          leave City_Duskeron PathNode_Velocaro

        talk CONVO_VESK_AFTERJAIL
          Hero: You!

        side 1000 Errand: Errand
          line: Do.
          tell
          auto
          pays 7 coins

        side 1001 Duel: Duel
          line: Win.
          beat popsley
          party 1 level 50
          refusal T_NO

        side 1002 Survey: Survey
          line: Ask.
          ask 2: Ask
          answers T_NO, T_HUGE

        side 1003 FarSurvey: Far survey
          city Solandria
          line: Ask.
          ask 2: Ask
          answers T_NO
        """;

    public DialogueTests()
    {
        // The script goes in before the city is entered. Tests that call Restart add it once more
        // before they use its talks or missions again.
        StoryBook.instance.AddFixture(Fixture);
        Enter();
        // The city looks for overdue level-ups now, before a test raises a level.
        Game.Step();
    }

    /// <summary>
    /// Looks the screen up at every use instead of keeping it. It may be used only while a screen
    /// exists; tests that still wait for one ask DialogueTree.instance themselves, with a null
    /// check.
    /// </summary>
    static DialogueTree Tree => DialogueTree.instance!;

    /// <summary>
    /// Null means that no voice is sounding: either there is no source called printText or it has
    /// no clip.
    /// </summary>
    static AudioClip? Syllable() => WXAudioManager.instance!.GetAudioSourceById("printText")?.Clip;
    static Label Words => Tree.activeBubbles[0].messageTextMesh;

    /// <summary>
    /// Follows one greeting from the intro to its last press. The printing speed, the skipping
    /// press, the order of the bubbles and the effects of the end are checked in that order, as
    /// each stage starts from where the one before stopped.
    /// </summary>
    [Fact]
    public void A_greeting_is_printed_after_the_intro_and_a_press_shows_all_of_it()
    {
        Meet(new() { greetingConversation = Talk("T_CHAT") });
        Game.RunUntil(() => Tree.animator.IsName("Intro"));
        // Brackets the moment at which the first bubble may come: none is there 0.95 seconds after
        // the intro was first seen. Printing is then awaited before it is timed.
        Game.Run(0.95f);
        Assert.Empty(Tree.activeBubbles);
        Game.Run(0.1f);
        Game.RunUntil(() => Words.VisibleCharacters > 0);
        Game.Run(0.3f);
        // The count begins when the first character is seen, so about thirty characters a second
        // give 10 or 11 after 0.3 seconds. The line is 20 long and therefore still half unprinted
        // when the press comes.
        Assert.InRange(Words.VisibleCharacters, 10, 11);
        Game.Tap(Vector2.Zero);
        Assert.Equal(("Twenty letters, yes.", 20), (Words.Text, Words.VisibleCharacters));

        GoOn();
        GoOn();
        // The newest bubble stands first, and the one before it stays on the screen. After two
        // steps the first line, "Twenty letters, yes.", has already gone.
        Assert.Equal(["Third.", "Second."], Tree.activeBubbles.Select(bubble => bubble.messageTextMesh.Text));
        Assert.Equal((CharacterName.Naggins, "cross"), (Tree.rightCharacter.character, Tree.rightCharacter.portrait.face));
        Assert.False(Tree.leftButton.isEnabled);

        // The script's trigger comes after the third line, so this last press sets it and marks
        // the talk as played in one go.
        Game.Tap(Vector2.Zero);
        Assert.True(Player.HasTriggered("heard") && Player.IsConversationPlayed(Talk("T_CHAT")));
        WaitForButtons();
    }

    /// <summary>
    /// The second speaker is written as Hero in the script and is expected to have Dovrel's voice.
    /// The first press in a round finishes the line and must silence it at once; the second press
    /// moves on to the next speaker.
    /// </summary>
    [Fact]
    public void Each_speaker_babbles_in_their_own_voice_and_falls_silent_when_the_line_is_skipped()
    {
        Meet(new() { greetingConversation = Talk("T_CHAT") });
        foreach (CharacterName speaker in (ReadOnlySpan<CharacterName>)[CharacterName.Popsley, CharacterName.Dovrel, CharacterName.Naggins])
        {
            Game.RunUntil(() => Syllable() is not null);
            Assert.Contains(Syllable(), GameManager.instance.npcDatabase.GetNPCDefByType(speaker)!.voice!.syllables);
            Game.Tap(Vector2.Zero);
            Assert.Null(Syllable());
            Game.Tap(Vector2.Zero);
        }
    }

    /// <summary>
    /// Steps through two syllables frame by frame. The mouth opens one step after a clip starts,
    /// closes while that clip is still the current one, and is still shut on the frame that brings
    /// the next clip. Without the gap, the syllables would run together into one open mouth.
    /// </summary>
    [Fact]
    public void A_mouth_opens_with_its_syllable_and_closes_before_the_next()
    {
        Meet(new() { greetingConversation = Talk("T_CHAT") });
        Game.RunUntil(() => Syllable() is not null);
        AudioClip? syllable = Syllable();
        Puppet puppet = Tree.activeBubbles[0].portrait!.puppet;
        Game.Step();
        Assert.True(puppet.isMouthOpen);
        Game.RunUntil(() => !puppet.isMouthOpen);
        Assert.Equal(syllable, Syllable());
        // Waits for a different clip, so the check relies on two neighbouring syllables of this
        // line not sharing one.
        Game.RunUntil(() => Syllable() != syllable);
        Assert.False(puppet.isMouthOpen);
        Game.Step();
        Assert.True(puppet.isMouthOpen);
    }

    /// <summary>
    /// The place of the button is looked up once, so the presses that skip the lines and those that
    /// come too late land on the same spot. One made 0.3 seconds after the talk is still ignored;
    /// only when the buttons are enabled again does a press start the talk anew.
    /// </summary>
    [Fact]
    public void A_click_too_many_on_the_button_doesnt_begin_the_talk_again()
    {
        OpenMenu(new() { mainConversation = Talk("T_CHAT") });
        Vector2 button = Game.Find("LeftButton");
        Game.Tap(button);
        while (Tree.isConverstationPlaying) Game.Tap(button);
        Game.Run(0.3f);
        Game.Tap(button);
        Assert.False(Tree.isConverstationPlaying);
        WaitForButtons();
        Game.Tap(button);
        Assert.True(Tree.isConverstationPlaying);
    }

    /// <summary>
    /// Two steps reach the third and last line, just short of the trigger. Leaving there must
    /// neither set it nor mark the talk as played, even after HearOut has let everything that was
    /// still pending run.
    /// </summary>
    [Fact]
    public void A_talk_that_is_left_does_nothing_more_and_doesnt_count()
    {
        OpenMenu(new() { mainConversation = Talk("T_CHAT") });
        Game.Tap("LeftButton");
        GoOn();
        GoOn();
        Game.Tap("Leave");
        HearOut();
        Assert.False(Player.HasTriggered("heard") || Player.IsConversationPlayed(Talk("T_CHAT")));
    }

    /// <summary>
    /// The closing animation lasts about a second: after 0.9 seconds it is about nine tenths
    /// through, and after 1.1 the street has to be free.
    /// </summary>
    [Fact]
    public void A_menu_that_is_left_is_seen_until_the_street_answers()
    {
        OpenMenu(new());
        Game.Tap("Leave");
        Game.Run(0.9f);
        Assert.InRange(Tree.animator.NormalizedTime, 0.85, 0.95);
        Game.Run(0.2f);
        Assert.True(City.IsStreetFree());
    }

    /// <summary>
    /// The mission may not be there while the outro runs, but must not get lost if the game is
    /// restarted in that moment. Both ways have to end with mission 1000 active.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_mission_comes_after_the_outro_even_if_that_is_cut_off(bool isCutOff)
    {
        OpenMenu(new() { mainConversation = Talk("T_GIVE") });
        // The glint is told of each new mission. That must not fail even while the city around it is being taken down.
        Put<CityGlint>("Glint", "Glint", default).type = GlintType.Coin;
        Assert.True(Tree.missionStar.IsActive);
        Game.Tap("LeftButton");
        HearUntil(() => Tree.animator.IsName("Outro"));
        Assert.False(Player.HasActiveMission(1000));
        if (isCutOff) Restart();
        else Game.RunUntil(() => !City.isTalking);
        // Mission 1000 is defined by the script, which has to be back before the player's missions
        // are asked about.
        if (isCutOff) StoryBook.instance.AddFixture(Fixture);
        Assert.True(Player.HasActiveMission(1000));
    }

    /// <summary>
    /// The 30 coins are booked before the reward has been looked at, so the purse is the signal to
    /// wait for. The talk holds back its bubbles and even the exit button it was asked to show
    /// until the reward is closed. Completing the errand at the end adds 7, hence 30 + 7 = 37.
    /// </summary>
    [Fact]
    public void A_gift_is_seen_before_the_talk_goes_on_and_its_end_pays_the_mission()
    {
        Player.AddMission(1000);
        int coins = Player.currency;
        City.HandleShowDialogue(Talk("T_GIFT"), showExitButton: true);
        Game.RunUntil(() => Player.currency == coins + 30);
        Game.Run(1);
        Assert.Empty(Tree.activeBubbles);
        Assert.False(Tree.exitButton.Object.IsActive);
        Game.SeeRewardsThrough();
        // The reward's camera has to be off again before the talk goes on; none at all will do as
        // well.
        Assert.False(GUICamera.instance is { Object.IsActive: true });
        HearUntil(() => !Tree.isConverstationPlaying);
        Game.SeeRewardsThrough();
        HearOut();
        Assert.Equal(coins + 37, Player.currency);
        Assert.True(Player.HasMissionCompleted(1000) && Player.IsConversationPlayed(Talk("T_GIFT")));
    }

    /// <summary>
    /// Hears the same talk four times. The first time pays 30 and is cut off; the second and the
    /// third pay nothing, as the gift was already given and the talk never finished. The third is
    /// heard to its end, so the fourth pays again: 30 + 0 + 0 + 30 = 60. The errand's 7 coins don't
    /// come in, because the player never took that mission.
    /// </summary>
    [Fact]
    public void A_talk_that_is_cut_off_after_its_gift_comes_again_without_it()
    {
        int coins = Player.currency;
        for (int i = 0; i < 2; i++)
        {
            HearGift();
            Restart();
            StoryBook.instance.AddFixture(Fixture);
            Enter();
        }
        Assert.Equal(coins + 30, Player.currency);
        // Once the talk has been heard to its end, the next time gives the present anew.
        for (int i = 0; i < 2; i++)
        {
            HearGift();
            HearUntil(() => !City.isTalking);
        }
        Assert.Equal(coins + 60, Player.currency);

        // Stops at the first bubble whether or not a gift came before it. A reward that shows up
        // has to be closed on the way, since the bubbles wait for it.
        void HearGift()
        {
            City.HandleShowDialogue(Talk("T_GIFT"));
            Game.RunUntil(() => CityView.IsTalkShown);
            Game.RunUntil(() =>
            {
                if (MissionRewards.areShown) Game.SeeRewardsThrough();
                return Tree.activeBubbles.Count > 0;
            });
        }
    }

    /// <summary>
    /// With 40 coins the bribe can just be paid, and the errand gives 7 back: 40 - 40 + 7 = 7.
    /// Refusing costs nothing and leaves the mission open. With 39 the confirm button can't be
    /// pressed, so only the refusal is left.
    /// </summary>
    [Theory, InlineData(40, "Confirm", 7), InlineData(40, "Cancel", 40), InlineData(39, "Cancel", 39)]
    public void A_bribe_in_the_middle_of_a_talk_pays_its_mission(int coins, string answer, int left)
    {
        Player.AddMission(1000);
        SetCoins(coins);
        City.HandleShowDialogue(Talk("T_BRIBE"));
        Game.RunUntil(() => Game.CanTap("Cancel"));
        // Cancel can be pressed first; the half second gives Confirm time to become usable before
        // the test decides that it is not.
        Game.Run(0.5f);
        Assert.Equal(coins >= 40, Game.CanTap("Confirm"));
        Game.Tap(answer);
        Game.Run(1);
        Game.SeeRewardsThrough();
        HearOut();
        Assert.Equal((left, answer == "Confirm"), (Player.currency, Player.HasMissionCompleted(1000)));
    }

    /// <summary>
    /// RunUntil doesn't press anything, so the talk has to get past both items by itself. The talk
    /// names mission 1000, but neither of its items is an end, so the mission must not be given.
    /// </summary>
    [Fact]
    public void Choices_and_silent_lines_are_passed_and_only_an_end_gives_a_mission()
    {
        var talk = new Conversation { missionUID = 1000, items = [new(ConversationItemType.ChoiceList), new() { key = "T_NO_1" }] };
        City.HandleShowDialogue(talk);
        Game.RunUntil(() => !City.isTalking);
        Assert.False(Player.HasActiveMission(1000));
    }

    /// <summary>
    /// The entry for the hero who is being played supplies both the lines and the people. They have
    /// to be in place as soon as the intro is seen, since no line has been spoken yet that could
    /// have put them there.
    /// </summary>
    [Fact]
    public void A_talk_may_say_for_each_hero_who_stands_there_before_anybody_speaks()
    {
        var talk = new Conversation { assignInitialFaces = true, useCharacterItems = true };
        talk.charItems.Add(new(CityCharacter.characterType)
        {
            items = Talk("T_NO").items,
            initialLeftCharacter = CharacterName.Naggins,
            initialLeftFaceSpriteName = "cross",
            initialRightCharacter = CharacterName.Popsley,
        });
        City.HandleShowDialogue(talk);
        Game.RunUntil(() => DialogueTree.instance?.animator.IsName("Intro") == true);
        Assert.Equal((CharacterName.Naggins, "cross"), (Tree.leftCharacter.character, Tree.leftCharacter.portrait.face));
        Assert.Equal(CharacterName.Popsley, Tree.rightCharacter.character);
    }

    [Fact]
    public void A_talk_can_take_the_player_to_another_city()
    {
        // An empty scene is loaded under the city's name, so the test sees the journey without
        // bringing up the city itself.
        Game.Replace("City_Duskeron", "Test/Empty");
        City.HandleShowDialogue(Talk("T_TRIP"));
        HearUntil(() => Scenes.ActiveName == "City_Duskeron");
    }

    /// <summary>
    /// The two outcomes exclude each other: either the tournament's scene is loaded, or the talk
    /// about the six figures is played. Two more seconds pass before the check, so that a scene
    /// change arriving late would be noticed.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_talk_that_ends_in_a_tournament_turns_a_small_party_away(bool isFull)
    {
        Game.Replace("Tournament", "Test/Empty");
        Conversation call = Talk("T_NO");
        (call.triggersTournament, call.tournament) = (true, new());
        if (isFull) FillParty();
        City.HandleShowDialogue(call);
        HearUntil(() => Scenes.ActiveName == "Tournament" || !City.isTalking);
        Game.Run(2);
        Assert.Equal((isFull, !isFull), (Scenes.ActiveName == "Tournament", Player.IsConversationPlayed(Talk("CONVO_TOURNYREQ_SIXFIGS"))));
    }

    /// <summary>
    /// The owner runs the entrance and the exit itself and gets the screen back switched off, not
    /// destroyed. The second round shows that the intro plays again on the same object.
    /// </summary>
    [Fact]
    public void A_screen_that_its_owner_keeps_can_be_brought_in_again()
    {
        DialogueTree kept = ObjectPool.GetObjectFromResource<DialogueTree>("Prefabs/GUI/DialogueSystem")!;
        for (int round = 0; round < 2; round++)
        {
            kept.Object.SetActive(true);
            Finish(kept.BringInCharacters(Talk("T_CHAT"), GameUI.instance!.guiCamera2));
            Assert.True(kept.animator.IsName("Intro"));
            Finish(kept.ExitSequenceDoNotDestroy());
            Assert.False(kept.Object.IsActive);
        }

        // Runs the steps as a routine of the city and returns only when they are done, so entrance
        // and exit never overlap.
        void Finish(IEnumerator<Wait> steps)
        {
            Routine running = City.StartRoutine(steps);
            Game.RunUntil(() => !running.IsRunning);
        }
    }

    /// <summary>
    /// The player's figure stands at level 5. A team of level 7 is two ahead and shows no skull;
    /// one of level 8 is three ahead and does.
    /// </summary>
    [Theory, InlineData(7, false), InlineData(8, true)]
    public void A_team_three_levels_ahead_shows_the_skull(int level, bool hasSkull)
    {
        RaiseFirstFigureTo(5);
        OpenMenu(new() { battleConfig = TeamOfLevel(level) });
        Assert.Equal(hasSkull, Tree.rightButton.skullSprite.Object.IsActive);
    }

    /// <summary>
    /// Reaches the same refusal in two ways. Mission 1001 asks for a figure of level 50 while the
    /// first one has 9; without the mission, the person's own requirements ask for level 9 twice,
    /// which a single such figure can't satisfy.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_wrong_party_hears_why(bool isMission)
    {
        if (isMission) Player.AddMission(1001);
        // One figure can't answer for two requirements.
        RaiseFirstFigureTo(9);
        NPCBattleCondition strong = new(NPCBattleConditionType.MinLevel, 9, 0, "");
        OpenMenu(new()
        {
            battleConfig = TeamOfLevel(1),
            battleRequirements = isMission ? new() : new() { conditions = [strong, strong], conversation = Talk("T_NO") },
        });
        Game.Tap("RightButton");
        Assert.Equal("Not with those.", Words.Text);
        Assert.False(City.startingBattle);
    }

    /// <summary>
    /// The talk before the battle begins with the press on the right button. Leaving it must call
    /// the battle off as well; hearing it out must start it.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_battle_follows_its_talk_unless_the_player_leaves(bool leaves)
    {
        OpenMenu(new() { battleConfig = TeamOfLevel(1), preBattleConversation = Talk("T_NO") });
        Game.Tap("RightButton");
        if (leaves) Game.Tap("Leave");
        HearUntil(() => City.startingBattle || !City.isTalking);
        Assert.Equal(!leaves, City.startingBattle);
    }

    /// <summary>
    /// The first answer is marked as heard beforehand, so the hunt has to pick the second. Mission
    /// 1003 is taken first but belongs to Solandria and must not claim the button here. One answer
    /// counts 1 of 2, and although one is still lacking, the button goes back to the battle it had
    /// before.
    /// </summary>
    [Fact]
    public void A_hunt_borrows_the_right_button_once_a_person_whatever_is_hunted_elsewhere_and_hears_something_new()
    {
        List<Conversation> answers = GameManager.instance.communicatorDatabase.GetMission(1002)!.scavengerHuntConvoPaths!
            .Select(path => Resources.Load<Conversation>(path)!).ToList();
        Player.TrackConversationPlayed(answers[0]);
        Player.AddMission(1003);
        Player.AddMission(1002);
        OpenMenu(new() { battleConfig = TeamOfLevel(1), mainConversation = Talk("T_GIVE") });
        Game.Tap("RightButton");
        HearUntil(() => !Tree.isConverstationPlaying);
        Assert.Equal(1, Player.GetMissionData(1002)!.currentAmount);
        Assert.True(Player.IsConversationPlayed(answers[1]));
        WaitForButtons();
        Assert.True(Tree.rightButton is { isEnabled: true, config.type: ConvoButtonType.Battle });
    }

    /// <summary>
    /// Only Duskeron counts as visited, so the right button leads to a refusal and costs nothing.
    /// The left one goes to Duskeron for 50 coins, and the double tap must not make that 100.
    /// </summary>
    [Fact]
    public void The_taxi_goes_only_where_the_player_has_been_and_is_paid_once()
    {
        Game.Replace("City_Duskeron", "Test/Empty");
        Player.SetTrigger("visited_Duskeron");
        Player.AddCurrency(500);
        int coins = Player.currency;
        OpenMenu(new(), "velocaro");
        Game.Tap("RightButton");
        Game.Run(0.5f);
        Game.Tap("RightButton");
        Assert.Equal(("CONVO_VELOCARO_DENIAL", coins), (Tree.conversation!.Name, Player.currency));

        HearUntil(() => !Tree.isConverstationPlaying);
        WaitForButtons();
        Game.DoubleTap(Game.Find("LeftButton"));
        // Who quits now has paid, and has made the journey.
        Assert.Equal((coins - 50, "City_Duskeron"),
            (SaveUtility.LoadPlayerData()!.currency, SaveUtility.FileContent.GetString(CityController.SceneKey)));
        Game.RunUntil(() => Scenes.ActiveName == "City_Duskeron");
        Assert.Equal(coins - 50, Player.currency);
    }

    /// <summary>
    /// The party is filled for the sake of the tournament, which turns away fewer than six. The
    /// double tap checks that a second click does no harm while the scene is changing.
    /// </summary>
    [Theory]
    [InlineData(ConvoButtonType.Shop, "ShopTest")]
    [InlineData(ConvoButtonType.Tournament, "Tournament")]
    [InlineData(ConvoButtonType.Repaint, "RepaintShop")]
    [InlineData(ConvoButtonType.MVK, "MorvaskMode")]
    public void A_button_leads_to_its_scene(ConvoButtonType type, string scene)
    {
        Game.Replace(scene, "Test/Empty");
        FillParty();
        OpenMenuWith(new(type) { tournament = new(), shopUID = 0 });
        Game.DoubleTap(Game.Find("RightButton"));
        Game.RunUntil(() => Scenes.ActiveName == scene);
    }

    /// <summary>
    /// The press alone must not charge anything; the price is taken in HandleOnBuyClick, which also
    /// disables the button. The 70 coins would cover the price twice, so a charge made too often
    /// would show: 70 - 30 = 40.
    /// </summary>
    [Fact]
    public void Whoever_sells_at_a_button_takes_its_price_once()
    {
        SetCoins(70);
        OpenMenuWith(new(ConvoButtonType.Buy) { cost = 30 });
        Game.Tap("RightButton");
        Assert.Equal(70, Player.currency);
        Tree.HandleOnBuyClick(Tree.rightButton);
        Assert.Equal((40, false), (Player.currency, Tree.rightButton.isEnabled));
    }

    [Fact]
    public void A_tournament_wants_six_figures()
    {
        Game.Replace("Tournament", "Test/Empty");
        Player.RemoveFromParty(Player.activeParty[^1]);
        OpenMenuWith(new(ConvoButtonType.Tournament) { tournament = new() });
        Game.Tap("RightButton");
        HearUntil(() => !Tree.isConverstationPlaying);
        Assert.Equal(("CONVO_TOURNYREQ_SIXFIGS", false), (Tree.conversation!.Name, City.exitingCityScene));
    }

    /// <summary>
    /// The talk gives the errand and then asks for the battle. The list that shows the new mission
    /// has to be closed before the scene changes, which is why the test waits and presses Close
    /// itself.
    /// </summary>
    [Fact]
    public void A_mission_that_comes_with_a_battle_is_read_before_it()
    {
        OpenMenu(new() { battleConfig = TeamOfLevel(1), mainConversation = Talk("T_DARE") });
        Game.Tap("LeftButton");
        HearUntil(() => City.startingBattle);
        Game.Run(2);
        Game.Tap("Top/Close");
        Game.RunUntil(() => Scenes.ActiveName == "PreBattle");
        Assert.True(Player.HasActiveMission(1000));
    }

    /// <summary>
    /// Both talks are requested in the same frame. The count is checked at every look, so two
    /// screens that overlapped even briefly would fail the test, and the street has to be usable
    /// again afterwards.
    /// </summary>
    [Fact]
    public void Talks_that_are_asked_for_at_once_take_turns()
    {
        List<string> heard = [];
        Player.ConversationPlayed += talk => heard.Add(talk.Name);
        City.HandleShowDialogue(Talk("T_NO"));
        City.HandleShowDialogue(Talk("T_CHAT"));
        HearUntil(() =>
        {
            Assert.InRange(SceneObject.FindComponents<DialogueTree>().Count, 0, 1);
            return !City.isTalking;
        });
        Assert.Equal(["T_NO", "T_CHAT"], heard);
        Game.Run(1);
        Assert.True(Game.CanTap("PauseButton") && City.CanPlayerInteract());
    }

    [Fact]
    public void A_huge_speaker_is_huge_for_one_line()
    {
        City.HandleShowDialogue(Talk("T_HUGE"));
        Game.RunUntil(() => DialogueTree.instance is { activeBubbles.Count: 1 });
        Assert.True(Tree.rightCharacter.isHuge);
        GoOn();
        Assert.False(Tree.rightCharacter.isHuge);
    }

    [Theory, InlineData("pelmot", true), InlineData("vessin", true), InlineData("kolvira", true), InlineData("tarnex", true)]
    [InlineData("popsley", false)]
    public void Heroes_say_goodbye(string guid, bool does)
    {
        OpenMenu(new(), guid);
        Game.Tap("Leave");
        Game.RunUntil(() => !City.isTalking);
        Assert.Equal(does, City.IsCityVOPlaying());
    }

    /// <summary>
    /// The villain and his music must be there before the first line. Taking him away has to
    /// restore the street's own clip and remove him both as an object and from the list of the
    /// city's people.
    /// </summary>
    [Fact]
    public void The_villain_comes_with_his_music_before_his_talk_and_takes_it_along()
    {
        AudioClip? street = Music();
        City.HandleShowDialogue(Talk("CONVO_VESK_AFTERJAIL"));
        Game.RunUntil(() => DialogueTree.instance?.animator.IsName("Intro") == true);
        CityNPC villain = City.activeNpcs.Single();
        Assert.Equal(CharacterName.Grevane, villain.character);
        Game.Run(2);
        Assert.Equal("music_grevane_loop", Music()!.Name);
        HearOut();

        City.StartRoutine(City.RemoveGrevaneCity(hideCinemaBars: true));
        Game.Run(2);
        Assert.Equal(street, Music());
        Assert.False(villain || City.activeNpcs.Count > 0);

        // Single throws unless exactly one of the two channels is playing, so it may only be asked
        // when a change of music is over. That is what the two seconds before each later call are
        // for.
        static AudioClip? Music() => new[] { City.cityTheme, City.cityTheme2 }.Single(channel => channel.IsPlaying).Clip;
    }

    /// <summary>
    /// The times add up: the first caption stands at 1.5 seconds, none at 6.5, the next one at 8.5.
    /// The resize in between must move the text box from 280 to 304 even though the scene is
    /// already running.
    /// </summary>
    [Fact]
    public void Captions_come_and_go_at_their_times_and_follow_the_shape_of_the_window()
    {
        Game.Load("Test/Dialogue");
        CaptionsManager captions = SceneObject.Find("FilmCaptions")!.GetComponent<CaptionsManager>()!;
        Game.Run(1.5f);
        Assert.Equal((Line("INTRO_TOWN"), 280), (captions.textMesh.Text, captions.textMesh.Box.X));
        Game.Resize(960, 540);
        Game.Run(5);
        Assert.Equal(("", 304), (captions.textMesh.Text, captions.textMesh.Box.X));
        Game.Run(2);
        Assert.Equal(Line("INTRO_FRIENDS"), captions.textMesh.Text);

        static string Line(string key) => Texts.Get(key, "INTRO CAPTIONS");
    }

    static BattleConfiguration TeamOfLevel(int level) => new() { figures = [new() { characterUID = 3, level = level, hitPoints = 10 }] };

    /// <summary>
    /// The person is fetched inactive so that name and state are set before it wakes up. It then
    /// needs time to choose its active state, and the talk screen is started only after that.
    /// </summary>
    void Meet(CityEntityStateNPC state, string guid = "popsley")
    {
        SceneObject place = ObjectPool.GetObjectFromResource("Prefabs/City/Population/Person", isActive: false)!;
        CityEntityNPC person = place.GetComponent<CityEntityNPC>()!;
        (person.npcGuid, person.states) = (guid, [state]);
        place.SetActive(true);
        Game.RunUntil(() => person.activeState is not null);
        City.StartRoutine(City.ShowNPCDialogueSystem(person));
    }

    /// <summary>Waits first until the city has looked for level rewards that are due: it would show them, and talks would wait.</summary>
    void RaiseFirstFigureTo(int level)
    {
        Game.Run(0.2f);
        Player.activeParty[0].level = level;
    }

    /// <summary>
    /// Meant for states without a greeting, as nothing here presses through one. An enabled exit
    /// button is the sign that the menu takes clicks.
    /// </summary>
    void OpenMenu(CityEntityStateNPC state, string guid = "popsley")
    {
        Meet(state, guid);
        Game.RunUntil(() => DialogueTree.instance is { exitButton.Enabled: true });
    }

    /// <summary>
    /// Index 1 is the right button. The change is made in the database's own entry for popsley and
    /// has to come before the menu is built from it.
    /// </summary>
    void OpenMenuWith(ConvoButtonConfig right)
    {
        GameManager.instance.npcDatabase.GetNPCDef("popsley")!.convoButtonConfigs[1] = right;
        OpenMenu(new());
    }

    /// <summary>
    /// Fills up to six: a party of two takes four more, a full one none. ToList fixes the choice
    /// before the first figure joins, as adding changes the very party that the query leaves out.
    /// </summary>
    static void FillParty()
    {
        City.AcquireAllCharacters();
        foreach (Character figure in Player.characters.Except(Player.activeParty).Take(6 - Player.activeParty.Count).ToList())
            Player.AddToParty(figure);
    }

    /// <summary>Goes on to the end of the next line.</summary>
    void GoOn()
    {
        // A press during printing would only complete the line, so the test waits for the bubble's
        // button before pressing, and again for the button of the next line.
        Game.RunUntil(() => Tree.activeBubbles[0].button.IsActive);
        Game.Tap(Vector2.Zero);
        Game.RunUntil(() => Tree.activeBubbles[0].button.IsActive);
    }

    /// <summary>The menu's buttons take no taps for a moment after each talk.</summary>
    void WaitForButtons() => Game.RunUntil(() => Tree.leftButton.isEnabled, atMost: 1);

    /// <summary>
    /// Asks before pressing, so that no press follows once the goal is reached, and again
    /// afterwards, so that a press that reaches it ends the wait. The condition may therefore run
    /// twice a step and has to bear that.
    /// </summary>
    void HearUntil(Func<bool> isMet) => Game.RunUntil(() =>
    {
        if (!isMet()) Game.Tap(Vector2.Zero);
        return isMet();
    });
}
