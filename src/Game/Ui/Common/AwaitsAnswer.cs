namespace Figwick.Ui;

/// <summary>
/// Its object is a screen that stays until the player has answered it. It covers the street, and nothing else may open meanwhile.
/// </summary>
public sealed class AwaitsAnswer : ScreenMark<AwaitsAnswer>;
