using System.Runtime.CompilerServices;

namespace Figwick.Game.Tests;

/// <summary>
/// Tests run on the threads of the pool, one on each processor, and the games in them need it too: to draw in the background, to build
/// meshes, to speak with their server. The pool adds threads so slowly that they would wait for many seconds.
/// </summary>
static class SpareThreads
{
    /// <summary>Two games that fight over a server need the most.</summary>
    const int ThreadsATest = 8;

    [ModuleInitializer]
    internal static void Provide() =>
        ThreadPool.SetMinThreads(ThreadsATest * Environment.ProcessorCount, ThreadsATest * Environment.ProcessorCount);
}
