namespace Figwick.Collection;

/// <summary>The page on which spare figures are fed to Wubbet, to make another one shine.</summary>
public sealed partial class CombineScreen : Component
{
    public PageController pageController;
    /// <summary>Where the hub stands the figure's toy.</summary>
    public SceneObject modelTargetPosition;
    public InterfaceItem feedButton;

    /// <summary>The figure that is to shine.</summary>
    [NotContent] public Character? character { get; set; }
    public Player? player { get; private set; }
    public bool rankUpSequenceActive { get; private set; }

    public void Init(Player? newPlayer) => player = newPlayer;

    public void ForceUpdatePageControllerList() { }
}
