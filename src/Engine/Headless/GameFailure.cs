namespace Figwick.Engine;

/// <summary>What a <see cref="GameDriver"/> expected of the game and didn't get.</summary>
public sealed class GameFailure(string message) : Exception(message);
