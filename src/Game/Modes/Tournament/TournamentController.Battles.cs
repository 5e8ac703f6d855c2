namespace Figwick.Modes;

// The opponent is revealed, the player goes off to fight, and comes back.
public sealed partial class TournamentController
{
    const string BattleTheme = "Audio/Music/music_battle-tournament";

    /// <summary>Hides the ladder on the way to the battle.</summary>
    public SpriteRenderer blackness;

    /// <summary>A spicy tofu writes its bonus into it.</summary>
    public BattleDefinition nextBattleDefinition { get; } = new(BattleType.Tournament);

    public void HandleOnNextClick()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        TournamentRound round = TournamentTracker.currentRound;
        DescribeBattle(nextBattleDefinition, round);
        DrawRule(round);
        PreBattleController.battleDefinition = nextBattleDefinition;
        StartRoutine(FadeToBattle());
    }

    IEnumerator<Wait> ActivateBattle()
    {
        yield return CurrentPortrait.Reveal();
        if (TournamentTracker.currentRound.preBattleConversation is { } conversation)
        {
            yield return Wait.Seconds(0.5f);
            yield return StartRoutine(Talk(conversation));
        }
        WXAudioManager.PlaySound(Sounds + "versuslabel");
        yield return playerPortrait.Challenge();
        PopUp(exitButton.Object);
        yield return PopUp(nextButton.Object);
        AllowChoice(true);
    }

    void AllowChoice(bool isAllowed) => scrollableArea.Enabled = nextButton.Enabled = exitButton.Enabled = isAllowed;

    void DescribeBattle(BattleDefinition battle, TournamentRound round)
    {
        battle.cityName = definition.cityName;
        battle.districtLocation = definition.district;
        battle.coinReward = round.coinReward;
        battle.xpReward = round.xpReward;
        battle.battleThemePath = round.battleThemePath == "" ? BattleTheme : round.battleThemePath;
        battle.playerAIType = round.playerAIType;
        battle.enemyTeam = round.MakeTeam();
        battle.enemyAccessoryUID = round.accessoryUID;
        if (round.opponent is not { } opponent) return;
        battle.enemyName = opponent.displayName;
        battle.enemyDefeatedMsg = opponent.name;
        battle.enemyCharacterName = opponent.characterType;
        battle.enemyGUID = opponent.guid;
    }

    static void DrawRule(TournamentRound round)
    {
        if (round.possibleRules.GetRandomItem() is { } rule) ChallengeModeManager.PrepareForcedChallenge(rule);
        else ChallengeModeManager.ClearChallenge();
    }

    IEnumerator<Wait> FadeToBattle()
    {
        blackness.Object.SetActive(true);
        yield return blackness.FadeTo(1, 0.3f).Ease(Ease.InCubic);
        LoadingScreenCover.LoadScene("PreBattle", showLoadingScreen: false);
    }

    IEnumerator<Wait> ReturnFromBattle()
    {
        header.Object.SetActive(true);
        JumpToEnd(header.animator, "Intro");
        backgroundMusic.Play();
        scrollableArea.Value = ScrollToCurrentRound;
        yield return Wait.Seconds(1);

        WXAudioManager.PlaySound(Sounds + "opponentportraitdefeated");
        StartRoutine(BattleController.battleResult is { isVictory: true } ? WinRound() : LoseTournament());
    }

    IEnumerator<Wait> WinRound()
    {
        yield return CurrentPortrait.Lose();
        TournamentTracker.CompleteCurrentRound();
        StartRoutine(TournamentTracker.isTournamentComplete ? PlayTournamentVictory() : MoveToNextRound());
    }

    IEnumerator<Wait> LoseTournament()
    {
        // The advice hangs one rung lower, where a low window would cut it off.
        ScrollTo(ScrollToCurrentRound + 1f / definition.numRounds, FollowTime);
        yield return playerPortrait.Lose();
        yield return Wait.Seconds(1);
        LeaveForCity();
    }
}
