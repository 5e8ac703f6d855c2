namespace Figwick.Ui;

/// <summary>
/// Counts one of a player's currencies up and down. It can come and go by itself with each change, and coins can fly into it.
/// </summary>
public sealed class CurrencyGUI : Component
{
    const int SlowestCount = 100;

    Player? _player;
    int _shown, _target;
    float _autoShowTimer;
    Tween? _punch;

    public CurrencyType currencyType;
    /// <summary>Slides in and out, with all that hangs on it.</summary>
    public Label amountText;
    public SlicedSprite backing;
    /// <summary>Where coins fly to.</summary>
    public ParticleAttractor particleAttractor;
    /// <summary>Follows the player's balance.</summary>
    public bool autoUpdate = true;
    /// <summary>Slides in with each change, and out again after the delay.</summary>
    public bool autoShow;
    public float autoShowDelay = 1;
    public float showHideDuration = 0.25f;

    public bool ShowCommas
    {
        get;
        set
        {
            field = value;
            if (amountText) Refresh();
        }
    }

    public bool showBacking
    {
        get;
        set
        {
            field = value;
            if (backing) backing.Object.SetActive(value);
        }
    } = true;

    public bool isShowing { get; private set; }
    /// <summary>It will hide by itself.</summary>
    public bool isAutoShowing { get; private set; }

    /// <summary>Whose money it counts.</summary>
    [NotContent]
    public Player? player { get => _player; set => Init(value); }

    public int Currency => _player is null ? 0 : BalanceOf(_player, currencyType);

    float HiddenX => backing.Width - backing.Object.LocalPosition.X - Object.LocalPosition.X;

    internal static int BalanceOf(Player player, CurrencyType currency) =>
        currency == CurrencyType.RainbowCoins ? player.rainbowCurrency : player.currency;

    /// <summary>What shows the currency's icon in a text.</summary>
    internal static string IconOf(CurrencyType currency) =>
        currency == CurrencyType.Coins ? "<sprite name=\"icon_currency_coin\">" : "<sprite name=\"icon_currency_rainbowCoin\">";

    public void Init(Player? player)
    {
        if (player == _player) return;
        if (_player is not null) _player.CurrencyUpdatedType -= HandleCurrencyUpdated;
        _player = player;
        if (player is null) return;
        player.CurrencyUpdatedType += HandleCurrencyUpdated;
        InstantUpdate();
    }

    public void InstantUpdate()
    {
        if (_player is not null) Set(Currency);
    }

    /// <summary>Shows so much less than there is, for coins that the player has still to see arriving.</summary>
    public void HoldBack(int amount) => Set(Currency - amount);

    /// <summary>It stays until <see cref="Hide"/>, even if it has come by itself.</summary>
    public void Show()
    {
        isAutoShowing = false;
        if (isShowing) return;
        isShowing = true;
        Slide(0, Ease.OutBack);
    }

    public void Hide()
    {
        if (!isShowing) return;
        isShowing = isAutoShowing = false;
        Set(_target);
        Slide(HiddenX, Ease.InBack);
    }

    public void SetToAutoHide()
    {
        if (isShowing) HideLater();
    }

    /// <summary>For coins that the player has already got.</summary>
    public void BumpAmount(int amount)
    {
        Show();
        Set(_shown + amount);
        PlayBump();
    }

    public void PlayBump()
    {
        _punch?.Complete();
        Object.LocalScale = new(1.2f);
        _punch = Object.ScaleTo(1, 0.2f).Ease(Ease.OutBounce);
    }

    protected override void OnCreated()
    {
        SceneObject label = amountText.Object;
        label.LocalPosition = label.LocalPosition with { X = HiddenX };
        backing.Object.SetActive(showBacking);
        Refresh();
    }

    protected override void OnStep()
    {
        if (_shown != _target)
        {
            Count();
            return;
        }
        if (!isAutoShowing) return;
        _autoShowTimer -= Time.Delta;
        if (_autoShowTimer <= 0) Hide();
    }

    protected override void OnDestroyed() => Init(null);

    void HandleCurrencyUpdated(CurrencyType currency, int balance)
    {
        if (!autoUpdate || currency != currencyType) return;
        _target = balance;
        if (!autoShow || isShowing && !isAutoShowing) return;
        Show();
        HideLater();
    }

    void HideLater()
    {
        isAutoShowing = true;
        _autoShowTimer = autoShowDelay;
    }

    /// <summary>Ten times as fast for each digit of what is missing, so that small and large sums take about as long.</summary>
    void Count()
    {
        long left = Math.Abs((long)_target - _shown), rate = SlowestCount;
        while (rate <= left) rate *= 10;
        long step = Math.Min(left, (long)MathF.Round(rate * Time.Delta));
        _shown += (int)step * Math.Sign(_target - _shown);
        Refresh();
    }

    void Set(int amount)
    {
        _shown = _target = amount;
        Refresh();
    }

    void Refresh() => amountText.Text = (ShowCommas ? $"{_shown:n0}" : $"{_shown}") + IconOf(currencyType);

    void Slide(float x, Ease ease)
    {
        Tween.Complete(amountText.Object);
        amountText.Object.MoveLocalXTo(x, showHideDuration).Ease(ease);
    }
}
