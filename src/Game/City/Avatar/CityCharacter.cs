namespace Figwick.City;

/// <summary>The hero that the player walks the city as.</summary>
public sealed partial class CityCharacter : Component
{
    static readonly WorldValue<CityCharacterType> _characterType = new(() => CityCharacterType.Dovrel);

    public static CityCharacterType characterType { get => _characterType.Value; set => _characterType.Value = value; }

    public static CharacterName DovrelType => characterType switch
    {
        CityCharacterType.Pelmot => CharacterName.Pelmot,
        CityCharacterType.Vessin => CharacterName.Vessin,
        CityCharacterType.Kolvira => CharacterName.Kolvira,
        CityCharacterType.Tarnex => CharacterName.Tarnex,
        _ => CharacterName.Dovrel,
    };
}
