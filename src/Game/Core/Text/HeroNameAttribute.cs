namespace Figwick.Core;

/// <summary>A hero whom the player can walk the city as, in capitals.</summary>
public sealed class HeroNameAttribute : ValueCheckAttribute
{
    public override string? Mistake(object value)
    {
        string[] heroes = [.. Enum.GetNames<CityCharacterType>().Select(name => name.ToUpperInvariant())];
        return heroes.Contains(value) ? null : $"\"{value}\" is none of {string.Join(", ", heroes)}";
    }
}
