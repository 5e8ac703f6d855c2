namespace Figwick.Ui;

/// <summary>
/// The purse that money goes into and comes out of before the player's eyes. During a flash sale it shows the tickets
/// instead.
/// </summary>
public sealed class WalletGUI : Component
{
    const float SlideTime = 1 / 3f;
    const float ShownX = -88, HiddenX = 200;

    float _displayTimeCounter;

    public CurrencyType currencyType;
    public Animator animator;
    /// <summary>The wallet in the streets: its amount slides in and out, and that of coins stays in sight.</summary>
    public bool cityWallet;
    public Label totalText;
    /// <summary>Where coins fly to.</summary>
    public ParticleAttractor particleAttractor;
    public SpriteRenderer? coinSprite;
    public SpriteRenderer? ticketSprite;
    /// <summary>Seconds from the last change until it hides.</summary>
    public float displayTime = 3;

    public int total { get; private set; }
    public int totalTickets { get; private set; }

    public bool isShown => !isHidden;
    public bool isHidden => animator.IsName("Hidden");

    static bool IsFlashSale => FlashSaleController.IsOn;

    int Balance => CurrencyGUI.BalanceOf(Player.instance, currencyType);

    /// <summary>Gives the player money, or takes it.</summary>
    public void AddToWallet(int amount)
    {
        if (IsFlashSale)
        {
            ChangeBalance(CurrencyType.Coins, amount);
            total = Balance;
            PlayBumpAnimation();
            return;
        }
        Show(force: false, resetDisplayTimer: true);
        AddToTotal(amount);
    }

    /// <summary>
    /// Shows the arrival of money that the player has got already. The city's wallet follows the player's balance, and has counted it.
    /// </summary>
    public void CountIn(int amount)
    {
        if (!cityWallet) total += amount;
        Show(force: false, resetDisplayTimer: true);
        PlayBumpAnimation();
    }

    public void AddToWalletDontShow(int amount)
    {
        _displayTimeCounter = displayTime;
        AddToTotal(amount);
    }

    public void AddToWalletTickets(int amount, bool show)
    {
        if (show) Show(force: false, resetDisplayTimer: false);
        _displayTimeCounter = displayTime;
        AddToTotalTickets(amount);
    }

    public void AddToTotal(int amount)
    {
        ChangeBalance(currencyType, amount);
        // The city's wallet follows the player's balance, and has counted the change already.
        if (!cityWallet) total += amount;
        total = Math.Max(total, 0);
        ShowTotal();
        PlayBumpAnimation();
    }

    public void AddToTotalTickets(int amount)
    {
        if (amount < 0) Player.instance.RemoveCurrencyTickets(-amount);
        else Player.instance.AddCurrencyTickets(amount);
        totalTickets = Math.Max(totalTickets + amount, 0);
        SetTotalText($"{totalTickets}");
        PlayBumpAnimation();
    }

    /// <summary>For coins of the street: the player has got them already, and each counts when it arrives.</summary>
    public void BumpAmount(int amount)
    {
        if (!cityWallet) return;
        total += amount;
        if (!IsFlashSale) ShowTotal();
        PlayBumpAnimation();
    }

    /// <param name="force">The city's wallet slides in only then.</param>
    public void Show(bool force, bool resetDisplayTimer)
    {
        if (!cityWallet && !animator.IsName("Bump")) animator.Play("Show");
        else if (cityWallet && force) Slide(ShownX, Ease.OutBack);
        if (resetDisplayTimer) _displayTimeCounter = displayTime;
        UpdateCurrencySprite();
    }

    public void Hide()
    {
        if (isHidden) return;
        if (cityWallet) Slide(HiddenX, Ease.InBack);
        else animator.Play("Hide");
    }

    public void UpdateCurrencySprite()
    {
        bool showsTickets = FlashSaleController.IsOnOrNear;
        coinSprite?.Object.SetActive(!showsTickets);
        ticketSprite?.Object.SetActive(showsTickets);
        if (showsTickets) SetTotalText($"{totalTickets}");
        else ShowTotal();
    }

    public void PlayBumpAnimation()
    {
        if (cityWallet) animator.Play("WalletCity_Bump", 0);
        else if (isShown) animator.Play("Bump", 0);
    }

    public void SetTotalText(string text) => totalText.Text = text;

    /// <summary>For developers.</summary>
    public void Add200Coins() => AddToWallet(200);

    protected override void OnCreated()
    {
        total = Balance;
        UpdateCurrencySprite();
        if (cityWallet) Player.instance.CurrencyUpdated += HandleCurrencyUpdated;
    }

    protected override void OnStep()
    {
        if (cityWallet && currencyType == CurrencyType.Coins || _displayTimeCounter <= 0) return;
        _displayTimeCounter -= Time.Delta;
        if (_displayTimeCounter <= 0) Hide();
    }

    protected override void OnDestroyed()
    {
        if (cityWallet) Player.instance.CurrencyUpdated -= HandleCurrencyUpdated;
    }

    void HandleCurrencyUpdated(int _)
    {
        total = Balance;
        if (!IsFlashSale) ShowTotal();
    }

    static void ChangeBalance(CurrencyType currency, int amount)
    {
        if (amount < 0) Player.instance.RemoveCurrency(currency, -amount);
        else Player.instance.AddCurrency(currency, amount);
    }

    void ShowTotal() => SetTotalText(total + (currencyType == CurrencyType.Coins ? "" : CurrencyGUI.IconOf(currencyType)));

    void Slide(float x, Ease ease)
    {
        Tween.Complete(totalText.Object);
        totalText.Object.MoveLocalXTo(x, SlideTime).Ease(ease);
    }
}
