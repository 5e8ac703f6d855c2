namespace Figwick.Engine;

/// <summary>
/// Marks a window that may open over anything. A press on it is for its interface items alone: <see cref="Pointer"/> tells nobody of it,
/// so that what lies below can't take it for its own.
/// </summary>
public sealed class KeepsPresses : Component;
