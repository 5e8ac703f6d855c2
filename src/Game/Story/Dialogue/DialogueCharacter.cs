namespace Figwick.Story;

/// <summary>One side of a talk: whoever stands there, with their name.</summary>
public sealed class DialogueCharacter : Component
{
    const float HomeX = 138, AwayX = 400, SlideTime = 0.3f;

    public AvatarPosition side;
    public PersonPortrait portrait;
    /// <summary>Holds the portrait by its chin, so that a huge face stays in sight.</summary>
    public SceneObject chin;
    public SpriteRenderer namePlate;
    public Label nameText;

    [NotContent] public CharacterName character { get; set; }

    [NotContent]
    public bool isHuge { get => chin.LocalScale.Y > 1; set => chin.LocalScale = value ? new(2, 2, 1) : Vector3.One; }

    int Outwards => side == AvatarPosition.Left ? -1 : 1;

    public void Show(CharacterName who, string? face = null)
    {
        Object.SetActive(true);
        Dress(who, face);
        isHuge = false;
    }

    /// <summary>Changes who stands there, but leaves a hidden side hidden.</summary>
    public void Dress(CharacterName who, string? face)
    {
        character = who;
        NPCDefinition? person = GameManager.instance.npcDatabase.GetNPCDefByType(who);
        portrait.Show(person, face ?? "");
        portrait.facesLeft = side == AvatarPosition.Right;
        namePlate.Object.SetActive(person is not null);
        nameText.Text = person?.displayName ?? "";
    }

    public Tween SlideOut(Ease ease) => SlideTo(AwayX, ease);
    public Tween SlideIn() => SlideTo(HomeX, Ease.OutSine);

    public void ReturnHome()
    {
        Tween.Kill(Object);
        Object.LocalPosition = Object.LocalPosition with { X = Outwards * HomeX };
    }

    Tween SlideTo(float x, Ease ease)
    {
        Tween.Kill(Object);
        return Object.MoveLocalXTo(Outwards * x, SlideTime).Ease(ease);
    }
}
