namespace Figwick.Engine;

/// <summary>Authored data that is loaded by path: tables, records, styles, pictures, sounds. One path, one object.</summary>
public abstract class Resource
{
    /// <summary>The file's name without its ending; saves use it as a key.</summary>
    public string Name { get; internal set; } = "";
}
