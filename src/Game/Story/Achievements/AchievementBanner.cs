namespace Figwick.Story;

/// <summary>Comes down from the top with each new achievement in turn: in any scene, and also while time stands still.</summary>
public sealed class AchievementBanner : Component
{
    const float FirstDelay = 0.5f;

    static readonly Living<AchievementBanner> _instance = new();

    public SceneObject bannerGroup;
    public SpriteRenderer iconSprite;
    public Label titleText, descriptionText;
    public AudioClip achievementSfx;
    public Vector3 bannerOffscreenLocalPosition = new(0, 200, 0), bannerOnScreenLocalPosition;
    public float tweenDuration = 0.3f, bannerEntranceDelay = 0.02f, bannerExitDelay = 3;

    /// <summary>The first is the one on the screen.</summary>
    readonly Queue<string> _queue = [];

    public static AchievementBanner instance =>
        _instance.Value ??= Resources.Load<SceneObject>("Prefabs/GUI/AchievementBanner")!.Copy().GetComponent<AchievementBanner>()!;

    public void DisplayAchievementID(string achievementID, float bannerDisplayDelay)
    {
        _queue.Enqueue(achievementID);
        if (_queue.Count > 1) return;
        Object.SetActive(true);
        StartRoutine(ShowQueue(bannerDisplayDelay + FirstDelay));
    }

    protected override void OnCreated() => Object.KeepAcrossScenes();

    IEnumerator<Wait> ShowQueue(float delay)
    {
        bannerGroup.LocalPosition = bannerOffscreenLocalPosition;
        yield return Wait.RealSeconds(delay);
        while (_queue.TryPeek(out string? id))
        {
            Fill(id);
            WXAudioManager.PlaySound(achievementSfx);
            yield return Wait.RealSeconds(bannerEntranceDelay);
            yield return bannerGroup.DropIn(bannerOffscreenLocalPosition, bannerOnScreenLocalPosition, tweenDuration, bannerExitDelay);
            _queue.Dequeue();
        }
        Object.SetActive(false);
    }

    void Fill(string id)
    {
        if (GameManager.instance.achievementsDatabase.AchievementDataForId(id) is not { } row)
        {
            Log.Error($"Achievement Banner, Achievement Data is NULL. id: {id}");
            titleText.Text = "ERROR";
            descriptionText.Text = "Achievement not found.";
            return;
        }
        iconSprite.Sprite = row.icon;
        titleText.Text = Texts.Get(row.id, Sheets.Abilities);
        descriptionText.Text = Texts.Get(row.id + "_DESC", Sheets.Abilities);
    }
}
