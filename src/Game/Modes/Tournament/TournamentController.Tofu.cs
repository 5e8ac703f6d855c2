namespace Figwick.Modes;

// A rung without a battle: the player stops a roulette, and the party gets what it shows.
public sealed partial class TournamentController
{
    const string RouletteId = "roulette";
    const float BoxFlightTime = 1 / 3f, BoxHeight = -17;
    const float CountTime = 0.1f, RestTime = 0.5f;
    /// <summary>How far each arrow of the squad bar bobs ahead of the one before it.</summary>
    const float ArrowStagger = 0.075f;

    Character? tofuTarget;

    /// <summary>Dims the ladder behind an open box.</summary>
    public Animator tofuBacking;

    IEnumerator<Wait> ActivateTofu()
    {
        TournamentTofuBox box = CurrentPortrait.tofuBox;
        yield return StartRoutine(OpenBox(box));
        yield return StartRoutine(SpinUntilTap(box));
        if (TournamentTracker.currentRound.DrawTofu(mayRevive: !Player.allPartyAlive) is var (type, amount))
        {
            WXAudioManager.PlaySound(Sounds + "tofutextappear", delay: 1);
            yield return box.Show(type, amount);
            yield return StartRoutine(type switch
            {
                TournamentTofuType.SingleHeal => ApplySingleHealTofu(amount),
                TournamentTofuType.TeamHeal => ApplyTeamHealTofu(amount),
                TournamentTofuType.Revive => ApplyReviveTofu(),
                _ => ApplySpicyTofu(amount),
            });
        }
        yield return StartRoutine(PutBoxBack(box));
        TournamentTracker.CompleteCurrentRound();
        StartRoutine(MoveToNextRound());
    }

    /// <summary>The box leaves its rung for the middle of the screen.</summary>
    IEnumerator<Wait> OpenBox(TournamentTofuBox box)
    {
        SceneObject middle = GUICamera.instance!.anchorMiddleCenter;
        box.Object.LocalPosition -= new Vector3(0, 0, 100);
        tofuBacking.Object.SetActive(true);
        Wait opening = Wait.ForState(box.animator, "Activate");
        yield return Wait.Seconds(BoxFlightTime);

        box.Object.SetParent(middle);
        box.Object.MoveLocalYTo(BoxHeight, BoxFlightTime).Ease(Ease.InOutSine);
        WXAudioManager.PlaySound(Sounds + "tofuintro");
        yield return opening;
    }

    static IEnumerator<Wait> SpinUntilTap(TournamentTofuBox box)
    {
        box.roulette.StartRoulette();
        WXAudioManager.instance?.PlayClipFromResources(
            "Audio/SFX/sfx_battle_tofu_rouletteloop", WXAudioManager.SFX_GROUP, RouletteId, loop: true);
        yield return Wait.ForTap();
        box.roulette.StopRoulette();
        WXAudioManager.instance?.StopById(RouletteId);
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_roulettestop");
    }

    IEnumerator<Wait> PutBoxBack(TournamentTofuBox box)
    {
        box.Object.SetParent(CurrentPortrait.Object);
        box.Object.MoveLocalYTo(0, BoxFlightTime).Ease(Ease.InOutSine);
        tofuBacking.Play("Outro");
        WXAudioManager.PlaySound(Sounds + "tofupartend");
        yield return Wait.ForState(box.animator, "Outro");
        tofuBacking.Object.SetActive(false);
        box.Object.LocalPosition = Vector3.Zero;
    }

    IEnumerator<Wait> ApplySingleHealTofu(int amount)
    {
        yield return StartRoutine(ChooseFigure(isOffered: static _ => true, qualifies: static figure => !figure.isDead));
        yield return StartRoutine(CountUpHealth([tofuTarget!], amount));
    }

    IEnumerator<Wait> ApplyTeamHealTofu(int amount)
    {
        mySquad.ShowNow();
        yield return Wait.Seconds(1);
        yield return StartRoutine(CountUpHealth(Player.activeParty.FindAll(figure => !figure.isDead), amount));
    }

    IEnumerator<Wait> ApplyReviveTofu()
    {
        yield return StartRoutine(ChooseFigure(isOffered: static figure => figure.isDead, qualifies: static figure => figure.isDead));
        tofuTarget!.hitPoints = tofuTarget.maxHitPoints;
        yield return Wait.Seconds(RestTime);
        mySquad.HideNow();
    }

    IEnumerator<Wait> ApplySpicyTofu(int amount)
    {
        nextBattleDefinition.startingAttackBonus = amount;
        // A press in this very frame counts, too.
        if (!Pointer.Pressed) yield return Wait.ForTap();
    }

    /// <summary>Points at those on offer, and ends when one that qualifies is the <see cref="tofuTarget"/>.</summary>
    IEnumerator<Wait> ChooseFigure(Func<Character, bool> isOffered, Func<Character, bool> qualifies)
    {
        tofuTarget = null;
        mySquad.ShowNow();
        List<MySquadSlot> offered = mySquad.slots.FindAll(slot => slot.character is { } figure && isOffered(figure));
        for (int i = 0; i < offered.Count; i++)
        {
            offered[i].arrowGrp.SetActive(true);
            offered[i].arrowAnimator.Play("Idle", i * ArrowStagger);
        }
        mySquad.CharacterSelected += Choose;
        yield return Wait.Until(() => tofuTarget is not null);
        mySquad.CharacterSelected -= Choose;
        offered.ForEach(slot => slot.arrowGrp.SetActive(false));

        void Choose(Character figure)
        {
            if (qualifies(figure)) tofuTarget = figure;
        }
    }

    IEnumerator<Wait> CountUpHealth(List<Character> figures, int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            foreach (Character figure in figures) figure.hitPoints++;
            WXAudioManager.instance?.PlayClipFromResources(
                Sounds + "healthcountup_loop", WXAudioManager.SFX_GROUP, ignoreLastPlayTime: true);
            yield return Wait.Seconds(CountTime);
        }
        yield return Wait.Seconds(RestTime);
        mySquad.HideNow();
    }
}
