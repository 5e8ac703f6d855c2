namespace Figwick.Tutorial;

/// <summary>
/// Shows that a button is to be held: the ring round it fills while a finger rests there, be it the player's or that of the hand which
/// shows it, and runs empty when that leaves too soon.
/// </summary>
public sealed class HoldRing : Component
{
    public const string Path = "Prefabs/GUI/Tutorial/HoldRing";
    /// <summary>Seconds from a full ring to an empty one.</summary>
    const float EmptyingTime = 0.35f;

    public DialSprite filling;

    AbilityButton _shown;
    TutorialHands _hand;
    bool _isEmptying;

    /// <param name="shown">The one that the hand holds. The player may hold any other of its bar.</param>
    public void Init(AbilityButton shown, TutorialHands hand)
    {
        (_shown, _hand, _isEmptying) = (shown, hand, false);
        filling.Filled = 0;
        Surround(shown);
        PointHand();
    }

    /// <summary>A finger has left too soon: the hand shows it anew, in a way that is noticed.</summary>
    public void ShowAgain()
    {
        PointHand();
        _hand.Object.Jump();
        Object.Jump();
    }

    protected override void OnStep()
    {
        if (_shown.actionMeter.abilityButtons.Find(static button => button.heldPart > 0) is { } held)
        {
            Surround(held);
            filling.Filled = held.heldPart;
            _isEmptying = true;
        }
        else if (_isEmptying || !_hand.isHolding) RunEmpty();
        else filling.Filled = Math.Min(1, filling.Filled + Time.RealDelta / GameManager.instance.gameSettings.buttonLongPressTime);
    }

    void PointHand() => _hand.ShowHold(_shown.uiItem.Object.Position, () => filling.Filled >= 1);

    void RunEmpty()
    {
        filling.Filled = Math.Max(0, filling.Filled - Time.RealDelta / EmptyingTime);
        if (filling.Filled > 0) return;
        _isEmptying = false;
        Surround(_shown);
    }

    void Surround(AbilityButton button) => Object.Position = button.uiItem.Object.Position;
}
