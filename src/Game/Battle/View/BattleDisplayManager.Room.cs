namespace Figwick.Battle;

// Many hits come at once, and each must be read: texts keep clear of the window's edges, of portraits and of each other.
public sealed partial class BattleDisplayManager
{
    const float RoomBeside = 12;
    /// <summary>How far down the portrait of the enemy's figure reaches. It would cover a number.</summary>
    const float PortraitHeight = 128;
    // The column of all portraits of a side, in its corner of the window.
    const float WheelHeight = 168, WheelWidth = 62;
    /// <summary>With the accessory's button at its end.</summary>
    const float ColumnHeight = 246;
    /// <summary>The width of the word for a dodge, with the way that the word jumps.</summary>
    const float DodgeWidth = 170;

    /// <summary>
    /// Where a text may go instead, the nearest place first. A step aside counts only half, since it leaves a line free for a word.
    /// </summary>
    static readonly Vector2[] _sidesteps =
    [
        .. from column in Enumerable.Range(-7, 15)
           from row in Enumerable.Range(-6, 13)
           let step = new Vector2(column, row) * 18
           orderby (step with { X = step.X / 2 }).Length(), step.Y descending
           select step,
    ];

    readonly List<(DamageText Text, BattleCharacter Figure, Rect Place)> _shown = [];

    /// <summary>The nearest place for the middle of something so wide, at least so far below the upper edge.</summary>
    static Vector2 FindRoom(Vector2 wanted, float width, float below)
    {
        if (GUICamera.instance is not { } interfaceCamera) return wanted;
        Vector3 corner = interfaceCamera.anchorUpperRight.Position;
        float y = Math.Min(wanted.Y, corner.Y - below);
        bool isBesideEnemies = y > corner.Y - ColumnHeight, isBesidePlayers = y < ColumnHeight - corner.Y;
        float left = width / 2 + (isBesidePlayers ? WheelWidth : RoomBeside) - corner.X;
        float right = corner.X - (isBesideEnemies ? WheelWidth : RoomBeside) - width / 2;
        return new(left > right ? (left + right) / 2 : Math.Clamp(wanted.X, left, right), y);
    }

    /// <summary>A figure's new number takes the place of those that have been read. What else is in the way is stepped around.</summary>
    void KeepApart(DamageText text, BattleCharacter figure)
    {
        foreach ((DamageText other, Component its, _) in _shown)
            if (its == figure && text.isNumber && other is { isNumber: true, isLegible: true, hasBeenRead: true }) other.Leave();
        _shown.RemoveAll(static one => !one.Text.isLegible);

        Rect wanted = text.place;
        Vector2 free = _sidesteps
            .Select(step => FindRoom(wanted.Center + step, wanted.Width, PortraitHeight))
            .MinBy(middle => CoveredArea(Rect.Around(middle, new(wanted.Width, wanted.Height))));
        text.Object.Position += new Vector3(free - wanted.Center, 0);
        // Where there was no room, two numbers would be read as one.
        foreach ((DamageText other, _, Rect place) in _shown)
            if (text.isNumber && other.isNumber && text.place.Contains(place.Center)) other.Leave();
        _shown.Add((text, figure, text.place));
    }

    /// <summary>How much of the texts that are shown would lie under a new one there.</summary>
    float CoveredArea(Rect here) => _shown.Sum(one =>
        Math.Max(0, Math.Min(here.Right, one.Place.Right) - Math.Max(here.X, one.Place.X))
        * Math.Max(0, Math.Min(here.Top, one.Place.Top) - Math.Max(here.Y, one.Place.Y)));
}
