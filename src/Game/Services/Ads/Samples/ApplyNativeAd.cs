namespace Figwick.Services;

/// <summary>Asks for a native advertisement for the poster above it.</summary>
public sealed class ApplyNativeAd : Component
{
    public string AdUnitId = "";
    public List<string> TemplateIds = [];

    protected override void OnStart()
    {
        if (!Object.Parent) return;
        AdServer.Instance.LoadCustomNativeTemplateAd(Object.Parent, AdUnitId, TemplateIds);
        Log.Info("native ad");
    }
}
