using Figwick.Game.Tests.Save;

namespace Figwick.Game.Tests.Services;

/// <summary>A machine on which the game is started again and again, and a server that it can be told of.</summary>
public abstract class ServiceTest : PlayerTest
{
    private protected LoopbackServer Server { get; } = new();

    protected static int TimesLogged(string start) => Log.Lines.Count(line => line.Text.StartsWith(start));

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }
}
