/*
 * Keeps loaded clips under a name, so that they can be played by it and needn't be loaded again.
 * The unloading methods all end in Unload, which stops a clip's sounds before it releases the
 * clip. RemovePreloadedClip only forgets the entry: sounds go on, and the clip isn't released.
 */
namespace Figwick.Core;

public sealed partial class WXAudioManager
{
    /// <summary>Loaded clips, by the path they were loaded from or by a name of their own.</summary>
    readonly Dictionary<string, AudioClip> _clips = [];

    /// <summary>
    /// Refuses a name or a clip that is already there and leaves the collection as it was.
    /// </summary>
    public void AddPreloadedClip(AudioClip clip, string clipName)
    {
        if (_clips.ContainsKey(clipName)) Log.Error("That name is already in use by another AudioClip object", this);
        else if (_clips.ContainsValue(clip)) Log.Error("That AudioClip is already a part of the preloaded clip collection", this);
        else _clips[clipName] = clip;
    }

    public void RemovePreloadedClip(string clipName)
    {
        if (_clips.Remove(clipName, out AudioClip? clip)) _lastStarts.Remove(clip);
    }

    public void UnloadPreloadedClip(string clipPath)
    {
        if (!_clips.ContainsKey(clipPath)) return;
        Unload(clipPath);
        Log.Info($"[WXAudioManager::UnloadPreloadedClip] - Unloaded clip at path: {clipPath}");
    }

    public void UnloadPreloadedClip(AudioClip clip)
    {
        // Goes through a copy, as Unload takes entries out of _clips during the loop.
        foreach ((string path, _) in _clips.Where(one => one.Value == clip).ToArray()) UnloadPreloadedClip(path);
    }

    /// <summary>Ends the sounds that play them.</summary>
    public void UnloadAllPreloadedClips()
    {
        foreach (string path in _clips.Keys.ToArray()) Unload(path);
    }

    /// <summary>
    /// The path must be in _clips, or the lookup throws. The sources let go of the clip before it
    /// is released.
    /// </summary>
    void Unload(string path)
    {
        AudioClip clip = _clips[path];
        StopByClip(clip);
        RemovePreloadedClip(path);
        clip.Release();
    }
}
