using Figwick.Core;

namespace Figwick.Game.Tests;

public sealed class ContentTests
{
    [Fact]
    public void Content_is_sound()
    {
        IReadOnlyList<string> mistakes = ContentCheck.Run(new() { Game = [typeof(GameManager).Assembly], DataFolder = Path.GetTempPath() });
        Assert.True(mistakes.Count == 0, $"{mistakes.Count} mistakes\n{string.Join('\n', mistakes)}");
    }
}
