namespace Figwick.Economy;

/// <summary>
/// The screen on which a figure comes out of its box. It sleeps between showings, so its owner runs the routines:
/// <see cref="Appear"/>, the wait for the player's tap, <see cref="Unbox"/>, and after the last figure <see cref="Close"/>.
/// </summary>
public sealed class ShopFigureReveal : Component
{
    const float AppearDelay = 0.2f, OpeningTime = 1.6f, NameTime = 0.6f;
    const float SpinTime = 25, FlightTime = 0.5f;
    const string FigureOutro = "NewFigureReveal_Fig_outro";

    public ShopToyBox figureRevealToyBox;
    /// <summary>Its parent is the badge around it.</summary>
    public Label figuresDiscoveredAmt;
    public Label figuredRevealName;
    public Animator figureRevealAnimator;
    public Animator figureRevealScreenAnimator;
    public Animator figureRevealBoxGroupAnimator;
    /// <summary>Tells that the figure is new; a blind box keeps its secret.</summary>
    public SceneObject newFigureBacking;
    /// <summary>Asks for the tap.</summary>
    public SceneObject prompt;
    /// <summary>Carries the box, and is moved by no animation.</summary>
    public SceneObject parcel;
    public SpriteRenderer backdrop;
    public InterfaceItem nextButton;

    /// <summary>While it is on, a press squeezes the box; letting go switches it off.</summary>
    public bool waitToOpenBox { get; private set; }

    public bool hidesAllBehind => Object.IsActive && backdrop.Color.A >= 1;

    SceneObject CountBadge => figuresDiscoveredAmt.Object.Parent!;
    bool ShowsFigure => Object.IsActive && !figureRevealAnimator.IsName(FigureOutro);

    /// <summary>Ends when the box is there to be tapped.</summary>
    public IEnumerator<Wait> Appear(FigurePrize prize, bool isFirst)
    {
        yield return Dismiss();
        yield return Wait.Seconds(AppearDelay);

        WXAudioManager.PlaySound($"Audio/SFX/sfx_menus_newfigreveal_{(isFirst ? "first" : "subsequent")}figappear");
        if (!Object.IsActive)
        {
            Object.SetActive(true);
            figureRevealScreenAnimator.Play("NewFigureReveal_Intro", 0);
        }
        Dress(prize);
        figureRevealBoxGroupAnimator.Play("empty");
        figureRevealAnimator.Play("NewFigureReveal_Fig_Intro", 0);
        // The second half of the double click that chose the box would tear it open unseen.
        yield return Wait.Seconds(Pointer.DoubleClickTime - AppearDelay);
    }

    /// <summary>How many kinds the player has had, of all that there are to discover.</summary>
    public void ShowCount(int kindsKnown)
    {
        int total = GameManager.instance.characterDatabase.GetTotalDiscoverableCharactersForPlayer(Player.instance);
        CountBadge.SetActive(true);
        figuresDiscoveredAmt.Text = $"<color=\"orange\">{Math.Max(0, kindsKnown)}<color=\"white\">/{total}";
    }

    public Wait WaitForOpening()
    {
        prompt.SetActive(true);
        waitToOpenBox = true;
        return Wait.Until(() => !waitToOpenBox);
    }

    /// <summary>Ends when the player has had enough of the figure.</summary>
    public IEnumerator<Wait> Unbox(FigurePrize prize)
    {
        figureRevealBoxGroupAnimator.Play("empty");
        figureRevealAnimator.Play("NewFigureReveal_Fig_Tap", 0);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_newfigreveal_open");
        yield return Wait.Seconds(OpeningTime);

        WXAudioManager.PlaySound(prize.Kind.shopRevealNameSoundPath);
        yield return Wait.Seconds(NameTime);

        if (CountBadge.IsActive) ShowCount(prize.KindsKnown);
        figureRevealToyBox.look!.figure?.Object.SpinLocalTo(new(0, 900, 0), SpinTime).Ease(Ease.InOutSine);
        nextButton.Object.SetActive(true);
        yield return Wait.ForClick(nextButton);
        nextButton.Object.SetActive(false);
    }

    /// <summary>The box stays shut and flies off, and the screen closes behind it.</summary>
    public IEnumerator<Wait> SendBoxTo(Vector3 target)
    {
        Vector3 place = parcel.LocalPosition;
        newFigureBacking.SetActive(false);
        figureRevealScreenAnimator.Play("NewFigureReveal_Outro", 0);
        parcel.MoveTo(target with { Z = parcel.Position.Z }, FlightTime).Ease(Ease.OutSine);
        yield return parcel.ScaleTo(0.01f, FlightTime).Ease(Ease.InSine);
        Object.SetActive(false);
        Tween.Kill(parcel);
        parcel.LocalPosition = place;
        parcel.LocalScale = Vector3.One;
    }

    /// <summary>The figure goes, if there is one, and the stage stays for the next.</summary>
    public Wait Dismiss() => ShowsFigure ? Wait.ForState(figureRevealAnimator, FigureOutro, upTo: 0.9f) : Wait.Until(() => true);

    public IEnumerator<Wait> Close()
    {
        if (!Object.IsActive) yield break;
        if (ShowsFigure) figureRevealAnimator.Play(FigureOutro, 0);
        yield return Wait.ForState(figureRevealScreenAnimator, "NewFigureReveal_Outro");
        Object.SetActive(false);
    }

    protected override void OnStep()
    {
        if (!waitToOpenBox) return;
        if (Pointer.Pressed) figureRevealBoxGroupAnimator.Play("NewFigureReveal_SelectBox", 0);
        if (Pointer.Released) waitToOpenBox = false;
    }

    void Dress(FigurePrize prize)
    {
        figureRevealToyBox.figureData = new() { characterUID = prize.Kind.uid, level = prize.Level };
        figureRevealToyBox.blindBox = prize.IsBlindBox;
        figureRevealToyBox.isGoldBox = prize.IsGoldBox;
        figureRevealToyBox.UpdateBoxForCharacter(prize.Kind, prize.Figure);
        prompt.SetActive(true);
        figuredRevealName.Text = prize.Kind.displayName;
        newFigureBacking.SetActive(prize is { IsBlindBox: false, IsSomebodyElses: false });
        CountBadge.SetActive(false);
    }
}
