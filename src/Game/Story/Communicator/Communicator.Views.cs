namespace Figwick.Story;

// The little screen shows one view at a time. The arrows below it change the view, and the antenna tells what is waiting.
public sealed partial class Communicator
{
    public enum ViewType { DayNight, Mail, Missions, FlashSale, MVK }

    public SceneObject dayNight, mail, missions, morvask;
    public SpriteRenderer leftBtnSprite, rightBtnSprite;
    public CommunicatorAntenna antenna;
    public Label missionsText, missionsNumber;
    /// <summary>Its parent is the flash sale's view.</summary>
    public Label flashSaleTimerText;
    /// <summary>Slides the device in and out.</summary>
    public Animator animator;
    /// <summary>Shakes the device when it rings. An animator of its own, so that a device that is away stays away.</summary>
    public Animator vibrator;

    const string HiddenState = "communicator_hide_intro", ShownState = "communicator_hide_outro";

    ViewType _prevViewType;

    /// <summary>Content decides which one comes first.</summary>
    public ViewType activeViewType =>
        dayNight.IsActive ? ViewType.DayNight
        : mail.IsActive ? ViewType.Mail
        : missions.IsActive ? ViewType.Missions
        : morvask.IsActive ? ViewType.MVK
        : ViewType.FlashSale;
    /// <summary>On the screen, or on its way there.</summary>
    public bool isShown { get; private set; } = true;
    public bool inFlashSaleMode { get; private set; }
    /// <summary>The seconds that are left of the sale.</summary>
    [NotContent]
    public float flashSaleTimer
    {
        get;
        set
        {
            field = value;
            flashSaleTimerText.Text = TimeLeft.InMinutes((int)value);
        }
    }

    /// <summary>While a window of the device is open, the clock stands and the city takes no taps.</summary>
    public bool PopUpActive => MissionScrollerActive() || MailScrollerActive() || MVKCityMenuActive();

    public bool MissionScrollerActive() => missionsWindow.isSeen;
    public bool MailScrollerActive() => mailWindow.isSeen;

    public void SetCommunicatorShown(bool show, bool animate)
    {
        if (show == isShown) return;
        isShown = show;
        SlideTo(show ? ShownState : HiddenState, animate);
        if (show)
        {
            RefreshIndicators();
            CheckForPinnedMission();
        }
        else
        {
            antenna.Hide();
            HidePopUps();
        }
    }

    void SlideTo(string state, bool animate)
    {
        // The device may have been sent the other way in this very frame, which its state shows only after this.
        animator.Apply();
        if (!animate) animator.Play(state, from: 1);
        // On its way there already, it goes on.
        else if (animator.IsName(state)) animator.Play(state);
        // Half-way in or out it turns round where it is.
        else animator.Play(state, from: 1 - Math.Min(1, animator.NormalizedTime));
    }

    /// <summary>Closes the device's windows, and takes the tickers away.</summary>
    public void HidePopUps()
    {
        // The antenna is joined to the open window.
        if (PopUpActive) antenna.Hide();
        cityController?.pinchZoomer.ReleasePan(this);
        missionsWindow.Close();
        LowerMissionTicker();
        HideNewsTicker();
        mailWindow.Close();
        mvkCityMenu.Hide(fireExitEvent: false);
    }

    public void ActivateDayNightView()
    {
        SwitchTo(ViewType.DayNight);
        if (activeNewsFlash is null)
        {
            RefreshIndicators();
            return;
        }
        antenna.Shine(AntennaColor.Blue);
        ShowActiveNews();
    }

    public void ActivateMail()
    {
        SwitchTo(ViewType.Mail);
        RefreshIndicators();
        if (_currentMail.Count > 0) Sound("emailscreen_newmessage");
    }

    public void ActivateMissions()
    {
        SwitchTo(ViewType.Missions);
        CheckForPinnedMission();
        RefreshIndicators();
    }

    public void ActivateMorvask() => SwitchTo(ViewType.MVK);

    public void StartFlashSale() => inFlashSaleMode = true;
    public void ShowFlashSaleTimer(float duration) => ActivateFlashSale(duration);
    public void AddFlashSaleTime(float timeAdded) => flashSaleTimer += timeAdded;

