namespace Figwick.Tutorial;

public static class NewGameIntroController
{
    static readonly WorldValue<bool> _completeAllTutorialsMode = new();

    /// <summary>A developer wants the next intro cut short.</summary>
    public static bool completeAllTutorialsMode { get => _completeAllTutorialsMode.Value; set => _completeAllTutorialsMode.Value = value; }
}
