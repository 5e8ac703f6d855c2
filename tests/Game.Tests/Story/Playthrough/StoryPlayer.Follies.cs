using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// Somebody who does whatever harms them most, where the game lets them.
sealed partial class StoryPlayer
{
    /// <summary>Game minutes from a folly to the next story mission's end.</summary>
    const int LongestRecovery = 240;

    readonly HashSet<string> _refused = [];
    /// <summary>The story missions at whose beginning it has thrown everything away.</summary>
    readonly HashSet<int> _follies = [];
    double _lastFolly;

    /// <summary>
    /// As a story mission begins it feeds and pawns all figures but the weakest, spends all coins on what is of no use, and ends up wherever the last
    /// taxi has taken it. It says no to each question first. What the story then needs it must earn.
    /// </summary>
    public Predicate<Mission>? IsFoolishAt { get; init; }
    public int FollyCount => _follies.Count;
    /// <summary>Minutes of the game's time since it has last thrown everything away.</summary>
    public double MinutesSinceFolly => _follies.Count == 0 ? 0 : _logbook.Minutes - _lastFolly;

    IEnumerable<Errand> Follies()
    {
        // Between two missions a film may be about to begin.
        if (IsFoolishAt is null || StoryMission is not { } mission || _follies.Contains(mission.uid) || !IsFoolishAt(mission)) yield break;
        yield return new("throw everything away", () =>
        {
            _follies.Add(mission.uid);
            ThrowEverythingAway();
        });
    }

    void ThrowEverythingAway()
    {
        FeedParty();
        do PawnAllButWeakest();
        while (SpendAll());
        while (Player.currency >= Fare && TaxiRides().FirstOrDefault() is { } ride) Run(ride.Errand);
        (_price, _lastFolly) = (0, _logbook.Minutes);
        note($"  {Player.currency} coins are left, and {Player.characters[0].characterDefinition.characterName} {Player.characters[0].level}");
    }

    /// <summary>Feeds all of the party but one to a figure that is pawned next.</summary>
    void FeedParty()
    {
        while (Player.activeParty.Count > 1 && Favourite is { } eater)
        {
            Feed(eater, Player.activeParty.Where(figure => figure != eater).MaxBy(Strength)!);
            Settle();
        }
    }

    void PawnAllButWeakest()
    {
        if (Player.characters.Count == 1 || !GameUI.instance!.vorlanTowerButton.IsActive) return;
        Character kept = Player.characters.MinBy(Strength)!;
        EnterTower("Toybox");
        Press("Party1");
        while (Player.characters.Count > 1)
        {
            TurnPages("NextFigure", () => Tower.characterView.character != kept);
            Press("Pawn");
            Press("Confirm");
        }
        Settle();
    }

    /// <summary>Spends all coins in the shops that are open here, always on the box by which it loses most.</summary>
    /// <returns>Whether there was anything to buy.</returns>
    bool SpendAll()
    {
        int before = Player.currency;
        foreach (int shop in ShopEntrances().Select(entrance => entrance.ShopUID).ToList())
        {
            // The street may have changed meanwhile.
            if (ShopEntrances().FirstOrDefault(entrance => entrance.ShopUID == shop) is not { Enter: { } enter }) continue;
            enter();
            while (TryToBuy(box => box.Cost() <= Player.currency, LossBy)) _game.Step();
            Settle();
        }
        note($"  has spent {before - Player.currency} coins");
        return Player.currency < before;

        // The pawnshop gives back half of a figure's price, up to a limit.
        static float LossBy(ShopToyBox box) => box.toyType != ToyType.Figure ? box.Cost()
            : box.Cost() - Math.Min(box.Cost() / 2, GameManager.instance.gameSettings.maxPawnAmount);
    }

    InterfaceItem AnswerTo(PopupDialog question)
    {
        bool refuses = IsFoolishAt is not null && question.cancelButton.Object.IsActive && _refused.Add(question.descriptionText.Text);
        return refuses ? question.cancelButton : question.confirmButton;
    }
}
