namespace Figwick.Story;

/// <summary>Its resource's name is its identity: under it the save remembers that it was played.</summary>
public sealed class Conversation : Resource;
