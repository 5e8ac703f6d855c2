namespace Figwick.City;

public sealed class CityNPC : Component
{
    public static void Create(SceneObject place, CharacterName character, CityNPCData data) { }
    public void DisableNPC() { }
}
