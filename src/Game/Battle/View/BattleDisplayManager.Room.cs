namespace Figwick.Battle;

// Many hits come at once, and each must be read: texts keep clear of the window's edges, of portraits and of each other.
public sealed partial class BattleDisplayManager
{
    const float RoomBeside = 12;
    /// <summary>So far down hangs the portrait of the enemy's figure, which would cover a number.</summary>
    const float PortraitHeight = 128;
    // The column of all portraits of a side, in its corner of the window.
    const float WheelHeight = 168, WheelWidth = 62;
    /// <summary>Of a dodge's word, with the way that it jumps.</summary>
    const float DodgeWidth = 170;

    readonly List<(DamageText Text, Component Figure)> _shown = [];

    protected override void OnStart() => BattleController.instance?.BattleEnded += ClearTexts;

    // Or they would float over the face of the winner, who fills the screen now.
    void ClearTexts() => _shown.ForEach(one => one.Text.Leave());

    static void KeepInWindow(DamageText text)
    {
        Rect place = text.placeWithShout;
        Vector2 free = FindRoom(place.Center, place.Width, PortraitHeight);
        text.Object.Position += new Vector3(free - place.Center, 0);
    }

    /// <summary>The nearest place for the middle of something so wide, at least so far below the upper edge.</summary>
    static Vector2 FindRoom(Vector2 wanted, float width, float below)
    {
        if (GUICamera.instance is not { } interfaceCamera) return wanted;
        Vector3 corner = interfaceCamera.anchorUpperRight.Position;
        float y = Math.Min(wanted.Y, corner.Y - below);
        bool isBesideEnemies = y > corner.Y - WheelHeight, isBesidePlayers = y < WheelHeight - corner.Y;
        float left = width / 2 + (isBesidePlayers ? WheelWidth : RoomBeside) - corner.X;
        float right = corner.X - (isBesideEnemies ? WheelWidth : RoomBeside) - width / 2;
        return new(left > right ? (left + right) / 2 : Math.Clamp(wanted.X, left, right), y);
    }

    /// <summary>A figure's new number takes the place of its last one. What else is in the way is climbed over.</summary>
    void KeepApart(DamageText text, Component figure)
    {
        _shown.RemoveAll(static one => !one.Text.isLegible);
        foreach ((DamageText other, Component its) in _shown)
            if (its == figure && text.isNumber && other.isNumber) other.Leave();
        _shown.RemoveAll(static one => !one.Text.isLegible);

        foreach ((DamageText other, _) in _shown.OrderBy(one => one.Text.place.Y))
        {
            (Rect here, Rect there) = (text.place, other.place);
            if (here.X < there.Right && there.X < here.Right && here.Y < there.Top && there.Y < here.Top)
                text.Object.Position += new Vector3(0, there.Top - here.Y, 0);
        }
        _shown.Add((text, figure));
    }
}
