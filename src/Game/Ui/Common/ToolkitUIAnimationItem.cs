/*
 * Maps the press, release and click of an interface item to animator states. The handlers are
 * attached only while the component is enabled, and all three go through one method that plays the
 * named state.
 */
using System.Diagnostics.CodeAnalysis;

namespace Figwick.Ui;

/// <summary>Lets an animator answer to the finger on a button.</summary>
public sealed class ToolkitUIAnimationItem : Component
{
    // Those beside it, if not set.
    [AllowNull] public InterfaceItem uiItem;
    public Animator? animator;

    [StateName] public string downStateName = "";
    [StateName] public string upStateName = "";
    [StateName] public string clickStateName = "";

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>()!;
        animator ??= GetComponent<Animator>();
    }

    protected override void OnEnabled()
    {
        uiItem.Pressed += PlayDown;
        uiItem.Released += PlayUp;
        uiItem.Clicked += PlayClick;
    }

    protected override void OnDisabled()
    {
        uiItem.Pressed -= PlayDown;
        uiItem.Released -= PlayUp;
        uiItem.Clicked -= PlayClick;
    }

    void PlayDown(InterfaceItem _) => Play(downStateName);
    void PlayUp(InterfaceItem _) => Play(upStateName);
    void PlayClick(InterfaceItem _) => Play(clickStateName);

    void Play(string state)
    {
        // An empty name leaves that event without an animation, and so does a missing animator.
        if (state != "") animator?.Play(state, 0);
    }
}
