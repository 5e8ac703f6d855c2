namespace Figwick.Economy;

// The question marks: they fly out in a row, settle, and wait for their taps.
public sealed partial class RiddleEggReveal
{
    const float BetweenMarks = 1 / 12f, ToRowTime = 17 / 60f, InRowTime = 49 / 60f, ToRestTime = 11 / 60f, ClearTime = 0.2f;

    static readonly Vector3 _yolk = new(0, -50, 587.5f);

    public List<RiddleEggRevealQMark> questionMarks = [];
    /// <summary>Between the marks of the row.</summary>
    public float spacing = 50;
    public List<Vector3> questionMarkPositions = [];
    /// <summary>Asks for taps while any mark is shut.</summary>
    public SceneObject tapPrompt;
    public AudioClip duplicateFigClip;
    public AudioClip newFigClip;

    /// <summary>New kinds that are still below their marks. Those open in any order, not in the one in which they were granted.</summary>
    readonly HashSet<CharacterDefinition> _unseenKinds = [];

    IEnumerator<Wait> LetUncover(List<Prize?> contents)
    {
        List<RiddleEggRevealQMark> marks = [.. questionMarks.Take(contents.Count)];
        List<Routine> flights = [];
        for (int i = 0; i < marks.Count; i++)
        {
            marks[i].Init(contents[i]);
            flights.Add(StartRoutine(FlyOut(marks[i].Object, spacing * (i - (marks.Count - 1) / 2f), questionMarkPositions[i])));
            yield return Wait.Seconds(BetweenMarks);
        }
        foreach (Routine flight in flights) yield return flight;

        foreach (RiddleEggRevealQMark mark in marks) mark.uiItem.Pressed += HandleMarkPressed;
        tapPrompt.SetActive(true);
        yield return Wait.Until(() => marks.TrueForAll(static mark => mark.isRevealed));
        tapPrompt.SetActive(false);
    }

    static IEnumerator<Wait> FlyOut(SceneObject mark, float rowX, Vector3 rest)
    {
        mark.LocalPosition = _yolk;
        yield return mark.MoveLocalXTo(rowX, ToRowTime).Ease(Ease.OutSine);
        yield return Wait.Seconds(InRowTime);
        yield return mark.MoveLocalTo(rest, ToRestTime).Ease(Ease.InSine);
    }

    void HandleMarkPressed(InterfaceItem item)
    {
        item.Pressed -= HandleMarkPressed;
        RiddleEggRevealQMark mark = questionMarks.Find(one => one.uiItem == item)!;
        mark.RevealReward();
        switch (mark.reward)
        {
            case FigurePrize figure when _unseenKinds.Remove(figure.Kind):
                WXAudioManager.PlaySound(newFigClip);
                int kindsSeen = Player.instance.charactersAcquired.Count - _unseenKinds.Count;
                NewFigureReveal.Show(figure with { IsNew = true, KindsKnown = kindsSeen });
                break;
            case FigurePrize duplicate:
                WXAudioManager.PlaySound(duplicateFigClip);
                CityRewardReveal.Show([duplicate with { IsNew = false }]);
                break;
            case RepaintPrize repaint:
                CityRewardReveal.Show([repaint]);
                break;
            case MoneyPrize money when AmountForPurse(money) > 0:
                currencyGUI.BumpAmount(money.Amount);
                break;
        }
    }

    IEnumerator<Wait> ClearMarks()
    {
        foreach (RiddleEggRevealQMark mark in questionMarks) mark.animator.Play("qmark_outro_reward");
        yield return Wait.Seconds(ClearTime);
        foreach (RiddleEggRevealQMark mark in questionMarks) mark.ResetReward();
    }
}
