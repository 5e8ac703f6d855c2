namespace Figwick.Story;

/// <summary>Lists all achievements, and counts those that the player has.</summary>
public sealed class AchievementScreen : Component
{
    const float ListMargin = 31;

    /// <summary>The first row; the others are copies of it.</summary>
    public AchievementEntry entryPrefab;
    public ScrollArea scrollableArea;
    public Label unlockedAchievementsNum, totalAchievementsNum;
    /// <summary>Both close the screen: the cross, and the shade around the panel.</summary>
    public InterfaceItem exitButton, exitPanel;
    public SceneObject animGroup;
    public Vector3 onscreenLocalPosition, offscreenLocalPosition;
    public float ySpacing, tweenDuration = 0.25f;

    readonly List<AchievementEntry> _entries = [];
    Tween? _slide;
    bool _hasArrived;

    public event Action? Closed;

    /// <summary>Fills the list, and slides the screen in.</summary>
    public void Init()
    {
        List<AchievementData> rows = GameManager.instance.achievementsDatabase.achievements;
        for (int i = 0; i < rows.Count; i++)
        {
            if (i == _entries.Count) _entries.Add(i == 0 ? entryPrefab : NewEntry(i));
            _entries[i].Init(rows[i]);
        }
        unlockedAchievementsNum.Text = rows.Count(row => AchievementsDatabase.IsAchievementUnlocked(row.id)).ToString();
        totalAchievementsNum.Text = rows.Count.ToString();
        SetShown(true);
        scrollableArea.ContentLength = ySpacing * rows.Count + ListMargin;
        Slide(onscreenLocalPosition, Ease.OutBack, () => _hasArrived = true);
    }

    public void HandleExit()
    {
        if (_hasArrived) Slide(offscreenLocalPosition, Ease.InBack, Hide);
    }

    protected override void OnEnabled()
    {
        animGroup.LocalPosition = offscreenLocalPosition;
        SetShown(false);
    }

    AchievementEntry NewEntry(int index)
    {
        SceneObject entry = entryPrefab.Object.Copy(entryPrefab.Object.Parent);
        entry.LocalPosition = entryPrefab.Object.LocalPosition - new Vector3(0, ySpacing * index, 0);
        return entry.GetComponent<AchievementEntry>()!;
    }

    void Slide(Vector3 to, Ease ease, Action arrived)
    {
        _hasArrived = false;
        _slide?.Kill();
        _slide = animGroup.MoveLocalTo(to, tweenDuration).Ease(ease).OnDone(arrived);
    }

    void Hide()
    {
        SetShown(false);
        Closed?.Invoke();
    }

    void SetShown(bool isShown)
    {
        animGroup.SetActive(isShown);
        exitButton.Object.SetActive(isShown);
        exitPanel.Object.SetActive(isShown);
    }
}
