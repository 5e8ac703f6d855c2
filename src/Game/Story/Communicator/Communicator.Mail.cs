namespace Figwick.Story;

// A letter becomes a candidate when its trigger holds, is delivered at a second of the clock, and rings until it has been read.
public sealed partial class Communicator
{
    const float SignatureGap = 20;
    /// <summary>From the signature's upper edge to the end of the page.</summary>
    const float SignatureRoom = 28;

    public SceneObject mailBadge;
    public Label mailNumber;
    public CommunicatorWindow mailWindow;
    public Label mailPopUpTitle, mailPopUpDescr, mailPopUpSignature, mailPopUpNewMsgs;

    readonly List<MailMessage> _mailMessagesForDay = [];
    /// <summary>The unread letters that have rung, oldest first.</summary>
    readonly List<int> _currentMail = [];
    int _currentMailIndex;
    /// <summary>The mission that a letter has given since the window opened.</summary>
    int? _addedMailMissionUid;

    /// <param name="updateDaily">Also rings for unread letters, and looks for new ones.</param>
    public void UpdateMail(bool updateDaily)
    {
        int unread = Player.totalUnreadMail;
        mailBadge.SetActive(unread > 0);
        mailNumber.Text = unread.ToString();
        mailPopUpNewMsgs.Text = Texts.Get("NEWMESSAGES", Texts.InterfaceSheets, unread);
        if (!updateDaily) return;
        foreach (MailMessage message in Communications.mail)
        {
            if (Player.GetMailData(message.uid) is not null) CheckMailUID(message.uid);
            else if (!_mailMessagesForDay.Contains(message) && IsTriggered(message)) AddCandidate(message);
        }
    }

    public void CheckForMailEvents()
    {
        for (int i = _mailMessagesForDay.Count - 1; i >= 0; i--)
        {
            MailMessage message = _mailMessagesForDay[i];
            bool isEarly = message.triggerType == MailMessage.TriggerType.Mission && currentTime < message.timeOfDay;
            if (isEarly || !IsTriggered(message)) continue;
            _mailMessagesForDay.RemoveAt(i);
            Player.AddMail(message.uid);
        }
    }

    public void OnClickMail()
    {
        StopHero();
        if (mailWindow.isOpen)
        {
            OnClickCloseMail();
            return;
        }
        mailWindow.Open();
        _addedMailMissionUid = null;
        if (_currentMail is [var unread, ..]) Read(unread);
        else if (_currentMailIndex < Player.activeMail.Count) Read(Player.activeMail[_currentMailIndex].uid);
        else ShowLetter("", Texts.Get("NOEMAILS"), "");
        UpdateMail(updateDaily: true);
        // Other unread letters have just rung, and made the antenna blink.
        antenna.HoldWindow(AntennaColor.Green);
        AnnounceOpening();
    }

    /// <summary>Goes on to the mission that a letter has given.</summary>
    public void OnClickCloseMail()
    {
        mailWindow.Close();
        antenna.Hide();
        AnnounceClosing();
        if (_addedMailMissionUid is not { } uid) return;
        _addedMailMissionUid = null;
        if (CoreGameTutorial.instance is { isTeachingCommunicator: true }) return;
        ActivateMissions();
        ShowInList(uid);
    }

    public void OnClickMailLeft() => TurnPage(-1);
    public void OnClickMailRight() => TurnPage(1);

    public void UpdateMailPopUpWithUID(int mailUID)
    {
        if (Communications.GetMailMessage(mailUID) is { } message)
            ShowLetter(message.TitleText, message.MessageText, message.SignatureText);
        _currentMailIndex = Math.Max(0, Player.GetMailIndex(mailUID));
        UpdateMail(updateDaily: false);
    }

    void AddCandidate(MailMessage message)
    {
        _mailMessagesForDay.Add(message);
        if (message.triggerType == MailMessage.TriggerType.Mission)
            Log.Info($"Completed missions required for {message.title} email, adding to mail messages for the day....");
    }

    /// <summary>Whether the letter is due, whatever the time of day.</summary>
    bool IsTriggered(MailMessage message) => message.triggerType switch
    {
        MailMessage.TriggerType.Mission =>
            Player.GetMissionCompletedData(message.missionUIDRequired) is { } done && currentDay >= done.dayCompleted + message.daysAfter
            && message.additionalMissionUIDsRequired.TrueForAll(Player.HasMissionCompleted),
        MailMessage.TriggerType.FigurePurchaseCount =>
            ComparisonUtil.IsComparisonValid(Player.playerStats.numFiguresPurchased, message.comparison1, message.intValue1),
        MailMessage.TriggerType.FigureCollectionSize =>
            ComparisonUtil.IsComparisonValid(Player.characters.Count, message.comparison1, message.intValue1),
        _ => message.tutorialName is { } lesson && TutorialManager.instance?.IsTutorialComplete(lesson) == true,
    };

    /// <summary>Rings for a letter, unless it has been read.</summary>
    void CheckMailUID(int mailUID)
    {
        if (Player.GetMailData(mailUID) is not { viewed: false }) return;
        Ring(AntennaColor.Green);
        Sound("ringtone_newemail");
        if (!_currentMail.Contains(mailUID)) _currentMail.Add(mailUID);
    }

    void TurnPage(int step)
    {
        int count = Player.activeMail.Count;
        if (count > 0) Read(Player.activeMail[(_currentMailIndex + step + count) % count].uid);
        UpdateMail(updateDaily: true);
        antenna.HoldWindow(AntennaColor.Green);
    }

    void Read(int mailUID)
    {
        _currentMail.Remove(mailUID);
        if (Player.GetMailData(mailUID) is { viewed: false }) Player.ViewMail(mailUID);
        UpdateMailPopUpWithUID(mailUID);
    }

    void ShowLetter(string title, string body, string signature)
    {
        mailPopUpTitle.Text = title;
        mailPopUpDescr.Text = body;
        mailPopUpSignature.Text = signature;
        float end = mailPopUpDescr.Object.LocalPosition.Y + mailPopUpDescr.PlaceOf(mailPopUpDescr.CharacterCount).Y - SignatureGap;
        mailPopUpSignature.Object.LocalPosition = mailPopUpSignature.Object.LocalPosition with { Y = end };
        mailWindow.Fit(SignatureRoom - end);
        mailWindow.scroller.Value = 0;
    }

    void HandleMailAdded(int mailUID)
    {
        CheckMailUID(mailUID);
        UpdateMail(updateDaily: false);
        Player.Save();
        CheckForCompletedMissions();
    }

    void HandleMailViewed(int mailUID)
    {
        UpdateMail(updateDaily: false);
        if (Communications.GetMailMessage(mailUID) is not { missionUID: >= 0 } message) return;
        Player.AddMission(message.missionUID);
        _addedMailMissionUid = message.missionUID;
    }

    void HandleCharacterAdded(Character character) => UpdateMail(updateDaily: true);

    void HandleTriggerSet(string trigger)
    {
        UpdateMail(updateDaily: true);
        CheckForMailEvents();
    }
}
