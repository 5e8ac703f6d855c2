namespace Figwick.Versus;

// The pictures that the player can go by: which they own, and which they have looked at.
public sealed partial class PvpData
{
    public bool AllPortraitsViewed => viewedPortraits.TrueForAll(static portrait => portrait.isViewed);

    public bool IsPortraitUnlocked(string portraitName) => allPortraitsUnlocked.Contains(portraitName);

    public void UnlockPortrait(string portraitName)
    {
        if (IsPortraitUnlocked(portraitName)) return;
        allPortraitsUnlocked.Add(portraitName);
        PortraitUnlocked?.Invoke();
    }

    /// <summary>It counts as new until it has been looked at.</summary>
    public void AddViewablePortrait(string portraitName)
    {
        if (FindViewed(portraitName) is null) viewedPortraits.Add(new() { portrait = portraitName });
        PortraitsViewedUpdated?.Invoke();
    }

    public void SetPortraitViewed(string portraitName, bool isViewed)
    {
        if (FindViewed(portraitName) is not { } portrait) return;
        portrait.isViewed = isViewed;
        PortraitsViewedUpdated?.Invoke();
    }

    internal ViewedPortrait? FindViewed(string portraitName) => viewedPortraits.Find(viewed => viewed.portrait == portraitName);

    public sealed class ViewedPortrait
    {
        public string portrait = "";
        public bool isViewed;
    }
}
