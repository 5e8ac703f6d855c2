namespace Figwick.Animation;

public class LayeredAnimator : Component;
