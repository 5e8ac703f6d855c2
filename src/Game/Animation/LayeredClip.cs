namespace Figwick.Animation;

/// <summary>An animation under the name by which a <see cref="LayeredController"/> plays it.</summary>
public sealed class LayeredClip
{
    public LayeredAnimation? animation;
    public string name = "";
    public bool looping;
    /// <summary>Its own pivot holds, not the controller's.</summary>
    public bool useUniquePivot;
    public float pivotX = 0.5f, pivotY = 0.5f;
    public float timeScale = 1;
}
