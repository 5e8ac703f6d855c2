namespace Figwick.Save;

/// <summary>Repaints in one colour that the player may do for nothing.</summary>
public sealed class FreeRepaintSlot(int repaintID, int count)
{
    public int repaintID = repaintID;
    public int count = count;

    public override bool Equals(object? obj) => obj is FreeRepaintSlot other && other.repaintID == repaintID;
    public override int GetHashCode() => repaintID;
}
