/*
 * Holds a label's settings as nullable values, which Of reads from a label and ApplyTo writes to
 * one. LocalizedText takes one snapshot with Of and applies it before the present language's
 * override, so that nothing of the previous language's override lingers.
 */
namespace Figwick.Core;

/// <summary>How a label differs in one language. What isn't set stays as the label has it.</summary>
public sealed class OverrideTextMeshSettings
{
    public LanguageCode language { get; init; }
    /// <summary>
    /// Only null counts as not set: false here, or 0 in the numbers below, is written to the label.
    /// </summary>
    public bool? enableAutoSizing { get; init; }
    public float? minSize { get; init; }
    public float? maxSize { get; init; }
    public LetterStyles? fontStyle { get; init; }
    public Color? fontColor { get; init; }
    /// <summary>Thickens the letters.</summary>
    public float? faceDilate { get; init; }
    public float? lineSpace { get; init; }
    public Color? faceColor { get; init; }
    public float? characterSpace { get; init; }

    /// <summary>
    /// Leaves language at its default, since LocalizedText keeps the snapshot outside the list that
    /// it searches by language.
    /// </summary>
    internal static OverrideTextMeshSettings Of(Label label) => new()
    {
        enableAutoSizing = label.FitsBox,
        minSize = label.SmallestSize,
        maxSize = label.LargestSize,
        fontStyle = label.Letters,
        fontColor = label.Color,
        faceDilate = label.Style.Thickening,
        lineSpace = label.LineSpacing,
        faceColor = label.Style.FaceColor,
        characterSpace = label.LetterSpacing,
    };

    /// <summary>
    /// With only minSize set to 12, SmallestSize becomes 12 and everything else is assigned the
    /// value it already has.
    /// </summary>
    internal void ApplyTo(Label label)
    {
        label.FitsBox = enableAutoSizing ?? label.FitsBox;
        label.SmallestSize = minSize ?? label.SmallestSize;
        label.LargestSize = maxSize ?? label.LargestSize;
        label.Letters = fontStyle ?? label.Letters;
        label.Color = fontColor ?? label.Color;
        label.LineSpacing = lineSpace ?? label.LineSpacing;
        label.LetterSpacing = characterSpace ?? label.LetterSpacing;
        TextStyle style = label.OwnStyle;
        style.Thickening = faceDilate ?? style.Thickening;
        style.FaceColor = faceColor ?? style.FaceColor;
    }
}
