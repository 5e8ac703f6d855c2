namespace Figwick.Animation;

/// <summary>The controller of a <see cref="LayeredAnimatorKit"/>.</summary>
public sealed class LayeredControllerKit : LayeredController
{
    public LayeredAnimatorKit? animatorKit => animator as LayeredAnimatorKit;

    [NotContent]
    public SpriteCollection? spriteCollection { get => animatorKit?.spriteCollection; set => animatorKit?.spriteCollection = value; }
}
