namespace Figwick.Story;

/// <summary>The story's missions in the order in which one meets them, by the city to which one goes after the first.</summary>
public sealed class StoryMissionPaths : Resource
{
    public int[] duskeronPath { get; set; } = [];
    public int[] solandriaPath { get; set; } = [];
}
