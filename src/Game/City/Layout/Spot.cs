namespace Figwick.City;

/// <summary>
/// Stands its object at an address of the scene's <see cref="Town"/>, while the scene loads. A <see cref="PathNode"/> on the object is
/// joined to the street where it stands; one below the object is taken out and put in front of it.
/// </summary>
public sealed class Spot : Component
{
    public Address? on;
    /// <summary>Makes a node of this name in front of it.</summary>
    public string node = "";

    /// <summary>Why its address leads nowhere, for the content check; none once it stands there.</summary>
    internal string? mistake { get; set; }
    internal Site? site { get; private set; }

    /// <summary>On a lot it is turned to face the street as well.</summary>
    internal void MoveTo(Site site)
    {
        this.site = site;
        Object.Position = Town.ToWorld(site.Point, Object.Position.Y);
        if (site.IsLot) Object.LocalEuler += new Vector3(0, Plane2D.Heading(site.Away), 0);
    }
}

public enum StreetSide { Road, North, South, East, West }

/// <summary>
/// "Quay 12" is on the road, 12 units from that street's first point; "Quay 12 north" on its pavement; "Quay 12 north lot" behind that.
/// The name of another spot's object may stand for street and distance: "ToyShop", "ToyShop road", "ToyShop -3 north".
/// </summary>
public sealed record Address(string Name, float Distance = 0, StreetSide? Side = null, bool IsLot = false)
{
    const string Examples = "an address such as \"Quay 12\", \"Quay 12 north\", \"Quay 12 north lot\" or \"ToyShop -3 south\"";

    public static Address Parse(string text)
    {
        if (text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, .. var words]) throw new FormatException(Examples);
        var address = new Address(name);
        foreach (string word in words)
        {
            if (float.TryParse(word, out float distance)) address = address with { Distance = distance };
            else if (Enum.TryParse(word, ignoreCase: true, out StreetSide side)) address = address with { Side = side };
            else if (word == "lot" && address.Side > StreetSide.Road) address = address with { IsLot = true };
            else throw new FormatException(Examples);
        }
        return address;
    }
}
