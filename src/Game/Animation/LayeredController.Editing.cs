/*
 * Changes the clips while keeping defaultClipName in step with them, since the default is held by
 * name and not by reference.
 */
namespace Figwick.Animation;

// For code that puts a controller together; content writes the list as it is.
public partial class LayeredController
{
    int _nextID = -1;

    /// <summary>
    /// Each read uses up a number; the first gives 0.
    /// </summary>
    public int nextID => ++_nextID;

    public void AddClip(LayeredClip newClip)
    {
        clips.Add(newClip);
        if (defaultClipName == "") (defaultClipName, animator.animationAsset) = (newClip.name, newClip.animation);
    }

    public void RemoveClip(string clipName)
    {
        if (GetClipByName(clipName) is { } clip) RemoveClip(clip);
    }

    public void RemoveClip(LayeredClip clip)
    {
        // The first clip left becomes the default; currentClip stays as it is.
        if (clips.Remove(clip) && clip.name == defaultClipName) defaultClipName = clips.FirstOrDefault()?.name ?? "";
    }

    public void SetDefaultClip(LayeredClip clip)
    {
        if (clips.Contains(clip)) defaultClipName = clip.name;
    }

    public void SetClipName(LayeredClip clip, string newName)
    {
        if (!clips.Contains(clip)) return;
        // Compared before the rename, while clip.name is still the old one.
        if (clip.name == defaultClipName) defaultClipName = newName;
        clip.name = newName;
    }
}
