using System.Diagnostics.CodeAnalysis;

namespace Figwick.Animation;

/// <summary>Now and then interrupts a looping clip with a rare one, and returns to it.</summary>
public sealed class LayeredRareAnimation : Component
{
    public string clipToWatch = "";
    public List<string> clipsToPlay = [];
    /// <summary>At the end of each loop, once <see cref="minLoops"/> have passed.</summary>
    public float probability = 0.25f;
    public int minLoops;
    /// <summary>The one on its own object, if none is named.</summary>
    [AllowNull] public LayeredController controller;

    int _loopCounter;

    protected override void OnCreated()
    {
        if (!controller) controller = GetComponent<LayeredController>()!;
        controller.AnimationChanged += _ => _loopCounter = 0;
        controller.LoopComplete += CountLoop;
    }

    // Its routine ended when the object was switched off, perhaps in the middle of a rare clip.
    protected override void OnEnabled()
    {
        if (controller.currentClip is { } clip && clipsToPlay.Contains(clip.name)) StartRoutine(PlayRareClip(clip.name));
    }

    void CountLoop(LayeredClip clip)
    {
        if (clip.name != clipToWatch || clipsToPlay.Count == 0) return;
        _loopCounter++;
        if (_loopCounter <= minLoops) return;
        if (Random.ForLooks.Value <= probability) StartRoutine(PlayRareClip(clipsToPlay[Random.ForLooks.Range(0, clipsToPlay.Count)]));
    }

    IEnumerator<Wait> PlayRareClip(string name)
    {
        controller.Play(name);
        LayeredClip? rare = controller.currentClip;
        while (controller.currentClip == rare && controller.animator.isPlaying) yield return Wait.Frame;
        if (controller.currentClip == rare) controller.Play(clipToWatch);
    }
}
