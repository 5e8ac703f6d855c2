namespace Figwick.Engine;

/// <summary>Loads content by its path below content/, without ending: "Prefabs/GUI/PopUP_Window".</summary>
public static class Resources
{
    /// <summary>The same path always gives the same object; a missing one gives none, with an information line.</summary>
    public static T? Load<T>(string path) where T : class => World.Current.Resources.Load<T>(path);

    /// <summary>Every record of that class in a folder and below it, in the order of their paths.</summary>
    public static List<T> LoadAll<T>(string folder) where T : Resource
    {
        ResourceStore store = World.Current.Resources;
        return [.. store.Files(folder, ".xml").Select(path => store.Find(typeof(T), path)).OfType<T>()];
    }

    /// <summary>This run's source of that class.</summary>
    public static T Source<T>() where T : ContentSource => World.Current.Resources.Sources.OfType<T>().First();

    /// <summary>A new object of the class that content names; none when there is no such class of that kind.</summary>
    public static T? Make<T>(string className) where T : class =>
        World.Current.Resources.Classes.Find(className, typeof(T)) is { IsAbstract: false } type
            ? (T)Activator.CreateInstance(type)! : null;

    /// <summary>
    /// Forgets what has been loaded and nobody refers to any more, with its pictures and sounds. It happens at the end of the
    /// frame, when what was destroyed is gone, and takes a while: for scene changes.
    /// </summary>
    public static Wait ReleaseUnused()
    {
        World.Current.Resources.ReleaseIsDue = true;
        World.Current.Mixer.ExpectLoading();
        return Wait.Frame;
    }
}
