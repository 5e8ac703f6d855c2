namespace Figwick.Animation;

/// <summary>A person in the interface: the puppet of the street from close by. It lives on while time is held.</summary>
public sealed class PersonPortrait : Component
{
    const float SyllablesPerSecond = 5.5f, OpenShare = 0.6f;

    double _closesMouthAt;

    public Puppet puppet;
    public LayeredController controller;

    public NPCDefinition? person { get; private set; }
    /// <summary>Moves the mouth at a pace of its own, for lines whose syllables nobody knows.</summary>
    public bool isSpeaking { get; set; }
    [NotContent] public bool facesLeft { get => !puppet.isFlipped; set => puppet.isFlipped = !value; }

    /// <summary>One of <see cref="Puppet.Faces"/>, with the pose that goes with it; any other name means the neutral one.</summary>
    [NotContent]
    public string face
    {
        get => puppet.face;
        set
        {
            puppet.face = Puppet.Faces.Contains(value) ? value : Puppet.NeutralFace;
            controller.Play(puppet.face);
        }
    }

    /// <summary>Without a person, nobody is shown.</summary>
    public void Show(NPCDefinition? person, string face = "")
    {
        this.person = person;
        puppet.look = person?.look;
        this.face = face;
    }

    /// <param name="length">In seconds. The mouth closes before its end, or a quick speaker's would never be seen shut.</param>
    public void SaySyllable(float length) => _closesMouthAt = Time.RealNow + length * OpenShare;

    // A face that was set while the object was inactive has no pose yet.
    protected override void OnStart() => controller.Play(puppet.face);

    protected override void OnStep() =>
        puppet.isMouthOpen = Time.RealNow < _closesMouthAt || isSpeaking && Time.RealNow * SyllablesPerSecond % 1 < OpenShare;
}
