/*
 * Fills one MailMessage from its lines in a story file. The constructor takes the title from the
 * heading; after that each call of Read handles one line, whose verb picks the fields to set.
 */
namespace Figwick.Story;

/// <summary>Reads a mail, and what makes it come.</summary>
sealed class MailReader : RecordReader
{
    readonly MailMessage _mail;

    public MailReader(StoryBook book, MailMessage mail, StoryLine heading) : base(book)
    {
        // Must come before the title is read, because Text builds its key from _mail.uid: mail 7
        // gets MAIL_7_TITLE.
        _mail = mail;
        (mail.title, mail.titleKey) = Text(heading, "TITLE");
    }

    public override void Read(StoryLine line)
    {
        switch (line.verb)
        {
            case "text": (_mail.message, _mail.messageKey) = Text(line, "TEXT"); break;
            case "signed": (_mail.signature, _mail.signatureKey) = Text(line, "SIGNATURE"); break;
            case "gives": _mail.missionUID = MissionUID(line); break;
            case "after":
                int[] missions = Array.ConvertAll(line.List("missions"), MissionUID);
                // The first mission has a field of its own and the rest go into the array: 5, 7, 9
                // gives 5 and [7, 9]. An empty list would throw here.
                _mail.missionUIDRequired = missions[0];
                _mail.additionalMissionUIDsRequired = [.. missions[1..]];
                break;
            case "days": _mail.daysAfter = line.Number(); break;
            case "clock": _mail.timeOfDay = line.Number(); break;
            // This verb, "bought" and "lesson" set the same triggerType, so the last one read
            // wins.
            case "owning": WaitForCount(MailMessage.TriggerType.FigureCollectionSize, line); break;
            case "bought": WaitForCount(MailMessage.TriggerType.FigurePurchaseCount, line); break;
            case "lesson":
                _mail.triggerType = MailMessage.TriggerType.TutorialComplete;
                _mail.tutorialName = line.Word("a name");
                break;
            default: throw line.Unknown("a mail", "text", "signed", "gives", "after", "days", "clock", "owning", "bought", "lesson");
        }
    }

    void WaitForCount(MailMessage.TriggerType trigger, StoryLine line)
    {
        _mail.triggerType = trigger;
        _mail.intValue1 = line.Number();
        // The number is read first; if nothing is left on the line after it, the comparison is "at
        // least".
        _mail.comparison1 = line.isRead ? Comparison.AtLeast : line.Choice<Comparison>();
    }

    (string English, string Key) Text(StoryLine line, string what)
    {
        LocalizedString text = book.AddText(line, "DIALOGUE", $"MAIL_{_mail.uid}_{what}");
        return (text.text, text.key);
    }
}
