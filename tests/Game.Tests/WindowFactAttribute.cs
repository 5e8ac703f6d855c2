namespace Figwick.Game.Tests;

/// <summary>A test that plays by <see cref="WindowDriver"/>.</summary>
sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!OperatingSystem.IsLinux()) Skip = "Plays with a mouse of its own, which only a virtual display on Linux offers";
    }
}
