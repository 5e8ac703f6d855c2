using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// How things are done: by taps, where a player taps.
sealed partial class StoryPlayer
{
    const float LongestWalk = 90, WithinReach = 0.5f, OutOfSight = 2;
    const int MostWalks = 3, FramesToLook = 3, CalmLooks = 6, MostFramesToShow = 60, MostFramesToSettle = 3500;

    /// <summary>Goes through whatever is on the screen, until the street has been calm for a moment.</summary>
    void Settle()
    {
        // A battle has a limit of its own.
        for (int frame = 0, calm = 0; calm < CalmLooks; frame = BattleController.instance ? 0 : frame + 1)
        {
            if (frame >= MostFramesToSettle) Assert.Fail($"The game never comes to rest in {Scenes.ActiveName}. {DescribeScreen()}");
            _game.Step(FramesToLook);
            calm = DealWithScreen() ? 0 : calm + 1;
        }
    }

    string DescribeScreen()
    {
        IEnumerable<string> buttons = _game.FindAll().Select(one => $"{one.Target.Name} {one.Point:0}");
        return $"Lesson: {TutorialManager.instance?.activeTutorial?.Name} {Lessons.Prompt} at {_game.ShownPlace}. "
            + $"There is to press: {string.Join(", ", buttons)}";
    }

    /// <summary>Whether there was anything but the street.</summary>
    bool DealWithScreen()
    {
        if (LoadingScreenCover.isLoading || _game.PutLetterAway()) return true;
        if (MissionRewards.areShown) _game.SeeRewardsThrough();
        else if (VorlanTowerController.instance is { abilityCustomization.IsActiveAndEnabled: true }) TurnOrderRound();
        else if (FollowLesson()) return true;
        else if (ShopController.instance) LeaveShop();
        else if (VorlanTowerController.instance) TapIfThere(SceneObject.Find("TowerExit"));
        else if (_game.ClimbLadder() || Fight()) return true;
        else if (_halls.Contains(Scenes.ActiveName)) LeaveHall();
        else if (CityController.instance is not { initialized: true } || DayNightCard.isShown) return true;
        else if (SceneObject.FindComponents<PopupDialog>(inactiveToo: false).Find(popup => popup.IsActiveAndEnabled) is { } popup)
            TapIfThere(AnswerTo(popup).Object);
        else if (DailyMissionProgressMenu.instance is { isOpen: true } track) TapIfThere(track.exitButton.Object);
        else if (CityView.IsTitleShown) TapIfThere(SceneObject.Find("Go"));
        else if (SceneObject.FindComponents<CityChoiceScreen>(inactiveToo: false) is [{ IsActiveAndEnabled: true } fork])
            TapIfThere((FirstAbroad == CityName.Duskeron ? fork.duskeronButton : fork.solandriaButton).Object);
        else if (DialogueTree.instance is { } talk) Listen(talk);
        else if (Communicator.instance!.PopUpActive) Communicator.instance.HidePopUps();
        // Whoever clicks where a lesson points may have asked for a hint, which opens the map.
        else if (City.pinchZoomer.isZoomedOut) City.pinchZoomer.ZoomIn();
        else return CityFilm.isAny || DailyMissionGUI.isOpen || City.isTalking || !City.CanPlayerInteract() || City.cityCharacter.IsMoving;
        return true;
    }

    void Listen(DialogueTree talk)
    {
        if (talk.isConverstationPlaying) _game.Hold(0);
        else TapIfThere(talk.exitButton.Object);
    }

    public bool TapIfThere(SceneObject? thing)
    {
        (SceneObject? found, Vector2 point) =
            _game.FindAll().Find(one => IsPartOf(Meant(one.Target), thing) && one.Target.GetComponent<InterfaceItem>());
        if (!found) return false;
        _game.Tap(point);
        return true;

        // The icon over a place takes clicks for it.
        static SceneObject Meant(SceneObject target) =>
            target.GetComponent<LandmarkIcon>() is { } icon ? icon.markedItem?.Object ?? target : target;
        static bool IsPartOf(SceneObject? part, SceneObject? whole) => part is not null && (part == whole || IsPartOf(part.Parent, whole));
    }

