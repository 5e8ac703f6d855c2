namespace Figwick.Ui;

/// <summary>A question with yes and no. The asker listens for the answer, or reads it once the dialog has gone to sleep.</summary>
public class PopupDialog : Component, IPoolable
{
    string _ownHeader, _ownConfirmation;
    Vector3 _confirmPlace;

    /// <summary>Closes the dialog with its state "Outro".</summary>
    public Animator animator;
    public Label headerText;
    public Label descriptionText;
    public InterfaceItem confirmButton;
    public InterfaceItem cancelButton;
    /// <summary>The darkened screen behind, if there is any.</summary>
    public InterfaceItem? tintButton;
    /// <summary>A tap on the darkened screen means no.</summary>
    public bool closeOnOutsideClick;
    public Label? amountText;

    // Both lose their listeners when the dialog closes.
    public event Action? Confirmed;
    public event Action? Canceled;

    public bool isConfirmed { get; private set; }

    Label ConfirmLabel => confirmButton.Object.GetComponentBelow<Label>(inactiveToo: true)!;

    /// <summary>Takes a dialog from the pool, and shows it in the middle of the screen. The asker gives it back.</summary>
    public static PopupDialog Show(string description, Layer layer, string path = "Prefabs/GUI/PopUP_Window")
    {
        PopupDialog dialog = ObjectPool.GetObjectFromResource<PopupDialog>(path, isActive: false)!;
        dialog.Object.SetLayer(layer, withDescendants: true);
        dialog.Object.SetParent(GUICamera.instance!.anchorMiddleCenter);
        dialog.Object.LocalPosition = new(0, 0, -200);
        dialog.descriptionText.Text = description;
        dialog.Object.SetActive(true);
        return dialog;
    }

    public void UpdateWithAmount(int amount)
    {
        if (amountText) amountText.Text = $"{amount}";
    }

    public void UpdateWithAmount(CurrencyType currency, int amount)
    {
        if (amountText) amountText.Text = $"{CurrencyGUI.IconOf(currency)}{amount}";
    }

    public void DisableConfirmButton() => AllowConfirm(false);
    public void EnableConfirmButton() => AllowConfirm(true);

    /// <summary>For a question that ends in giving a figure away: nobody can play on without one.</summary>
    public void RefuseLastFigure()
    {
        if (Player.instance.characters.Count > 1) return;
        headerText.Key = "HOLDIT";
        descriptionText.Text = Texts.Get("PAWNLASTFIG");
        DisableConfirmButton();
    }

    /// <summary>For what is told rather than asked.</summary>
    public void LayoutOnlyConfirmButton()
    {
        OfferCancel(false);
        confirmButton.Object.LocalPosition = _confirmPlace with { X = 0 };
        ConfirmLabel.Key = "OK";
    }

    public virtual void ResetObject()
    {
        Object.SetLayer(Layer.UI, withDescendants: true);
        // The next asker must not inherit another one's header, or a question without a way out.
        headerText.Key = _ownHeader;
        EnableConfirmButton();
        OfferCancel(true);
        confirmButton.Object.LocalPosition = _confirmPlace;
        ConfirmLabel.Key = _ownConfirmation;
    }

    public void OnConfirmed() => Confirmed?.Invoke();
    public void OnCanceled() => Canceled?.Invoke();

    protected override void OnCreated()
    {
        _ownHeader = headerText.Key;
        _ownConfirmation = ConfirmLabel.Key;
        _confirmPlace = confirmButton.Object.LocalPosition;
    }

    protected override void OnEnabled()
    {
        confirmButton.Clicked += HandleConfirm;
        cancelButton.Clicked += HandleCancel;
        if (tintButton) tintButton.Clicked += HandleCancel;
        isConfirmed = false;
        AllowTaps(true);
    }

    protected override void OnDisabled()
    {
        confirmButton.Clicked -= HandleConfirm;
        cancelButton.Clicked -= HandleCancel;
        if (tintButton) tintButton.Clicked -= HandleCancel;
        Confirmed = Canceled = null;
    }

    void HandleConfirm(InterfaceItem _)
    {
        isConfirmed = true;
        StartRoutine(Close());
    }

    void HandleCancel(InterfaceItem tapped)
    {
        if (tapped == cancelButton || closeOnOutsideClick) StartRoutine(Close());
    }

    IEnumerator<Wait> Close()
    {
        AllowTaps(false);
        yield return Wait.ForState(animator, "Outro");
        if (isConfirmed) OnConfirmed();
        else OnCanceled();
        Object.SetActive(false);
    }

    /// <summary>Shows the cancel button or hides it. The back key means no, or, where that can't be said, "I have read it".</summary>
    void OfferCancel(bool offered)
    {
        cancelButton.Object.SetActive(offered);
        confirmButton.GetComponent<BackKeyListener>()?.Enabled = !offered;
    }

    void AllowTaps(bool allowed)
    {
        confirmButton.Enabled = cancelButton.Enabled = allowed;
        if (tintButton) tintButton.Enabled = allowed;
    }

    void AllowConfirm(bool allowed)
    {
        confirmButton.GetComponent<Collider>()!.Enabled = allowed;
        confirmButton.Object.UpdateColorRecursivly(VYGColors.OfControl(allowed));
    }
}
