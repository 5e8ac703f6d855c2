namespace Figwick.Core;

/// <summary>The marks of those who helped to make the game, shown one after the other.</summary>
public sealed class SplashImages : Component
{
    public SpriteRenderer qvLogo;
    public SpriteRenderer hgLogo;

    protected override void OnCreated()
    {
        qvLogo.Object.SetActive(false);
        hgLogo.Object.SetActive(false);
    }
}
