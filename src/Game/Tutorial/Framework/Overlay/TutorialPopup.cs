namespace Figwick.Tutorial;

/// <summary>A text in a box, which grows with it and keeps itself in the view. A tail above or below points at the origin.</summary>
public sealed class TutorialPopup : Component
{
    public const string Path = "Prefabs/GUI/Tutorial/Tutorial_PopUp_Battle";

    public Animator animator;
    public Label messageText;
    public SlicedSprite backingSprite;
    public SceneObject bottomTail;
    public KeepOnScreenSprite box;
    /// <summary>Around the words.</summary>
    public Vector2 padding;
    /// <summary>From its tip to the box.</summary>
    public float tailLength;

    /// <summary>Below the box, or above it.</summary>
    public enum TailPosition { Bottom, Top }

    [NotContent]
    public TailPosition tailPosition
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    public void SetMessage(string message)
    {
        messageText.Text = message;
        backingSprite.Size = messageText.TextSize + 2 * padding;
        Arrange();
    }

    public void IntroPopup() => animator.Play("Tutorial_PopUp_Intro", 0);
    public void OutroPopup() => animator.Play("Tutorial_PopUp_Outro", 0);

    void Arrange()
    {
        float up = tailPosition == TailPosition.Top ? -1 : 1;
        box.SetOriginalPosition(new(0, up * (tailLength + backingSprite.Height / 2), 0));
        bottomTail.LocalScale = new(1, up, 1);
    }
}
