namespace Figwick.Animation;

public class LayeredController : Component;

public sealed class LayeredControllerKit : LayeredController
{
    public LayeredAnimator? animatorKit;
}
