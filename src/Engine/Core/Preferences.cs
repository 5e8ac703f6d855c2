namespace Figwick.Engine;

/// <summary>Small values by key that are not part of a save: switches, counters.</summary>
sealed class PreferenceStore(string folder)
{
    internal void Save() { }
    internal string Folder => folder;
}
