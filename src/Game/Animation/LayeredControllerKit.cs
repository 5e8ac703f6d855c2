namespace Figwick.Animation;

/// <summary>The controller of a <see cref="LayeredAnimatorKit"/>.</summary>
public sealed class LayeredControllerKit : LayeredController
{
    public LayeredAnimatorKit? animatorKit => animator as LayeredAnimatorKit;
}
