namespace Figwick.Figures;

// Any colour can be sprayed on. One that the figure owns stays; any other is only tried, and then offered.
public sealed partial class RepaintController
{
    const string SprayRoutine = "spray", SpraySound = "repaintSpray";
    /// <summary>Until the cloud is thick enough to hide the change.</summary>
    const float CoverTime = 0.2f;

    public SceneObject repaintButtonSelector;
    /// <summary>The first is the kind's own colours. Colours for which there is no button aren't offered.</summary>
    public List<RepaintColorButton> repaintButtons = [];
    public SceneObject repaintSprayGroup;
    public List<SprayCan> sprayCans = [];
    public float sprayDuration = 1;
    public AudioClip sfxSprayPaint;

    /// <summary>The colour that was tapped last; none for the kind's own.</summary>
    public RepaintColorSlot? currentRepaintSlot { get; private set; }

    List<RepaintColorSlot> Colors => Figure.characterDefinition.repaintSlots;

    void OfferColors()
    {
        repaintButtons[0].InitAsNoColorButton();
        for (int i = 1; i < repaintButtons.Count; i++)
        {
            RepaintColorSlot? color = Colors.ElementAtOrDefault(i - 1);
            repaintButtons[i].Object.SetActive(color is not null);
            if (color is not null) repaintButtons[i].Init(color, Figure, isCharacterView: false);
        }
        repaintButtonSelector.SetActive(true);
    }

    /// <summary>Shows prices, ticks and locks anew; what is highlighted stays so.</summary>
    void RefreshColorButtons()
    {
        foreach (RepaintColorButton button in repaintButtons) button.SetPurchased(Player.HasPurchasedRepaintColor(Figure, button.id));
    }

    void HandleFreeRepaintSlotUpdated(int colorID)
    {
        RefreshRepaintNewTag();
        if (!figurePlacedSettled) return;
        RefreshColorButtons();
        if (buyButton.Object.IsActive || limitedEditionLockMessage.IsActive) ShowOffer(currentRepaintSlot!);
    }

    void ChooseColor(RepaintColorButton chosen)
    {
        if (!figurePlacedSettled || showingOff) return;
        StopSpraying();
        HideOffer();
        foreach (RepaintColorButton button in repaintButtons) button.SetHighlightActive(button == chosen);
        currentRepaintSlot = chosen.currentColorSlot;
        foreach (SprayCan can in sprayCans) can.Fill(chosen.colorWheelSprite.Sprite!);
        StartRoutine(StartRepaint(currentRepaintSlot), SprayRoutine);
    }

    IEnumerator<Wait> StartRepaint(RepaintColorSlot? color)
    {
        mySquad.EnableSlotButtons(false);
        repaintSprayGroup.SetActive(true);
        WXAudioManager.instance?.PlayClip(sfxSprayPaint, SpraySound, group: WXAudioManager.SFX_GROUP, ignoreLastPlayTime: true);
        bool isOwned = color is null || Player.HasPurchasedRepaintColor(Figure, color.id);
        if (isOwned) Wear(color);

        yield return Wait.Seconds(CoverTime);
        if (color is null) dragFigure!.UpdateTextureToOriginalTexture();
        else dragFigure!.Paint(color);
        yield return Wait.Seconds(sprayDuration - CoverTime);

        if (!isOwned) ShowOffer(color!);
        repaintSprayGroup.SetActive(false);
        mySquad.EnableSlotButtons(true);
    }

    void Wear(RepaintColorSlot? color)
    {
        Player.SetRepaintColorPreference(Figure, color?.id ?? 0);
        RefreshColorButtons();
    }

    void StopSpraying()
    {
        StopRoutine(SprayRoutine);
        StopSpraySound();
        repaintSprayGroup.SetActive(false);
    }

    static void StopSpraySound() => WXAudioManager.instance?.StopById(SpraySound);
}
