namespace Figwick.Engine;

/// <summary>A mistake in authored content; the file is given below content/.</summary>
public sealed record ContentProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