    public void ActivateFlashSale(float duration)
    {
        SwitchTo(ViewType.FlashSale);
        flashSaleTimer = duration;
    }

    public void EndFlashSale()
    {
        inFlashSaleMode = false;
        Activate(_prevViewType);
    }

    public void OnClickLeft() => TurnView(1);
    public void OnClickRight() => TurnView(-1);
    public void OnDownLeft() => ShowArrow(leftBtnSprite, "gui_communicator_button_left_press");
    public void OnUpLeft() => ShowArrow(leftBtnSprite, "gui_communicator_button_left");
    public void OnDownRight() => ShowArrow(rightBtnSprite, "gui_communicator_button_right_press");
    public void OnUpRight() => ShowArrow(rightBtnSprite, "gui_communicator_button_right");

    /// <summary>A blinking antenna leads to what it announces.</summary>
    public void OnClickLight()
    {
        if (inFlashSaleMode) return;
        if (antenna.Blinks(AntennaColor.Purple))
        {
            ActivateMissions();
            OnClickMissions();
        }
        else if (antenna.Blinks(AntennaColor.Green))
        {
            ActivateMail();
            OnClickMail();
        }
    }

    public void ShowCurrentTicker()
    {
        if (activeViewType == ViewType.DayNight && !IsNewsTickerUp) OnClickClock();
        if (activeViewType != ViewType.Missions) return;
        HideMissionTicker();
        CheckForPinnedMission();
    }

    public void CheckForUnreadMail()
    {
        if (_currentMail.Count > 0) antenna.Blink(AntennaColor.Green);
        else if (!PopUpActive) antenna.Hide();
    }

    public void CheckForCompletedMissions()
    {
        int rewards = Player.activeMissions.Count(record => record.awaitsCollection);
        // Of the story's missions only this one is listed, so the others don't count.
        MissionData? story = StoryRecord;
        int count = rewards > 0 ? rewards
            : Player.activeMissions.Count(record => record == story || TypeOf(record) != MissionType.Story);
        missionsText.Key = (rewards > 0 ? "REWARD" : "MISSION") + (count == 1 ? "" : "_PLURAL");
        missionsNumber.Text = count.ToString();
        missionsNumber.Color = rewards > 0 ? new(1, 0.92f, 0.02f) : Color.White;
        if (rewards > 0) antenna.Blink(AntennaColor.Purple, keepsTail: true);
    }

    // In this order, so that a reward beats mail.
    void RefreshIndicators()
    {
        CheckForUnreadMail();
        CheckForCompletedMissions();
    }

    void Ring(AntennaColor color)
    {
        vibrator.Play("communicator_vibrate", from: 0);
        antenna.Blink(color);
    }

    void SwitchTo(ViewType view)
    {
        _prevViewType = activeViewType;
        dayNight.SetActive(view == ViewType.DayNight);
        mail.SetActive(view == ViewType.Mail);
        missions.SetActive(view == ViewType.Missions);
        flashSaleTimerText.Object.Parent!.SetActive(view == ViewType.FlashSale);
        morvask.SetActive(view == ViewType.MVK);
        HidePopUps();
    }

    void Activate(ViewType view)
    {
        switch (view)
        {
            case ViewType.DayNight: ActivateDayNightView(); break;
            case ViewType.Mail: ActivateMail(); break;
            case ViewType.Missions: ActivateMissions(); break;
            case ViewType.MVK: ActivateMorvask(); break;
        }
    }

    void TurnView(int step)
    {
        StopHero();
        if (inFlashSaleMode) return;
        Sound("screenswitchbutton");
        List<ViewType> ring = [ViewType.DayNight, ViewType.Mail, ViewType.Missions];
        if (IsVersusInReach) ring.Add(ViewType.MVK);
        if (ring.IndexOf(activeViewType) is >= 0 and var shown) Activate(ring[(shown + step + ring.Count) % ring.Count]);
    }

    void ShowArrow(SpriteRenderer arrow, string sprite)
    {
        if (!inFlashSaleMode) arrow.SpriteName = sprite;
    }

    void AnnounceOpening()
    {
        Sound("windowopen");
        cityController?.pinchZoomer.HoldPan(this);
    }

    void AnnounceClosing()
    {
        Sound("windowclose");
        cityController?.pinchZoomer.ReleasePan(this);
    }
}
