namespace Figwick.Engine;

/// <summary>Loads content by its path below content/, without ending: "Prefabs/GUI/PopUP_Window".</summary>
public static class Resources
{
    /// <summary>The same path always gives the same object; a missing one gives none, with an information line.</summary>
    public static T? Load<T>(string path) where T : class => World.Current.Resources.Load<T>(path);
}
