namespace Figwick.Animation;

/// <summary>Layers that lie on each other and share their frames.</summary>
public sealed class LayeredCompositionNew
{
    readonly List<LayeredLayer?> _layers = [];

    public int id;
    /// <summary>Pixels.</summary>
    public float width, height;
    public int totalFrames;
    public float frameDuration;

    public float duration => frameDuration * totalFrames;
    /// <summary>Each layer at the place of its index, with gaps where there is none.</summary>
    public IReadOnlyList<LayeredLayer?> layers => _layers;
    public int numLayers { get; private set; }
    /// <summary>The layers that show a picture, the topmost first.</summary>
    public IEnumerable<LayeredLayer> footage =>
        _layers.OfType<LayeredLayer>().Where(static layer => layer.type == LayeredLayerType.FOOTAGE);

    public void AddLayer(LayeredLayer layer)
    {
        while (_layers.Count <= layer.index) _layers.Add(null);
        _layers[layer.index] = layer;
        numLayers++;
    }

    public LayeredLayer? GetLayer(int index) => (uint)index < (uint)_layers.Count ? _layers[index] : null;
}
