namespace Figwick.Core;

/// <summary>Where texts stand that aren't part of the interface. Sheets are searched in this order.</summary>
public static class Sheets
{
    public const string Names = "NPCS,FIGS";
    public const string Abilities = "ABILS,CHIPS,ACHVS,LDBS";
    public const string Tutorials = "TUTORIALS";
}
