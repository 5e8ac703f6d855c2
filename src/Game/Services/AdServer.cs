namespace Figwick.Services;

/// <summary>There are no advertisements: none ever loads.</summary>
public static class AdServer
{
    public static bool bannerLoaded => false;
}
