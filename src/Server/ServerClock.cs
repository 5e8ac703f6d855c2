namespace Figwick.Server;

/// <summary>Counts from the server's start, because games narrow its seconds to a float.</summary>
sealed class ServerClock(TimeProvider time)
{
    readonly long _start = time.GetTimestamp();

    public double Now => time.GetElapsedTime(_start).TotalSeconds;
}
