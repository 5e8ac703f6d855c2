namespace Figwick.Ui;

/// <summary>From its scene on, follows every line of the log with the calls that led to it.</summary>
public sealed class ExceptionLogger : Component
{
    bool _isWriting;

    public void HandleMessageReceived(LogLine line)
    {
        if (_isWriting) return;
        _isWriting = true;
        Log.Info($"CONDITION: {line.Text}");
        Log.Info($"STACKTRACE: {Environment.StackTrace}");
        _isWriting = false;
    }

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        Log.Written += HandleMessageReceived;
    }

    protected override void OnDestroyed() => Log.Written -= HandleMessageReceived;
}
