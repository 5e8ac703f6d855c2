namespace Figwick.Ui;

public enum CreditType { Space = 0, Header = 1, Name = 2, Title = 3 }

/// <summary>A row of the credits.</summary>
public sealed class CreditItem
{
    public string key = "";
    public CreditType type;
    /// <summary>The height of a row of space.</summary>
    public float spaceAmount;
    /// <summary>In place of the one that rows of its type have.</summary>
    public TextStyle? fontMaterial;
}
