namespace Figwick.Ui;

/// <summary>For the test scene: everybody who has a look, in rows. Its buttons give them all the next face or the next clip.</summary>
public sealed class PeopleGallery : Component
{
    public NPCDatabase people;
    public PersonPortrait portrait;
    public Label caption;
    public int columns = 7;
    /// <summary>The room for one person.</summary>
    public Vector2 cell;
    public float size = 1;
    /// <summary>Clips of the street, which a portrait doesn't have by itself.</summary>
    public List<LayeredClip> moreClips = [];

    readonly List<PersonPortrait> _portraits = [];
    int _face, _clip = -1;

    public void NextFace()
    {
        _face = (_face + 1) % Puppet.Faces.Count;
        caption.Text = Puppet.Faces[_face];
        foreach (PersonPortrait one in _portraits) one.face = Puppet.Faces[_face];
    }

    public void NextClip()
    {
        _clip = (_clip + 1) % moreClips.Count;
        caption.Text = moreClips[_clip].name;
        foreach (PersonPortrait one in _portraits) one.controller.Play(moreClips[_clip].name);
    }

    protected override void OnStart()
    {
        foreach (NPCDefinition person in people.npcs.Where(static one => one.look is not null))
        {
            (int row, int column) = Math.DivRem(_portraits.Count, columns);
            var one = portrait.Object.Copy(Object).GetComponent<PersonPortrait>()!;
            one.Object.LocalPosition = new((column - (columns - 1) / 2f) * cell.X, -row * cell.Y, -_portraits.Count);
            one.Object.LocalScale = new(size, size, 1);
            moreClips.ForEach(one.controller.AddClip);
            one.Show(person);
            _portraits.Add(one);
        }
    }
}
