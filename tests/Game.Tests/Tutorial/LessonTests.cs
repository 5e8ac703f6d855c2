/*
 * Checks how lessons take over the game, give it back and resume, inside a running city. Greedy is
 * a lesson made for the purpose: Begin puts it into the manager's list and waits until it plays,
 * Look reads which controls are free, and Everything builds the tuple to compare with. The glints
 * lesson is played through CoreGameTutorial instead, with GAME_PLAYED_GLINT_TUTORIAL set to 0
 * beforehand and to 1 by its end. Standing is a lesson of another kind, a component in the scene;
 * TutorialBase.tutorialRunning holds the one at work.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.City;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>What all lessons have in common, by one that takes all it can.</summary>
public sealed class LessonTests : CityTest
{
    static TutorialManager Manager => TutorialManager.instance!;

    [Theory]
    [InlineData("done")]
    [InlineData("broken")]
    [InlineData("elsewhere")]
    [InlineData("reset")]
    public void Whatever_a_lesson_takes_goes_back_however_it_ends(string end)
    {
        Greedy lesson = Begin();
        Assert.Equal(Everything(false), Look());
        Game.Run(1);
        // Beats fall at 0 and 0.7 real seconds and the next is due at 1.4, so one second holds
        // two. That they come while Time.Scale is 0 shows that the lesson's own routine doesn't
        // depend on game time.
        Assert.Equal((0f, true, 2), (Time.Scale, lesson.bubble.IsShowing, lesson.beats));

        // The four ends are: both steps' conditions met, canGoOn turned false, a scene that isn't
        // among targetScenes, and the player's data wiped under the running lesson.
        switch (end)
        {
            case "done": lesson.isSeen = lesson.isUnderstood = true; break;
            case "broken": lesson.isThere = false; break;
            case "elsewhere": Enter("City_TownHall"); break;
            case "reset":
                // Otherwise the lesson would begin again at once.
                lesson.targetScenes.Clear();
                Player.ResetPlayerData();
                break;
        }
        Game.Run(1);
        Assert.Equal((1f, end == "done", null), (Time.Scale, lesson.IsComplete(), Manager.activeTutorial));
        Assert.Equal(Everything(true), Look());
        Assert.Empty(SceneObject.FindComponents<PopUpBubble>().FindAll(bubble => bubble.Object.ActiveInHierarchy));
        // Beat never returns by itself. A count that stands still for 2 seconds, room for two more
        // beats at 0.7 seconds each, shows that the routine was stopped along with the lesson.
        int beats = lesson.beats;
        Game.Run(2);
        Assert.Equal(beats, lesson.beats);
    }

    [Fact]
    public void In_the_park_only_the_glint_answers_and_the_map_has_its_icons_back_afterwards()
    {
        SaveUtility.SetInt("GAME_PLAYED_GLINT_TUTORIAL", 0);
        foreach (int mission in new[] { 7, 43 }) Player.DeleteCompletedMission(mission);
        Player.AddMission(7);
        Enter(CityController.FirstCity);
        CoreGameTutorial guide = CoreGameTutorial.instance!;
        Game.RunUntil(() => City.IsStreetFree());
        SceneObject tape = SceneObject.Find("ParkGlint")!;
        // Half a unit beside the lesson's own glint, so that a click on it is a near miss which
        // the lesson has to turn away.
        CityGlint other = Put<CityGlint>("Glint", "Other", tape.Position + new Vector3(0.5f, 0, 0));
        (other.type, other.spawnChance, other.coinReward) = (GlintType.Coin, 1, 5);
        // The hero is set down on the first node and the guide is told so by hand, in place of a
        // walk to the park.
        Hero.SetPosition(guide.enterParkPathNodes[0]);
        guide.NotifyReachedNode(guide.enterParkPathNodes[0]);
        Game.RunUntil(() => guide.wantedFind);

        Game.TapWhenThere("Other");
        Game.Step();
        // The same click collects this glint once the lesson is over, so here it is the lesson
        // that refuses it, not a glint out of reach.
        Assert.False(Player.HasCollectedGlintGUID(other.guid));
        while (SaveUtility.GetInt("GAME_PLAYED_GLINT_TUTORIAL") == 0) Game.DoWhatIsShown();
        Game.Run(1);
        // A manual waypoint may be hidden after the lesson; any other hidden icon was not given
        // back.
        Assert.DoesNotContain(City.landmarkIcons, icon => !icon.holder.IsActive && !icon.IsManualWayPoint);
        Game.TapWhenThere("Other");
        Assert.True(Player.HasCollectedGlintGUID(other.guid));
    }

    [Fact]
    public void The_rest_of_the_glints_lesson_brings_back_the_device_that_the_open_party_has_sent_away()
    {
        OpenMapBeforeRestOfGlintsLesson();
        Device.ActivateMissions();
        Game.Tap("Lid");
        Game.Run(1);
        City.pinchZoomer.ZoomIn();
        // The condition acts as well as checks: each time it is asked it does the next thing
        // shown. If the device stayed away, the flag would not reach 1 and the wait would run into
        // its limit of 60.
        Game.RunUntil(() =>
        {
            Game.DoWhatIsShown();
            return SaveUtility.GetInt("GAME_PLAYED_GLINT_TUTORIAL") == 1;
        }, 60);
    }

    [Fact]
    public void The_click_that_ends_a_lessons_words_sends_the_hero_to_nobody_behind_them()
    {
        SaveUtility.SetInt("GAME_PLAYED_GLINT_TUTORIAL", 0);
        Game.Load(CityController.FirstCity);
        string last = Texts.Get("TUTORIAL_COMM_6", Sheets.Tutorials);
        Game.RunUntil(() =>
        {
            // Checked before anything is done, so that the last words are still on show
            // afterwards; doing what is shown would end them.
            if (SceneObject.FindComponents<PopUpBubble>().Exists(bubble => bubble.IsShowing && bubble.bubbleTextMesh.Text == last)) return true;
            Game.DoWhatIsShown();
            return false;
        }, 60);
        // Whoever clicks on the arrow some more would turn what the words are about out of sight.
        Assert.False(Device.rightBtnSprite.GetComponent<Collider>()!.Enabled);
        Game.Run(1);
        Game.Tap("Presslyn");
        Game.Step(2);
        // The click may end the words, which leaves the street free, but it must not count as an
        // order to walk as well.
        Assert.Equal((true, false), (City.IsStreetFree(), Hero.IsMoving));
    }

    [Fact]
    public void Whoever_goes_from_the_map_to_the_title_has_the_rest_of_the_glints_lesson_afterwards()
    {
        OpenMapBeforeRestOfGlintsLesson();
        Game.Tap("PauseButton");
        Game.TapWhenThere("ToTitle");
        Game.Run(3);
        // The guide rests while the title is shown. It has to take up its lesson again after
        // LeaveTitle, or the flag would stay 0 and the loop below would not end.
        Assert.Equal((true, false), (CityView.IsTitleShown, CoreGameTutorial.instance!.isActive));
        Game.LeaveTitle();
        while (SaveUtility.GetInt("GAME_PLAYED_GLINT_TUTORIAL") == 0) Game.DoWhatIsShown();
        Game.Run(1);
        Assert.True(City.IsStreetFree());
    }

    [Fact]
    public void Who_is_cut_off_goes_on_at_the_first_step_that_isnt_done_and_hears_nothing_twice()
    {
        Greedy lesson = Begin();
        lesson.isSeen = true;
        Game.Run(0.5f);
        Enter("City_TownHall");
        // Taken back so that step 0 could not pass again. The lesson can end only if it resumes at
        // step 1, which waits for isUnderstood alone.
        lesson.isSeen = false;
        Enter();
        Game.RunUntil(() => Manager.activeTutorial == lesson);
        Assert.Equal(1, lesson.step);
        lesson.isUnderstood = true;
        Game.Run(0.5f);
        Assert.True(Player.HasTriggered("Greed_Complete"));
        Game.Run(1);
        Assert.Null(Manager.activeTutorial);
    }

    [Fact]
    public void What_comes_of_a_lesson_survives_a_save_from_the_middle_of_a_battle()
    {
        // The two records are made to disagree: the separate flag says complete, the player's data
        // says not. Entering the city with a manager has to carry the flag over into the trigger.
        SaveUtility.SetInt("PreBattlePart1_Complete", 1);
        Player.UnsetTrigger("PreBattlePart1_Complete");
        new SceneObject("Tutorials").AddComponent<TutorialManager>();
        Enter();
        Assert.True(Player.HasTriggered("PreBattlePart1_Complete"));
    }

    [Fact]
    public void A_lesson_that_stands_in_a_scene_saves_at_its_end_and_lets_the_next_one_begin()
    {
        Enter();
        (Standing first, Standing second) = (Stand("one"), Stand("two"));
        Game.Run(0.5f);
        // Both could run, as CanRunTutorial is true for each, but the second waits its turn.
        // Saving is off while a lesson runs.
        Assert.Equal((first, false), (TutorialBase.tutorialRunning, Player.isSavingEnabled));
        first.isOver = true;
        Game.Run(0.5f);
        Assert.Equal((second, true, false), (TutorialBase.tutorialRunning, Player.HasTriggered("one"), Player.HasTriggered("two")));

        // A lesson that is cut off by a change of scene has taught nothing, and the player is saved all the same.
        int saves = 0;
        // Counted only from here, so that the save at the end of the first lesson isn't taken for
        // the one that comes with the change of scene.
        Player.Saved += () => saves++;
        LoadingScreenCover.LoadScene(TestCity);
        Game.RunUntil(() => saves > 0);
        WaitForCity();
        Assert.Equal((null, true, false), (TutorialBase.tutorialRunning, Player.isSavingEnabled, Player.HasTriggered("two")));

        static Standing Stand(string trigger)
        {
            var lesson = new SceneObject(trigger).AddComponent<Standing>();
            lesson.triggerName = trigger;
            return lesson;
        }
    }

    [Theory]
    [InlineData(0, 0, PopUpBubble.BubbleType.Normal)]
    [InlineData(-155, 100, PopUpBubble.BubbleType.Normal)]
    [InlineData(150, 270, PopUpBubble.BubbleType.UpsideDown)]
    public void A_bubble_stays_in_the_view_and_hangs_below_what_is_near_the_top(float x, float y, PopUpBubble.BubbleType type)
    {
        Enter();
        using Loan loan = new("test");
        PopUpBubble bubble = loan.TakeBubble();
        bubble.Init("Somebody has a lot to say about this button.", new Vector3(x, y, 0));
        Game.Run(0.5f);
        Bounds body = bubble.bubbleBackgroundSprite.Bounds;
        Assert.Equal(type, bubble.bubbleType);
        // The second case points at x = -155, beyond this range, so the body has to be shifted
        // sideways from its point to pass.
        Assert.InRange(body.Min.X, -128.1f, 128.1f);
        Assert.InRange(body.Max.X, -128.1f, 128.1f);
        // A normal body lies wholly above its point and an upside-down one wholly below, so
        // neither covers the height it speaks of.
        Assert.True(type == PopUpBubble.BubbleType.Normal ? body.Min.Y > y : body.Max.Y < y);
    }

    /// <summary>
    /// The manager must exist before its list can be changed, and the lesson goes in before the
    /// city is entered. At index 0 it stands ahead of the manager's other lessons.
    /// </summary>
    Greedy Begin()
    {
        new SceneObject("Tutorials").AddComponent<TutorialManager>();
        var lesson = new Greedy();
        Manager.allTutorials.Insert(0, lesson);
        Enter();
        Game.RunUntil(() => Manager.activeTutorial == lesson);
        return lesson;
    }

    /// <summary>
    /// Zooms out as soon as the city is initialized, without waiting for the street to be free
    /// first, so that the map is open before the lesson goes on.
    /// </summary>
    void OpenMapBeforeRestOfGlintsLesson()
    {
        SaveUtility.SetInt("GAME_PLAYED_GLINT_TUTORIAL", 0);
        Game.Load(CityController.FirstCity);
        Game.RunUntil(() => CityController.instance is { initialized: true });
        City.pinchZoomer.ZoomOut();
        Game.RunUntil(() => City.IsStreetFree());
        Game.Run(1);
    }

    static (bool, bool, bool, bool, bool, bool) Everything(bool free) => (free, free, free, free, free, free);

    /// <summary>
    /// True means free in each place, hence the negated pauseTime. An interior counts as free to
    /// zoom whatever allowPinchZoom says.
    /// </summary>
    static (bool, bool, bool, bool, bool, bool) Look() => (
        Hero.AllowInput, PauseManager.instance!.isEnabled, City.pinchZoomer.allowPinchZoom || City.isInterior, !Device.pauseTime,
        GameUI.instance!.pauseButton.IsActive, Device.Object.IsActive);

    /// <summary>
    /// Has two steps, one for each trigger given to the base. A test ends them through isSeen and
    /// isUnderstood, breaks the lesson through isThere, and reads back step and beats.
    /// </summary>
    sealed class Greedy : Figwick.Tutorial.Tutorial
    {
        public PopUpBubble bubble;
        public bool isThere = true, isSeen, isUnderstood;
        public int step = -1, beats;

        public Greedy() : base("Greed Seen", "Greed Understood") => (tutorialName, targetScenes) = ("Greed", [TestCity]);

        public override bool isGameStateValid => Loan.IsCityFree;
        public override bool canGoOn => isThere;

        public override IEnumerator<Wait> PlayTutorial(int stepIndex)
        {
            step = stepIndex;
            // Step 1 straight after step 0 finds the bubble still there and takes nothing twice. A
            // lesson resumed at step 1 without a bubble has to take everything itself.
            if (stepIndex == 0 || bubble is null || !bubble)
            {
                loan.LockCity();
                loan.StopTime();
                bubble = loan.ShowBubble("TUTORIAL_SHORTCUTTOWER", GameUI.instance!.vorlanTowerButton);
                loan.Run(Manager, Beat());
            }
            yield return Wait.Until(() => stepIndex == 0 ? isSeen : isUnderstood);
        }

        IEnumerator<Wait> Beat()
        {
            while (true)
            {
                beats++;
                // Real seconds, because StopTime has set the scale to 0 and a wait in game time
                // would not end.
                yield return Wait.RealSeconds(0.7f);
            }
        }
    }

    /// <summary>
    /// Is ready at once and lasts until a test sets isOver. The trigger, the saving and the turn of
    /// the next lesson are left to TutorialBase.
    /// </summary>
    sealed class Standing : TutorialBase
    {
        public bool isOver;

        protected override bool CanRunTutorial() => true;

        protected override IEnumerator<Wait> RunTutorial()
        {
            yield return Wait.Until(() => isOver);
        }
    }
}
