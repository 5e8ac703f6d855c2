namespace Figwick.Animation;

public enum LayeredLayerType { COMPOSITION, FOOTAGE }

public enum LayeredLayerBlendingType { NORMAL, ADD }

/// <summary>One picture of a composition, with its state at every frame. Only footage is ever drawn.</summary>
public sealed class LayeredLayer
{
    const int EndingLength = 4;

    /// <summary>Of the nested composition that a composition layer stands for.</summary>
    public int id;
    /// <summary>1 is the topmost layer.</summary>
    public int index = -1;
    /// <summary>The index of the layer that it moves and turns with; 0 for none.</summary>
    public int parent;
    public int width = 1;
    public int height = 1;
    public string name = "";
    public LayeredLayerType type;
    public LayeredLayerBlendingType blending;
    /// <summary>The layer shows from the first of these frames on, and no longer at the second.</summary>
    public int inFrame, outFrame;
    public float inTime, outTime;
    /// <summary>The picture's file name, with an ending of three letters.</summary>
    public string source = "";
    /// <summary>The animator's tint leaves it alone.</summary>
    public bool hasStaticMaterial;

    public List<LayeredFrame> frames { get; } = [];
    public string sourceNoExt => field ??= source[..Math.Max(0, source.Length - EndingLength)];

    public bool IsShownAt(int frame) => inFrame <= frame && frame < outFrame;

    public LayeredFrame? GetFrame(int index) => (uint)index < (uint)frames.Count ? frames[index] : null;

    public void AddFrame(LayeredFrame frame) => frames.Add(frame);

    public void SetFrames(List<LayeredFrame> newFrames)
    {
        frames.Clear();
        frames.AddRange(newFrames);
    }

    public void SetInOutTime(float timeIn, float timeOut, LayeredCompositionNew comp)
    {
        inTime = timeIn;
        outTime = timeOut;
        inFrame = (int)MathF.Round(timeIn / comp.frameDuration);
        outFrame = (int)MathF.Round(timeOut / comp.frameDuration);
        // Nobody means a layer to blink out for the very last frame.
        if (outFrame + 1 == comp.totalFrames) outFrame = comp.totalFrames;
    }
}
