/*
 * Shows one portrait of the grid in the state that the player's profile gives it: worn, owned, for
 * sale, or secret until a level is reached. Init binds the cell to an unlock entry, and Refresh
 * works everything out anew from that entry and the profile, so it must be called again after
 * either changes. The selector reads IsOwned and CanBeBought to decide what a tap does.
 */
namespace Figwick.Versus;

/// <summary>One of the portraits on offer.</summary>
public sealed class MorvaskPortrait : GridPortrait
{
    public SceneObject lockSprite, questionMarkSprite, newSprite;
    /// <summary>With the price.</summary>
    public SceneObject coinTagObj;
    public Label costTextMesh, rankTextMesh;

    [NotContent]
    public MorvaskPortraitUnlock unlockData { get; private set; }

    static PvpData Profile => Player.instance.pvpData;

    public bool IsOwned => Profile.IsPortraitUnlocked(unlockData.portraitSprite);
    public bool CanBeBought => !IsOwned && !NeedsHigherLevel
        && unlockData.unlockCondition is MorvaskPortraitUnlock.UnlockCondition.Gold or MorvaskPortraitUnlock.UnlockCondition.LevelAndGold;

    /// <summary>
    /// The required level counts only for the two conditions that name a level. With LevelAndGold
    /// and a required level of 10, a player of level 9 sees a secret, and one of level 10 sees a
    /// price.
    /// </summary>
    bool NeedsHigherLevel => Profile.level < unlockData.requiredLevel
        && unlockData.unlockCondition is MorvaskPortraitUnlock.UnlockCondition.Level or MorvaskPortraitUnlock.UnlockCondition.LevelAndGold;

    public void Init(MorvaskPortraitUnlock portrait)
    {
        unlockData = portrait;
        Refresh();
    }

    public void Refresh()
    {
        string name = unlockData.portraitSprite;
        bool isSecret = !IsOwned && NeedsHigherLevel;
        portraitSprite.SpriteName = name;
        mode = name == Profile.PortraitSpriteName ? CharacterSelectPortraitMode.Equipped : CharacterSelectPortraitMode.Normal;
        // Comes after the choice above, so that being secret outweighs it.
        if (isSecret) mode = CharacterSelectPortraitMode.Unknown;
        lockSprite.SetActive(!IsOwned);
        questionMarkSprite.SetActive(isSecret);
        rankTextMesh.Object.SetActive(isSecret);
        rankTextMesh.Text = Texts.Get("VERSUS_RANK", Texts.InterfaceSheets, unlockData.requiredLevel);
        coinTagObj.SetActive(CanBeBought);
        costTextMesh.Text = $"{unlockData.goldCost}";
        // A portrait without an entry in the profile gets no mark; only an entry not yet viewed
        // does.
        newSprite.SetActive(Profile.FindViewed(name) is { isViewed: false });
    }

    /// <summary>The mark for a new portrait stays on it until it is shown again.</summary>
    public void MarkAsViewed() => Profile.SetPortraitViewed(unlockData.portraitSprite, true);

    public void ShowSelected(bool isSelected)
    {
        if (isSelected) animator.Play("Selected");
        else PlayIntro(animate: false);
    }

    /// <summary>Its page has been turned or closed.</summary>
    protected override void OnDisabled()
    {
        // The cell can be disabled before Init has given it a portrait.
        if (unlockData is not null) MarkAsViewed();
    }
}
