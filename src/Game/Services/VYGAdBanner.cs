namespace Figwick.Services;

/// <summary>A step of the start-up in which an advertisement would show.</summary>
public sealed class VYGAdBanner : Component
{
    public IEnumerator<Wait> Show()
    {
        Log.Info("Skipping banner");
        yield break;
    }
}
