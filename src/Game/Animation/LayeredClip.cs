namespace Figwick.Animation;

public sealed class LayeredClip;