    public void Tap(SceneObject thing)
    {
        for (int frame = 0; !TapIfThere(thing); frame++)
        {
            // Looking for it by name fails with the reason.
            if (frame > MostFramesToShow)
                Assert.Fail($"{thing.Path} takes no tap at {_game.Find(thing.GetComponentsBelow<Collider>(inactiveToo: true)[0].Object.Path)}");
            _game.Step();
        }
    }

    void WalkTo(PathNode node)
    {
        if (TryToWalk(node)) return;
        if (SceneObject.Find("WhaleFerry") is { } ferry
            && (TryToWalk(City.jailOutsideStartPosition!) || TryToWalk(City.cityBeachDockPosition!)))
        {
            Settle();
            Tap(ferry);
            Settle();
        }
        Assert.True(TryToWalk(node), $"No way leads to {node.Object.Path}");
    }

    bool TryToWalk(PathNode node)
    {
        CityCharacter hero = City.cityCharacter;
        // News or mail may stop him on the way.
        for (int walks = 0; walks < MostWalks && (walks == 0 || Distance(node) > WithinReach); walks++)
        {
            if (walks > 0) Settle();
            if (!hero.MoveToInteractiveNode(node, () => hero.StopMove())) return false;
            _game.RunUntil(() => !hero.IsMoving, LongestWalk);
        }
        return true;
    }

    static PathNode NodeAt(Component thing) => City.GetNearestPathNodeToPosition(thing.Object.Position, ignoreDisabledNodes: true)!;

    public void GoAndTap(Component thing)
    {
        WalkTo(NodeAt(thing));
        // The street that is nearest to a hall may lie behind it.
        bool hasDoor = thing is CityEvent or CityEntityBuilding;
        Settle();
        for (int walks = 0; walks < MostWalks && !hasDoor && Distance(thing) > WithinReach; walks++)
        {
            City.cityCharacter.MoveToTappedPoint(thing.Object.Position);
            Settle();
        }
        if (HasGoneHome(thing)) return;
        // It was open when the player set out.
        if (thing is CityEntityBuilding { cityBuilding.isOpen: false })
        {
            WaitHalfADay();
            Settle();
        }
        if (thing is CityEntityNPC person && BystanderFor(person) is { } seen) _game.Tap(_game.MiddleOf(seen.Object)!.Value);
        else Tap(thing.Object);
    }

    /// <summary>Who is seen in the place of somebody who only speaks for them.</summary>
    static CityNPC? BystanderFor(CityEntityNPC person) => person.cityNPC?.Object.GetComponentBelow<Renderer>() ? null
        : City.activeNpcs.Find(one => one.npcDef == person.npcDefinition);

    /// <summary>
    /// Some are elsewhere by day and by night, which may have changed on the way to them; and the first glint has a lesson of its own.
    /// </summary>
    static bool HasGoneHome(Component thing) => thing is CityEntityNPC { isHidden: true } or CityGlint { isShown: false }
        || thing is CityEntityNPC && Distance(thing) > OutOfSight;

    public void Choose(CityEntityNPC person, ConvoButtonType wanted)
    {
        bool hasMenu = person.activeState is not CityEntityStateNPC { mainConversation.triggersImmediately: true };
        GoAndTap(person);
        if (HasGoneHome(person)) return;
        _game.RunUntil(() => DialogueTree.instance, LongestWalk);
        if (hasMenu) _game.Choose(wanted);
    }

    void Collect(Mission mission)
    {
        Communicator device = Communicator.instance!;
        device.ShowMissionsPopup(mission.missionLocationCity, mission.uid);
        _game.Run(1.5f);
        Tap(device.SideMissions.Append(device.storyMission).First(row => row.uid == mission.uid).collectButton);
    }

    void ReadMail()
    {
        Communicator device = Communicator.instance!;
        device.OnClickMail();
        _game.Run(0.5f);
        device.OnClickCloseMail();
    }

    void AcceptDailyMission()
    {
        GoAndTap(SceneObject.FindComponent<DailyMissionBoard>()!);
        _game.TapWhenThere("Accept");
    }
}
