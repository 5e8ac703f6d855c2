using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;

namespace Figwick.Game.Tests;

/// <summary>For tests of a player who knows nothing, and does only what is shown.</summary>
static class Lessons
{
    static readonly Vector2 _nowhere = new(-150, 200);
    /// <summary>Nothing of the interface lies there.</summary>
    static readonly Vector2 _leastSeen = new(-120, -130), _mostSeen = new(120, 200);

    /// <summary>So far from the tip of its tail lies what a pop-up is about, if that can be pressed.</summary>
    const float WithinReach = 40;
    /// <summary>An arrow may have to be pressed more than once before anything new is said.</summary>
    const int TriesEach = 3;

    static TutorialHand? Hand => SceneObject.FindComponents<TutorialHand>(inactiveToo: false).Find(static hand => hand.Shown is not null);
    static PopUpBubble? Bubble => SceneObject.FindComponents<PopUpBubble>(inactiveToo: false).Find(static bubble => bubble.IsShowing);

    /// <summary>Those of the lessons that come after the first hour.</summary>
    static TutorialHands? Hands => SceneObject.FindComponents<TutorialHands>(inactiveToo: false).Find(static hands =>
        hands.arrow.ActiveInHierarchy || hands.tapHand.Object.ActiveInHierarchy || hands.swipeHand.Object.ActiveInHierarchy);

    static TutorialPopup? Popup => SceneObject.FindComponents<TutorialPopup>(inactiveToo: false).FirstOrDefault();

    /// <summary>Tells one thing that the player is asked to do from another; none while nothing is.</summary>
    public static string? Prompt
    {
        get
        {
            bool isSentToSomebody = Star is not null && !CityView.IsCovered;
            bool isAsked = Sign is not null || isSentToSomebody || CityController.instance?.IsStreetFree() == true;
            return !isAsked || LoadingScreenCover.isActive ? null
                : $"{CoreGameTutorial.instance?.currentStep} {Hand?.Shown!.Name} {Hands?.Object.Position:0} {Bubble?.bubbleTextMesh.Text} "
                    + Popup?.messageText.Text;
        }
    }

    /// <summary>Stands over somebody to whom the player is sent.</summary>
    static CityEntityEvent? Star =>
        SceneObject.FindComponents<CityEntityEvent>().Find(static star => star.visualObjects is [{ Name: "Mark", ActiveInHierarchy: true }]);

    /// <summary>A hand, an arrow, a bubble or a pop-up.</summary>
    static Component? Sign => Hand ?? Hands ?? Bubble ?? (Component?)Popup;

    extension(GameDriver game)
    {
        /// <summary>The next thing that the screen asks for: a click on a talk, what a hand or a bubble shows, the way to a star.</summary>
        public void DoWhatIsShown()
        {
            if (!LoadingScreenCover.isActive) game.Answer();
            game.Step();
        }

        void Answer()
        {
            if (MissionRewards.areShown) game.SeeRewardsThrough();
            // Somebody was clicked on the way, and offers to chat or to fight.
            else if (CityView.IsTalkShown && game.CanTap("LeftButton")) game.TapWhenThere("Leave");
            else if (CityView.IsTalkShown) game.Hold(0);
            else _ = game.FightUnfairly() || game.FollowLesson() || game.Shop() || game.ReadMail() || game.GoToStar() || game.FollowSign();
        }

        /// <summary>Does as a hand or a bubble says; false when there is none.</summary>
        /// <param name="triesInVain">After which what else is near may be meant.</param>
        public bool FollowLesson(int triesInVain = 0)
        {
            if (game.ShownPlace is not { } place) return false;
            if (Hand is { } hand) game.Imitate(hand, place);
            else if (Hands is { tapHand: { IsActiveAndEnabled: true } finger } hands && !finger.IsName("Tap Loop")) game.Imitate(hands);
            else if (triesInVain < TriesEach) game.Tap(game.ButtonAt(place));
            else game.Tap(game.ButtonsAround(place).ElementAtOrDefault(triesInVain / TriesEach - 1));
            game.Run(0.3f);
            return true;
        }

        /// <summary>Clicks whatever else answers, and buys what comes of it.</summary>
        public void DoAllButWhatIsShown()
        {
            foreach ((SceneObject target, _) in game.FindAll())
            {
                // The clicks before may have moved or covered it.
                if (game.FindAll().Find(one => one.Target == target) is not { Target: not null, Point: var point } || game.IsShown(point)) continue;
                game.Tap(point);
                game.Run(1);
                while (Array.Find(["IntoCart", "Checkout"], game.CanTap) is { } button)
                {
                    game.Tap(button);
                    game.Run(1);
                }
            }
            // Whoever has opened something closes it again.
            bool isChoosingFigure = BattleController.instance is { playerPortraits.IsSelectMode: true };
            if (isChoosingFigure || ShopController.instance is { viewingFigure: true }) game.Hold(0);
        }

        public bool IsShown(Vector2 point) => game.ShownPlace is { } shown && Vector2.Distance(point, shown) <= WithinReach;

        /// <summary>What the player is shown.</summary>
        public Vector2? ShownPlace => Sign is not { } sign ? null
            // In the street it may be out of sight.
            : sign.Object.Layer == Layer.Default ? game.PointOf(sign.Object.Position) : game.PlaceOf(sign.Object);

        /// <summary>The nearest thing to press, or the place itself: then a click anywhere will do.</summary>
        Vector2 ButtonAt(Vector2 place) =>
            game.ButtonsAround(place).TakeWhile(point => Vector2.Distance(point, place) < WithinReach).FirstOrDefault(place);

        /// <summary>The nearest first.</summary>
        IEnumerable<Vector2> ButtonsAround(Vector2 place) =>
            game.FindAll().Select(static one => one.Point).OrderBy(point => Vector2.Distance(point, place));

