namespace Figwick.Versus;

// The level that is shown rises to the real one, with a small feast for each. Cut off, it goes on when the hub is next entered.
public sealed partial class MorvaskRewardMenu
{
    const float SuspenseTime = 1.4f, FeastTime = 2.5f;

    public LevelUpFeast levelUp;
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
        rankUpBar.KillRewardSpriteBounce();
        rankUpBar.EmptyFill();
        rankUpBar.BumpLevelPlate();
        WXAudioManager.PlaySound(rankUpSFX);
        yield return StartRoutine(levelUp.Play(_profile.PreviousLevel));

        List<EggPrize> eggs = [.. prizes.OfType<EggPrize>().OrderBy(static egg => egg.Color)];
        if (eggs.Count > 0) RiddleEggReveal.Show(eggs);
        yield return Wait.Until(() => !MissionRewards.areShown);
        List<Prize> others = prizes.FindAll(static prize => prize is not EggPrize);
        if (others.Count > 0) CityRewardReveal.Show(others);
        yield return Wait.Until(() => !MissionRewards.areShown);

        if (Player.instance.currency > coinsBefore) currencyGUI.BumpAmount(Player.instance.currency - coinsBefore);
        yield return rankUpBar.UpdateFill(useTween: true, playFillSFX: false)!;
    }

    /// <summary>The purse tells of its coins once the player has seen them.</summary>
    List<Prize> GrantNextLevel()
    {
        Log.Info("You've leveled up, giving reward for that level...");
        MorvaskLevelTable levels = GameManager.instance.morvaskLevelTable;
        int level = _profile.PreviousLevel + 1;
        currencyGUI.autoUpdate = false;
        List<Prize> prizes = Prize.Grant((levels.GetLevelData(level)?.rewards ?? []).Select(FillEgg));
        currencyGUI.autoUpdate = true;

        // The bar is full again if more levels follow.
        _profile.PreviousXP = level < _profile.level ? levels.GetLevelData(level)?.xpToLevelUp ?? 0 : _profile.currentXP;
        _profile.PreviousLevel = level;
        AchievementsDatabase.UnlockAchievementId("PV2_JUSTGETTINGSTARTED", 0, FeastTime);
        if (level >= 15) AchievementsDatabase.UnlockAchievementId("PV2_CHALLENGEROFTHEPELMORIA", 0, FeastTime);
        if (level >= 50) AchievementsDatabase.UnlockAchievementId("PV2_MOVEOVERTALVIK", 0, FeastTime);
        Player.instance.Save();
        return prizes;
    }

    static PlayerReward FillEgg(PlayerReward reward) =>
        reward.type == PlayerRewardType.RiddleEgg ? GameManager.instance.iapConfig.GenerateRiddleEggReward(reward.riddleEggType) : reward;
}
