/*
 * Moves the hub's televisions, rank bar and request antenna by playing named animations, and keeps
 * the number of waiting requests on show. The methods that show or hide something hand a pair of
 * animations to Turn, which acts if the animator is in the opposite one. HoldTelevisions freezes
 * the six televisions while the hub loads, and ReleaseTelevisions sets them going. The request
 * handlers are called by the events of the player's data.
 */
namespace Figwick.Versus;

// What swings in and out of the wall around the page.
public sealed partial class MorvaskController
{
    const string TowerIntro = "MVK_Menu_VorlanTower_Intro", TowerOutro = "MVK_Menu_VorlanTower_Outro";
    const string TitleOutro = "MVK_Menu_TopMiddleTV_Outro", RankBarOutro = "MVK_Menu_RankBar_Outro";
    const string AntennaOn = "MVK_Menu_AntennaTrigger_Anim", AntennaOff = "MVK_Menu_AntennaOff_Anim";
    const float ChangeTime = 0.12f;

    public Animator exitBtnTVAnimator, vorlanTowerTVAnimator, addFriendTVAnimator;
    public Animator upperCenterTVAnimator, wifiTVAnimator, lowerRightTVAnimator;
    public Animator inviteAntennaAnimator;
    /// <summary>Behind the number, as long as somebody waits for an answer.</summary>
    public SceneObject inviteBadge;
    public Label inviteNumTextMesh;
    public AudioClip genericTVSFX, allTVsIntroSFX;

    Animator[] Televisions =>
        [exitBtnTVAnimator, vorlanTowerTVAnimator, addFriendTVAnimator, upperCenterTVAnimator, wifiTVAnimator, lowerRightTVAnimator];

    public void SetExitTVShown(bool show) =>
        Turn(exitBtnTVAnimator, "MVK_Menu_Evit_TV_Intro", "MVK_Menu_Evit_TV_Exit", show, genericTVSFX);
    public void SetVorlanTowerTVShown(bool show) => Turn(vorlanTowerTVAnimator, TowerIntro, TowerOutro, show, genericTVSFX);
    public void SetAddFriendTVShown(bool show) => Turn(addFriendTVAnimator, TowerIntro, TowerOutro, show, genericTVSFX);
    public void SetLowerLeftTVShown(bool show) =>
        Turn(wifiTVAnimator, "MVK_Menu_LowerLeft_Intro", "MVK_Menu_LowerLeft_Outro", show, genericTVSFX);
    public void SetLowerRightTVShown(bool show) =>
        Turn(lowerRightTVAnimator, "MVK_Menu_SkillRating_Intro", "MVK_Menu_SkillRating_Outro", show, genericTVSFX);
    public void SetUpperCenterTVShown(bool show) =>
        Turn(upperCenterTVAnimator, "MVK_Menu_TopMiddleTV_Intro", TitleOutro, show);
    public void SetRankBarShown(bool show) =>
        Turn(rankUpBar.rankUpBarAnimator, "MVK_Menu_RankBar_Intro", RankBarOutro, show);

    /// <summary>The televisions wait, and swing in once the player can see them.</summary>
    void HoldTelevisions()
    {
        foreach (Animator tv in Televisions) tv.Speed = 0;
    }

    void ReleaseTelevisions()
    {
        foreach (Animator tv in Televisions) tv.Speed = 1;
        // These two stay away until a page needs them.
        HideAtOnce(upperCenterTVAnimator, TitleOutro);
        HideAtOnce(addFriendTVAnimator, TowerOutro);
        WXAudioManager.PlaySound(allTVsIntroSFX);
    }

    /// <summary>
    /// Time 0 plays the antenna from its beginning, so a second request that comes in meanwhile
    /// sets it off again.
    /// </summary>
    void HandleRequestArrived(BattleRequest _) => inviteAntennaAnimator.Play(AntennaOn, 0);
    void HandleRequestArrived(FriendRequest _) => inviteAntennaAnimator.Play(AntennaOn, 0);
    void HandleRequestsUpdated(string _) => HandleRequestsUpdated();

    /// <summary>
    /// Open calls this once as well, since the events tell of changes and not of requests that were
    /// waiting before.
    /// </summary>
    void HandleRequestsUpdated()
    {
        int count = Profile.PendingRequestCount;
        inviteNumTextMesh.Text = $"{count}";
        inviteBadge.SetActive(count > 0);
        inviteAntennaAnimator.Play(count > 0 ? AntennaOn : AntennaOff);
    }

    /// <summary>
    /// Time 1 is the end of the animation, so no movement is seen, and the animator is left in the
    /// state from which Turn can show it.
    /// </summary>
    static void HideAtOnce(Animator tv, string hidden)
    {
        tv.Play(hidden, 1);
        tv.Apply();
    }

    /// <summary>Swings a television in or out. One that is still on its way turns back from where it is.</summary>
    static void Turn(Animator tv, string shown, string hidden, bool show, AudioClip? sound = null)
    {
        (string from, string to) = show ? (hidden, shown) : (shown, hidden);
        // A television that is shown or on its way in isn't in its outro, so showing it twice
        // changes nothing and makes no second sound.
        if (!tv.IsName(from)) return;
        // Turning back keeps the place: an outro at 0.3 goes over into the intro at 1 - 0.3 = 0.7,
        // because a television that is 30% out is still 70% in.
        if (tv.NormalizedTime < 1) tv.CrossFade(to, ChangeTime, 1 - tv.NormalizedTime);
        else tv.Play(to);
        tv.Apply();
        WXAudioManager.PlaySound(sound);
    }
}
