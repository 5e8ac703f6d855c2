namespace Figwick.Versus;

/// <summary>A friend code as one reads it to somebody on the phone: in groups, each letter in a place of its own.</summary>
public sealed class FriendCodeCells : Component
{
    const int GroupLength = 4;

    /// <summary>The first letter; the others are copies to its right.</summary>
    public SceneObject cell;
    public float spacing = 20, groupSpacing = 10;

    readonly List<Label> _letters = [];

    public string Code
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < _letters.Count; i++) _letters[i].Text = i < value.Length ? $"{value[i]}" : " ";
        }
    } = "";

    /// <summary>Where a letter stands, as seen from this object. Whatever follows the last one gets that one's place.</summary>
    public Vector3 PlaceOf(int letter)
    {
        letter = Math.Min(letter, FriendCodeGenerator.codeLength - 1);
        return cell.LocalPosition + new Vector3(spacing * letter + groupSpacing * (letter / GroupLength), 0, 0);
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < FriendCodeGenerator.codeLength; i++)
        {
            SceneObject made = i == 0 ? cell : cell.Copy(Object);
            made.LocalPosition = PlaceOf(i);
            _letters.Add(made.GetComponentBelow<Label>()!);
        }
        Code = Code;
    }
}
