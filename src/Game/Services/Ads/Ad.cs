namespace Figwick.Services;

public enum AdKind { Banner, Interstitial, Native }

/// <summary>What a native advertisement is made of: the game shows these itself.</summary>
public sealed record NativeAd(string TemplateId, Texture? MainImage, string Headline);

/// <summary>One advertisement, from its request on. Banners stand in the middle of the screen.</summary>
public sealed class Ad(AdKind kind, string adUnitId)
{
    public AdKind Kind => kind;
    public string AdUnitId => adUnitId;
    public Vector2 Size { get; init; }
    public bool IsChildDirected => kind != AdKind.Native;
    /// <summary>What the network may choose the advertisement by, in order.</summary>
    public IReadOnlyList<AdServerKeyValue> Extras { get; init; } = [];
    public IReadOnlyList<string> TemplateIds { get; init; } = [];

    public bool IsLoaded { get; private set; }
    public NativeAd? Native { get; private set; }

    internal Action<Ad>? Loaded { private get; init; }
    internal Action<Ad, string>? Failed { private get; init; }

    public void ReportLoaded(NativeAd? native = null)
    {
        IsLoaded = true;
        Native = native;
        Loaded?.Invoke(this);
    }

    public void ReportFailed(string message) => Failed?.Invoke(this, message);
}
