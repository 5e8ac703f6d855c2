namespace Figwick.Versus;

/// <summary>
/// The strip at the top of the hub: who the player is there, and how far from the next level. It shows the level and experience that the
/// player has seen so far; after a battle the reward screen leads it up to what they are.
/// </summary>
public sealed class RankUpBar : Component
{
    const float BadgeTime = 0.25f, BackOvershoot = 4 * Easing.Overshoot;

    public event Action? OnOpenPortraitSelectorClicked;
    public event Action? OnPlayerNameBtnClicked;

    public Animator rankUpBarAnimator;
    public SpriteRenderer portrait, border, rankPlateSprite;
    /// <summary>Stands at the end of the bar.</summary>
    public ParticleAttractor particleAttractor;
    public InterfaceItem portraitSelectorBtn, playerNameBtn;
    public Label playerNameTextMesh, levelTextMesh;
    /// <summary>As wide as the full bar.</summary>
    public SlicedSprite barFillSprite;
    /// <summary>What waits at the next level.</summary>
    public SpriteRenderer rankUpRewardSprite;
    /// <summary>There is a portrait that the player hasn't looked at.</summary>
    public SceneObject newPortraitSprite;
    public AudioClip fillSFX;
    /// <summary>Units a second.</summary>
    public float barFillUpSpeed = 160;

    PvpData _profile = null!;
    MorvaskController? _hub;
    float _maxWidthBarFill;
    bool _tellsOfNewPortrait;
    Tween? _fill, _bounce;

    /// <summary>The last level has no end: there the bar stays full.</summary>
    float TargetWidth
    {
        get
        {
            MorvaskLevelTable levels = GameManager.instance.morvaskLevelTable;
            int needed = levels.GetLevelData(_profile.PreviousLevel)?.xpToLevelUp ?? 0;
            bool isFull = _profile.PreviousLevel >= levels.MaxLevel || _profile.PreviousXP >= needed;
            return isFull ? _maxWidthBarFill : _maxWidthBarFill * Math.Max(0, _profile.PreviousXP) / needed;
        }
    }

    /// <summary>Whether the experience that it shows fills the bar.</summary>
    public bool IsFull => TargetWidth == _maxWidthBarFill;

    /// <returns>Its movement, if there is any to wait for.</returns>
    public Tween? UpdateFill(bool useTween, bool playFillSFX)
    {
        _fill?.Kill();
        float target = TargetWidth, way = MathF.Abs(target - barFillSprite.Width);
        if (playFillSFX && way > 0) WXAudioManager.PlaySound(fillSFX);
        if (useTween)
            return _fill = Tween.To(() => barFillSprite.Width, ShowFill, target, way / barFillUpSpeed).Ease(Ease.OutSine).Of(this);
        ShowFill(target);
        return null;
    }

    /// <summary>For a level that begins; <see cref="UpdateFill"/> then goes up from there.</summary>
    public void EmptyFill()
    {
        _fill?.Kill();
        ShowFill(0);
    }

    public void AttractParticleSystem(ParticleSystem particles) => particleAttractor.AttractParticleSystem(particles);

    public void BounceRewardSprite()
    {
        if (_bounce is { IsRunning: true }) return;
        SceneObject reward = rankUpRewardSprite.Object;
        _bounce = new Sequence()
            .Append(reward.PunchScale(new(0.3f), 3, 3, 0.3f))
            .Append(reward.ScaleTo(1.4f, 0.4f).Loops(100, thereAndBack: true));
    }

    public void KillRewardSpriteBounce()
    {
        _bounce?.Kill();
        _bounce = null;
        rankUpRewardSprite.Object.LocalScale = Vector3.One;
    }

    /// <summary>Shows the level that the player has seen the rewards for.</summary>
    public void BumpLevelPlate()
    {
        ShowLevel();
        SceneObject plate = rankPlateSprite.Object;
        Tween.Kill(plate);
        plate.LocalScale = new(1.2f);
        plate.ScaleTo(1, 0.8f).Ease(Ease.OutBounce);
    }

    protected override void OnCreated()
    {
        _maxWidthBarFill = barFillSprite.Width;
        newPortraitSprite.SetActive(false);
        portraitSelectorBtn.Clicked += _ => OnOpenPortraitSelectorClicked?.Invoke();
        playerNameBtn.Clicked += _ => OnPlayerNameBtnClicked?.Invoke();
    }

