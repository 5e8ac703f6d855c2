namespace Figwick.Animation;

public sealed class LayeredAnimation : Resource;
