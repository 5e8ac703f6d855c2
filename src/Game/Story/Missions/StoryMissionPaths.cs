namespace Figwick.Story;

/// <summary>The story's missions in the order in which one meets them, by the city to which one goes after the first.</summary>
public sealed class StoryMissionPaths : Resource
{
    [NameOf(Named.Mission)] public int[] duskeronPath { get; set; } = [];
    [NameOf(Named.Mission)] public int[] solandriaPath { get; set; } = [];
}
