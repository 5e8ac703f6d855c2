namespace Figwick.Core;

/// <summary>What the code loads by its path is there.</summary>
public sealed class CodeCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (string path in content.FindLostPathsOfCode()) Log.Error($"{path}: the code needs this, and it isn't there");
    }
}
