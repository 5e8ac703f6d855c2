namespace Figwick.Animation;

public class LayeredAnimator : Component
{
    public void SetColor(Color newColor) { }
}
