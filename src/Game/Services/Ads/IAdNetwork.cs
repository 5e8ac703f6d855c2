namespace Figwick.Services;

/// <summary>
/// What the game asks of whoever would deliver its advertisements. It answers a load on the game's thread, at once or later, with
/// <see cref="Ad.ReportLoaded"/> or <see cref="Ad.ReportFailed"/>.
/// </summary>
public interface IAdNetwork
{
    void Load(Ad ad);
    void Show(Ad ad);
    void Hide(Ad ad);
    void Destroy(Ad ad);
    bool IsAppInstalled(string packageId);
}

/// <summary>The one that the game comes with: nothing ever loads, and no other program is looked for.</summary>
sealed class NoAdNetwork : IAdNetwork
{
    public void Load(Ad ad) { }
    public void Show(Ad ad) { }
    public void Hide(Ad ad) { }
    public void Destroy(Ad ad) { }
    public bool IsAppInstalled(string packageId) => false;
}
