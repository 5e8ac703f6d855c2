namespace Figwick.Ui;

/// <summary>
/// While its object is active, what the player does with the mouse isn't meant for the hero or the camera, and what begins by itself in a
/// street waits.
/// </summary>
public sealed class CoversStreet : ScreenMark<CoversStreet>;
