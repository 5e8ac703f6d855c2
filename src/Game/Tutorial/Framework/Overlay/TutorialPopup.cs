namespace Figwick.Tutorial;

/// <summary>A text in a box, which keeps itself in view, with a tail above or below it.</summary>
public sealed class TutorialPopup : Component
{
    static readonly Vector3 _below = new(-30, 60, 0), _above = new(-30, -224, 0);

    public Animator animator;
    public Label messageText;
    public SceneObject bottomTail;
    public KeepOnScreenSprite box;

    public enum TailPosition { Bottom, Top }

    [NotContent]
    public TailPosition tailPosition
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            bool isTop = value == TailPosition.Top;
            box.SetOriginalPosition(isTop ? _above : _below);
            bottomTail.LocalScale = new(1, isTop ? -1 : 1, 1);
            bottomTail.LocalPosition = new(13, isTop ? -33 : 33, -2);
        }
    }

    public void SetMessage(string message) => messageText.Text = message;
    public void IntroPopup() => animator.Play("Tutorial_PopUp_Intro", 0);
    public void OutroPopup() => animator.Play("Tutorial_PopUp_Outro", 0);
}
