namespace Figwick.Battle;

/// <summary>How each kind of tofu makes itself known.</summary>
public sealed class TofuLooks : Resource
{
    public List<TofuLook> looks { get; init; } = [];

    public static TofuLook Of(TofuType type) => Resources.Load<TofuLooks>("Data/TofuLooks")!.looks.Find(look => look.type == type)!;
}

public sealed class TofuLook
{
    [Key(HasAll = true)] public TofuType type { get; init; }
    public Sprite icon { get; init; }
    public string nameKey { get; init; } = "";
    /// <summary>A few words on what it does, which are true for either side.</summary>
    public string effectKey { get; init; } = "";
    public Color color { get; init; }
    /// <summary>What flies about where it lands.</summary>
    public Sprite crumb { get; init; }
    public Goal goal { get; init; }

    /// <summary>What it works on, seen from whoever uses it.</summary>
    public enum Goal { OwnFigure, OwnBar, OtherFigure, OtherBar }
}
