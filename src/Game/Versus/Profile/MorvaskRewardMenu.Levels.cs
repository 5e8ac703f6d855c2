namespace Figwick.Versus;

// The level that is shown rises to the real one, one by one. Cut off, it goes on when the hub is next entered.
public sealed partial class MorvaskRewardMenu
{
    const float SuspenseTime = 1.4f;

    public AudioClip rankUpSFX;

    Routine? _celebration;

    IEnumerator<Wait> CelebrateLevels()
    {
        Log.Info("Level Up Check...");
        if (_profile.PreviousLevel < _profile.level) yield return Wait.Seconds(SuspenseTime);
        while (_profile.PreviousLevel < _profile.level) yield return StartRoutine(CelebrateLevel());
        _profile.PreviousXP = _profile.currentXP;
        Log.Info("Level Up Check Finished");
    }

    IEnumerator<Wait> CelebrateLevel()
    {
        int coinsBefore = Player.instance.currency;
        List<Prize> prizes = GrantNextLevel();
        List<EggPrize> eggs = [.. prizes.OfType<EggPrize>().OrderBy(static egg => egg.Color)];
        if (eggs.Count > 0) RiddleEggReveal.Show(eggs);
        yield return Wait.Until(() => !MissionRewards.areShown);
        List<Prize> others = prizes.FindAll(static prize => prize is not EggPrize);
        if (others.Count > 0) CityRewardReveal.Show(others);
        yield return Wait.Until(() => !MissionRewards.areShown);

        if (Player.instance.currency > coinsBefore)
        {
            currencyGUI.InstantUpdate();
            currencyGUI.PlayBump();
        }
        rankUpBar.KillRewardSpriteBounce();
        rankUpBar.EmptyFill();
        rankUpBar.BumpLevelPlate();
        WXAudioManager.PlaySound(rankUpSFX);
        yield return rankUpBar.UpdateFill(useTween: true, playFillSFX: false)!;
    }

    List<Prize> GrantNextLevel()
    {
        Log.Info("You've leveled up, giving reward for that level...");
        int level = _profile.PreviousLevel + 1;
        // Whoever hears of a new figure may save, and the file would hold the pay for a level that is still to come.
        Player.instance.HoldSaving(this);
        // The purse tells of its coins once the player has seen them.
        currencyGUI.autoUpdate = false;
        List<Prize> prizes;
        try
        {
            MorvaskLevelData? row = GameManager.instance.morvaskLevelTable.GetLevelData(level);
            prizes = Prize.Grant((row?.rewards ?? []).Select(FillEgg));
            // The bar is full again if more levels follow.
            _profile.PreviousXP = level < _profile.level ? row?.xpToLevelUp ?? 0 : _profile.currentXP;
            _profile.PreviousLevel = level;
        }
        finally
        {
            currencyGUI.autoUpdate = true;
            Player.instance.ReleaseSaving(this);
        }
        AchievementsDatabase.UnlockAchievementId("PV2_JUSTGETTINGSTARTED", 0, 0);
        if (level >= 15) AchievementsDatabase.UnlockAchievementId("PV2_CHALLENGEROFTHEPELMORIA", 0, 0);
        if (level >= 50) AchievementsDatabase.UnlockAchievementId("PV2_MOVEOVERTALVIK", 0, 0);
        Player.instance.Save();
        return prizes;
    }

    static PlayerReward FillEgg(PlayerReward reward) =>
        reward.type == PlayerRewardType.RiddleEgg ? GameManager.instance.iapConfig.GenerateRiddleEggReward(reward.riddleEggType) : reward;
}
