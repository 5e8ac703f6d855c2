namespace Figwick.City;

/// <summary>Changes a node of the streets with the story: bars it, or has it stop, teleport or greet whoever comes by.</summary>
public sealed class CityEntityPathNode : CityEntity
{
    CityEntityStatePathNode.PathNodeOverrideSettings _original;

    public List<CityEntityStatePathNode> states = [];
    public PathNode pathNode;

    public override IReadOnlyList<CityEntityState> allStates => states;

    protected override void OnStart()
    {
        _original = CityEntityStatePathNode.PathNodeOverrideSettings.Of(pathNode);
        base.OnStart();
    }

    protected override void InitState(CityEntityState state)
    {
        _original.ApplyTo(pathNode);
        ((CityEntityStatePathNode)state).overrideSettings.ApplyTo(pathNode);
    }

    protected override void InitNullState() => _original.ApplyTo(pathNode);
}
