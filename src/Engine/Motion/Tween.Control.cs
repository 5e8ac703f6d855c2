namespace Figwick.Engine;

// Commands for all tweens of a target, or with an id. Each call tells how many it met.
public abstract partial class Tween
{
    public static int Kill(object targetOrId) => World.Current.Tweens.Each(targetOrId, static tween => tween.Kill());
    /// <inheritdoc cref="Complete()"/>
    public static int Complete(object targetOrId) => World.Current.Tweens.Each(targetOrId, static tween => tween.Complete());
    public static int Pause(object targetOrId) => World.Current.Tweens.Each(targetOrId, static tween => tween.Pause());
    public static int Resume(object targetOrId) => World.Current.Tweens.Each(targetOrId, static tween => tween.Resume());
    public static bool Runs(object targetOrId) => World.Current.Tweens.Each(targetOrId, static _ => { }) > 0;
}
