/*
 * Animates the rise through levels on a bar that trails the saved points. Init sets the starting
 * state and AddPoints raises currentMeter; both leave the movement to Fill, which counts the bar
 * up and hands each full meter to CompleteLevel. Init has to come first, because it supplies the
 * level that sets the meter's size and the callback that CompleteLevel runs.
 */
namespace Figwick.Modes;

/// <summary>Shows level, rank and points. The save has the points of a win at once, while here they arrive bit by bit.</summary>
public sealed class ChallengeRankBar : Component
{
    const string LoopId = "fillLoop";
    const float FillTime = 0.6f, DrainTime = 0.4f, RefillDelay = 1.4f, FullTime = 1.8f, BadgeDelay = 0.25f;

    public SlicedSprite rankFillSprite;
    public Label rankNumber;
    public Label rankName;
    public SpriteRenderer rankBadgeSprite;
    public SpriteRenderer rankRewardSprite;
    public Animator animatorRankBar;
    public SceneObject fillBarStarParticle;
    public AudioClip fillLoop;
    public float fullBarWidth = 244;

    Func<IEnumerator<Wait>> _showRankUp;
    Routine? _filling;
    /// <summary>
    /// Points drawn at this instant, fractional while a tween runs and separate from currentMeter.
    /// </summary>
    float _shownPoints;

    public int level { get; private set; }
    /// <summary>The points that the bar is heading for.</summary>
    public int currentMeter { get; private set; }
    public bool fillingBar => _filling is { IsRunning: true };

    int FullMeter => ChallengeRank.GetRankFullMeter(level);

    /// <param name="showRankUp">Shows what a level pays, each time that the bar is full.</param>
    public void Init(int startLevel, int startPoints, Func<IEnumerator<Wait>> showRankUp)
    {
        level = startLevel;
        currentMeter = startPoints;
        _showRankUp = showRankUp;
        ShowRank();
        ShowBadge();
        // Capped at a full bar: with 620 points and a meter of 500 it shows 500, then Fill
        // completes the level and carries 120 over.
        ShowPoints(Math.Min(currentMeter, FullMeter));
        animatorRankBar.Play("KVT_rankUp_idle", 1);
        if (currentMeter >= FullMeter) RefreshRankBar();
    }

    /// <summary>Also while the bar is still filling.</summary>
    public void AddPoints(int points)
    {
        currentMeter += points;
        RefreshRankBar();
    }

    protected override void OnDisabled()
    {
        if (fillingBar) WXAudioManager.instance?.StopById(LoopId);
    }

    void RefreshRankBar()
    {
        // A running Fill reads currentMeter afresh on each pass, so points added meanwhile need no
        // second routine.
        if (!fillingBar) _filling = StartRoutine(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        while (true)
        {
            int target = Math.Min(currentMeter, FullMeter);
            WXAudioManager.instance?.PlayClip(fillLoop, LoopId, loop: true, group: WXAudioManager.SFX_GROUP);
            yield return CountTo(target, FillTime);
            WXAudioManager.instance?.StopById(LoopId);
            // An exactly full meter also completes the level, leaving 0. Below that, the loop ends
            // only if no points arrived during the count; otherwise target is out of date and
            // another pass follows.
            if (target == FullMeter) yield return StartRoutine(CompleteLevel());
            else if (target == currentMeter) yield break;
        }
    }

    IEnumerator<Wait> CompleteLevel()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_questitem_appear");
        rankRewardSprite.Object.PunchScale(new(0.3f), 3, vibrato: 3, elasticity: 0.3f);
        fillBarStarParticle.SetActive(true);
        yield return Wait.Seconds(FullTime);
        yield return StartRoutine(_showRankUp());

        // FullMeter depends on level, so the old meter must be subtracted before the level rises.
        currentMeter -= FullMeter;
        level++;
        bool isNewRank = ChallengeRank.isNewRankForLevel(level);
        WXAudioManager.PlaySound(isNewRank ? "Audio/SFX/sfx_challengemode_newtitle" : "Audio/SFX/sfx_challengemode_newrank");
        animatorRankBar.Play(isNewRank ? "KVT_rankUp_titleChange" : "KVT_rankUp", 0);
        ShowRank();
        // The new level may have another meter size. Going from 500 to 800, a kept 500 would start
        // the drain at 62.5% of the width instead of at a full bar.
        _shownPoints = FullMeter;
        // Not awaited: the 0.4 second drain runs beside the waits below, which last 1.4 seconds
        // together, so it ends before Fill counts up again.
        CountTo(0, DrainTime);
        yield return Wait.Seconds(BadgeDelay);
        ShowBadge();
        yield return Wait.Seconds(RefillDelay - BadgeDelay);
    }

    Tween CountTo(int points, float seconds) => Tween.To(() => _shownPoints, ShowPoints, points, seconds).Of(this);

    void ShowPoints(float points)
    {
        _shownPoints = points;
        rankFillSprite.Width = points / FullMeter * fullBarWidth;
    }

    void ShowRank()
    {
        rankNumber.Text = $"{level}";
        rankName.Text = ChallengeRank.PlayerRankName(level);
        rankRewardSprite.Sprite = Sprite.Find(ChallengeRank.NextRewardSprite(level));
    }

    void ShowBadge() => rankBadgeSprite.Sprite = Sprite.Find(ChallengeRank.PlayerRankBadge(level));
}
