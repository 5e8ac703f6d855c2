using Figwick.Services;

namespace Figwick.Game.Tests.Services;

/// <summary>A machine on which the game is started again and again, and a server that it can be told of.</summary>
public abstract class ServiceTest : IDisposable
{
    readonly WorldSettings _machine = new()
    {
        Game = [typeof(ConsentGate).Assembly],
        DataFolder = Directory.CreateTempSubdirectory("figwick").FullName,
    };

    protected ServiceTest() => Game = new(_machine);

    protected GameDriver Game { get; private set; }
    private protected LoopbackServer Server { get; } = new();

    protected static int TimesLogged(string start) => Log.Lines.Count(line => line.Text.StartsWith(start));

    public void Dispose()
    {
        Server.Dispose();
        Game.Dispose();
        Directory.Delete(_machine.DataFolder, recursive: true);
    }

    /// <summary>No scene is loaded yet.</summary>
    protected void Restart()
    {
        Game.Dispose();
        Game = new(_machine);
    }
}
