namespace Figwick.Animation;

/// <summary>An animation as a compositing tool has exported it, frame by frame. Its pictures pivot on their upper left corners.</summary>
public sealed class LayeredDocument : LayeredAnimation
{
    LayeredCompositionNew _composition = new();

    public string document
    {
        get;
        init
        {
            field = value;
            _composition = LayeredDataParser.ParseAnimationData(value).composition;
        }
    } = "";

    public override LayeredCompositionNew composition => _composition;
}
