namespace Figwick.Core;

/// <summary>Where texts stand that aren't part of the interface. They are searched in this order, and then all others.</summary>
public static class Sheets
{
    public const string Names = "NPCS,FIGS";
    public const string Abilities = "ABILS,CHIPS,ACHVS,LDBS";
    public const string Tutorials = "TUTORIALS";
}