    protected override void OnStart()
    {
        _profile = Player.instance.pvpData;
        if (_profile.PortraitSpriteName == "")
        {
            _profile.PortraitSpriteName = $"PV2_multi-portrait-{CityCharacter.characterType}";
            Player.instance.Save();
        }
        _profile.PlayerNameUpdated += ShowName;
        _profile.PortraitSpriteUpdated += ShowPortrait;
        _profile.PortraitsViewedUpdated += ShowWhetherPortraitsAreNew;
        _hub = MorvaskController.instance;
        if (_hub) _hub.PageUpdated += HandlePageUpdated;
        else portraitSelectorBtn.Object.SetActive(false);

        ShowName();
        ShowPortrait();
        ShowWhetherPortraitsAreNew();
        ShowLevel();
        UpdateFill(useTween: false, playFillSFX: false);
    }

    protected override void OnDestroyed()
    {
        if (_profile is null) return;
        _profile.PlayerNameUpdated -= ShowName;
        _profile.PortraitSpriteUpdated -= ShowPortrait;
        _profile.PortraitsViewedUpdated -= ShowWhetherPortraitsAreNew;
    }

    void ShowFill(float width)
    {
        barFillSprite.Width = width;
        particleAttractor.Object.LocalPosition = barFillSprite.Object.LocalPosition + new Vector3(width, 0, 0);
    }

    void ShowName()
    {
        playerNameTextMesh.Text = _profile.PlayerName;
        EnableButtons();
    }

    void ShowPortrait() => portrait.SpriteName = _profile.PortraitSpriteName;

    void ShowLevel()
    {
        levelTextMesh.Text = $"{_profile.PreviousLevel}";
        rankUpRewardSprite.SpriteName = RewardSpriteFor(_profile.PreviousLevel + 1);
        // Border and plate are worn from the moment that the level is reached, before it is celebrated.
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        border.SpriteName = settings.GetBorderSpriteForRank(_profile.level);
        rankPlateSprite.SpriteName = settings.GetNumberPlateSpriteForRank(_profile.level);
    }

    static string RewardSpriteFor(int level) =>
        GameManager.instance.morvaskLevelTable.GetLevelData(level)?.rewards.LastOrDefault() switch
        {
            null => "",
            { type: PlayerRewardType.Currency } => "multiplayermenu_levelbar_reward_rainbowcoins",
            { type: PlayerRewardType.Figure, figure.goldBox: true } => "multiplayermenu_levelbar_reward_boxgold",
            { type: PlayerRewardType.Repaint } => "multiplayermenu_levelbar_reward_egg",
            _ => "multiplayermenu_levelbar_reward_box",
        };

    void ShowWhetherPortraitsAreNew()
    {
        if (_tellsOfNewPortrait == !_profile.AllPortraitsViewed) return;
        _tellsOfNewPortrait = !_tellsOfNewPortrait;
        Tween.Kill(newPortraitSprite);
        if (_tellsOfNewPortrait)
        {
            newPortraitSprite.SetActive(true);
            newPortraitSprite.LocalScale = Vector3.Zero;
            newPortraitSprite.LocalEuler = Vector3.Zero;
            newPortraitSprite.ScaleTo(1, BadgeTime).Ease(Ease.OutBack, BackOvershoot);
            newPortraitSprite.ShakeRotation(0.2f, new(0, 0, 90), vibrato: 50).Delay(BadgeTime / 2);
        }
        else newPortraitSprite.ScaleTo(0, BadgeTime).Ease(Ease.InBack, BackOvershoot).OnDone(() => newPortraitSprite.SetActive(false));
    }

    void HandlePageUpdated(MorvaskController.PageName _) => EnableButtons();

    /// <summary>Nobody wanders off while rewards are shown, or while another player is waiting.</summary>
    void EnableButtons()
    {
        bool isFree = _hub?.curPage is not (MorvaskController.PageName.RankUp or MorvaskController.PageName.WaitingForFriend
            or MorvaskController.PageName.AcceptingBattleRequest);
        Enable(portraitSelectorBtn, isFree);
        Enable(playerNameBtn, isFree && _profile.PlayerName != "");
    }

    static void Enable(InterfaceItem button, bool isEnabled)
    {
        button.Enabled = isEnabled;
        button.GetComponent<SpriteRenderer>()!.Color = isEnabled ? Color.White : new(0.5f, 0.5f, 0.5f);
    }
}
