namespace Figwick.City;

/// <summary>The interface over the city. Others find its pieces here, and clear them away for talks, films and lessons.</summary>
public sealed partial class GameUI : Component
{
    const float BlacknessTime = 0.3f;
    const float SquadShownY = -1, SquadHiddenY = -500;

    static readonly Living<GameUI> _instance = new();

    /// <summary>The map's button.</summary>
    public SceneObject magnifyingGlass;
    public SceneObject vorlanTowerButton;
    public SceneObject pauseButton;
    public PauseScreen pauseScreen;
    public MySquad mySquad;

    public SceneObject wallet;
    public WalletGUI walletGUI;
    public CurrencyGUI rainbowWalletGUI;
    /// <summary>Comes out in talks in which money changes hands.</summary>
    public WalletGUI dialogueWalletGUI;
    public SceneObject looseChangeWarning;
    public CityDialogBox? hotelDialogBox;
    /// <summary>Active while a film of the streets plays.</summary>
    public SceneObject film;

    /// <summary>Where things fly that the hero has found.</summary>
    public SceneObject missionFlagIcon;
    /// <summary>The camera that shows <see cref="missionFlagIcon"/>.</summary>
    public Camera missionRevealCamera;
    /// <summary>Shows the layer "UI2", and stays on when the camera of the layer "UI" is switched off.</summary>
    public Camera guiCamera2;
    public SceneObject dialogueSystemParent;
    public CinemaBars cinemaBarTop, cinemaBarBottom;
    public SpriteRenderer blackness;

    /// <summary>None outside the cities.</summary>
    public static GameUI? instance => _instance.Value;

    /// <summary>As last asked for; they may still be on their way.</summary>
    public bool showingCinemaBars { get; private set; }
    public SceneObject mySquadGO => mySquad.Object;

    /// <param name="t">Seconds.</param>
    public void ShowCinemaBars(float t)
    {
        cinemaBarTop.ShowCinemaBars(t);
        cinemaBarBottom.ShowCinemaBars(t);
        showingCinemaBars = true;
    }

    /// <param name="t">Seconds.</param>
    public void HideCinemaBars(float t)
    {
        cinemaBarTop.HideCinemaBars(t, 0);
        cinemaBarBottom.HideCinemaBars(t, 0);
        showingCinemaBars = false;
    }

    public void ShowBlackness() => FadeBlackness(1).Complete();
    public void FadeInBlackness() => FadeBlackness(1);
    public void FadeOutBlackness() => FadeBlackness(0).OnDone(() => blackness.Visible = false);

    public void ShowAll()
    {
        ShowButtonsAndSquad(true);
        Communicator.instance?.SetCommunicatorShown(true, animate: true);
    }

    /// <param name="animate">Whether the communicator slides away.</param>
    public void HideAll(bool animate)
    {
        ShowButtonsAndSquad(false);
        Communicator.instance?.SetCommunicatorShown(false, animate);
    }

    public void HideAllButCommunicator()
    {
        ShowButtonsAndSquad(false);
        Communicator.instance?.SetCommunicatorShown(true, animate: true);
    }

    /// <summary>Shows all but the tower's button, whose place the map's button takes.</summary>
    public void ShowOnlyMapButton()
    {
        ShowAll();
        magnifyingGlass.Position = vorlanTowerButton.Position;
        vorlanTowerButton.SetActive(false);
    }

    public void ShowMySquad() => PutSquadAt(SquadShownY);
    /// <summary>
    /// Hides the bar with the player's party. If the bar is open, it closes first, and so brings the communicator back. To hide both, hide
    /// the bar first.
    /// </summary>
    public void HideMySquad()
    {
        mySquad.HideNow();
        PutSquadAt(SquadHiddenY);
    }

    protected override void OnCreated() => _instance.Value = this;

    void ShowButtonsAndSquad(bool show)
    {
        magnifyingGlass.SetActive(show && CityController.instance is not { isInterior: true });
        vorlanTowerButton.SetActive(show);
        wallet.SetActive(show);
        if (show) ShowMySquad();
        else HideMySquad();
    }

    void PutSquadAt(float y)
    {
        Tween.Kill(mySquadGO);
        mySquadGO.LocalPosition = new(mySquadGO.LocalPosition.X, y, 0);
    }

    Tween FadeBlackness(float opacity)
    {
        Tween.Kill(blackness);
        blackness.Visible = true;
        // The blackness stays below rewards that are still shown, so that they close upon the dark.
        blackness.Object.SetLayer(MissionRewards.areShown ? Layer.UI3 : Layer.UI4);
        return blackness.FadeTo(opacity, BlacknessTime).Ease(Ease.InCubic);
    }
}
