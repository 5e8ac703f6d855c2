using System.Collections.Concurrent;

namespace Figwick.Engine;

/// <summary>
/// Draws beside the game. The native libraries that this calls tear themselves down as the program ends, and whoever still
/// draws then crashes it. So the end of the program waits until nobody does.
/// </summary>
static class Background
{
    static readonly ConcurrentDictionary<Task, bool> _running = new();

    static Background() => AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
        Task.WhenAll(_running.Keys).ContinueWith(static _ => { }).Wait();

    internal static Task Run(Action work) => Watch(Task.Run(work));

    internal static Task<T> Run<T>(Func<T> work) => Watch(Task.Run(work));

    static T Watch<T>(T task) where T : Task
    {
        _running[task] = true;
        task.ContinueWith(static done => _running.TryRemove(done, out _), TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }
}
