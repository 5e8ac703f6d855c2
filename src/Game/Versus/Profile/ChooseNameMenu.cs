namespace Figwick.Versus;

/// <summary>Puts a name together out of three parts.</summary>
public sealed class ChooseNameMenu : Component
{
#pragma warning disable CS0067
    public event Action<string>? NameSelected;
#pragma warning restore CS0067

    /// <summary>Once a scene.</summary>
    public void PrepareMenu() { }
    /// <summary>Each time that the page is shown.</summary>
    public void Init() { }
}