        void Imitate(TutorialHand hand, Vector2 place)
        {
            if (hand.Object.Layer == Layer.Default && Vector2.Clamp(place, _leastSeen, _mostSeen) != place) game.GoTowards(place);
            else if (hand.Shown != hand.swipeHandAnimator.Object)
            {
                game.Tap(place);
                game.WaitForHero();
            }
            else if (hand.swipeHandAnimator.IsName("Flick"))
            {
                var way = new Vector2(100 * hand.Object.LocalScale.X, 65);
                game.Flick(place - way, way);
            }
            else game.Flick(place, new(-110, 0));
        }

        /// <summary>Presses where the finger does, and lets go where it does. Where it stays, so does the player, for long.</summary>
        void Imitate(TutorialHands finger)
        {
            // What has been read still lies open.
            game.Tap(_nowhere);
            Vector2 from = WatchUntil("Drag Intro"), to = WatchUntil("Drag Release");
            game.Press(from);
            game.MoveTo(to, from == to ? 1 : 0.3f);
            game.Release();

            Vector2 WatchUntil(string state)
            {
                game.RunUntil(() => !finger || finger.tapHand.IsName(state));
                return finger ? game.PlaceOf(finger.Object) ?? default : default;
            }
        }

        /// <summary>Buys something in the shop, at its racks or at its till. False when there is none.</summary>
        bool Shop()
        {
            if (ShopController.instance is not { } shop) return false;
            // Who has bought something leaves, and so does whoever came by chance.
            bool isDone = CoreGameTutorial.instance?.currentStep is null or CoreGameTutorial.Step.None or >= CoreGameTutorial.Step.ShopTutorial2Finished;
            string[] buttons = ["Onward", "ReceiptHome", "Checkout", "IntoCart", .. isDone ? ["Home"] : Array.Empty<string>()];
            if (Array.Find(buttons, game.CanTap) is { } button) game.Tap(button);
            else if (ShopUI.instance!.coversShop) game.Tap(new Vector2(0, 200));
            else if (CoreGameTutorial.instance is { currentStep: CoreGameTutorial.Step.ShopTutorialPart5 } lesson) game.Dig(lesson);
            else if (!shop.viewingFigure) game.Tap(game.PointOnBox(shop.allToyBoxes.Find(box => box.CanSelectBox())!));
            game.Run(0.5f);
            return true;
        }

        /// <summary>Flings the foremost box away behind which the wanted figure is said to be.</summary>
        void Dig(CoreGameTutorial lesson)
        {
            string foremost = lesson.hasTossedTop ? lesson.shopCharacterNameAboveTarget : lesson.shopCharacterNameAboveTop;
            if (ShopController.instance!.allToyBoxes.Find(box => box && box.charDef?.characterName == foremost) is { } box)
                game.Flick(game.PointOnBox(box), new(30, 80));
        }

        bool GoToStar()
        {
            if (Star?.Object.Parent is not { } person || game.PlaceOf(person) is null) return false;
            Vector2 place = game.PointOf(person.Position + new Vector3(0, 0.2f, 0));
            if (Vector2.Clamp(place, _leastSeen, _mostSeen) != place) game.GoTowards(place);
            else game.Tap(place);
            game.Run(1);
            return true;
        }

        /// <summary>The chosen pin, or else the only one there is.</summary>
        bool FollowSign()
        {
            List<LandmarkIcon> pins = CityController.instance?.landmarkIcons ?? [];
            pins = pins.FindAll(static pin => pin is { isHidden: false, Object.ActiveInHierarchy: true });
            LandmarkIcon? pin = pins.Find(static pin => pin.isSelectedLandmarkWayPoint) ?? (pins.Count == 1 ? pins[0] : null);
            if (!pin) return false;
            game.GoTowards(game.PointOf(pin.landmark!.Position));
            return true;
        }

        /// <summary>Reads what has come, and closes it again.</summary>
        bool ReadMail()
        {
            if (Communicator.instance is not { isShown: true } device) return false;
            string button = device.PopUpActive ? "Close" : "Antenna";
            if (!device.PopUpActive && Player.instance.totalUnreadMail == 0 || !game.CanTap(button)) return false;
            game.Tap(button);
            game.Run(1);
            return true;
        }

        void GoTowards(Vector2 place)
        {
            Vector2 edge = Vector2.Clamp(place, _leastSeen, _mostSeen);
            Vector3 start = CityController.instance!.cityCharacter.Object.Position;
            // The sign itself may hang there, or a button. When none of it leads on, he is all but there, and clicks what he came for.
            Vector2 free = game.ButtonAt(edge) == edge ? edge : 0.7f * edge;
            foreach (Vector2 point in (Vector2[])[free, 0.4f * edge, game.ButtonAt(edge)])
            {
                game.Tap(point);
                game.WaitForHero();
                if (CityController.instance?.cityCharacter.Object.Position != start) return;
            }
        }

        void WaitForHero() => game.RunUntil(() => CityController.instance is not { cityCharacter.IsMoving: true }, 30);
    }

    extension(Figwick.Tutorial.Tutorial lesson)
    {
        /// <summary>Makes the lesson come again.</summary>
        public void Forget()
        {
            SaveUtility.SetInt($"{lesson.tutorialName}_Complete", 0);
            Player.instance.UnsetTrigger($"{lesson.tutorialName}_Complete");
        }
    }

    extension(TutorialHand hand)
    {
        /// <summary>The one of its pictures that is seen.</summary>
        SceneObject? Shown => hand.IsActiveAndEnabled ? hand.Object.Children.FirstOrDefault(static part => part.IsActive) : null;
    }
}
