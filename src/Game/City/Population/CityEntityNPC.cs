namespace Figwick.City;

public sealed class CityEntityNPC : CityEntity
{
    public string npcGuid = "";
    public PathNode? nearestNode;
    public string characterName => npcGuid;
    public void FaceTarget(SceneObject target) { }
}
