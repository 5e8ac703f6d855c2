namespace Figwick.Economy;

/// <summary>A question mark out of an egg, with one of its rewards below it.</summary>
public sealed class RiddleEggRevealQMark : Component
{
    public Animator animator;
    public InterfaceItem uiItem;
    public SceneObject rewardContainer;

    RiddleEggRevealReward? _rewardObject;

    /// <summary>None when it opens empty.</summary>
    public Prize? reward { get; private set; }
    public bool isRevealed { get; private set; }

    /// <summary>Shows the mark, still shut.</summary>
    public void Init(Prize? prize)
    {
        reward = prize;
        Object.SetActive(true);
        animator.Apply();
    }

    public void RevealReward()
    {
        if (isRevealed) return;
        isRevealed = true;
        if (PrefabOf(reward) is { } name)
        {
            SceneObject shown = ObjectPool.GetObjectFromResourceBelow($"Prefabs/GUI/{name}", rewardContainer)!;
            _rewardObject = shown.GetComponent<RiddleEggRevealReward>()!;
            _rewardObject.Init(reward!);
            WXAudioManager.instance?.PlayClip(_rewardObject.revealClip, group: WXAudioManager.SFX_GROUP, ignoreLastPlayTime: true);
        }
        animator.Play("open", 0);
        animator.Apply();
    }

    public void ResetReward()
    {
        if (_rewardObject) ObjectPool.PoolObject(_rewardObject.Object);
        reward = null;
        _rewardObject = null;
        isRevealed = false;
        Object.SetActive(false);
    }

    static string? PrefabOf(Prize? prize) => prize switch
    {
        MoneyPrize { Currency: CurrencyType.Coins } coins => coins.Amount switch
        {
            < 1000 => "egg_reward_coin_small01",
            < 2000 => "egg_reward_coin_medium02",
            < 3000 => "egg_reward_coin_Large03",
            _ => "egg_reward_coin_XL04",
        },
        MoneyPrize tokens => tokens.Amount < 5 ? "egg_reward_rainbowcoin_small" : "egg_reward_rainbowcoin_Large",
        FigurePrize => "egg_reward_figure",
        RepaintPrize => "egg_reward_Repaint",
        _ => null,
    };
}
