namespace Figwick.Core;

/// <summary>What the game's routines wait for beside time.</summary>
public static class WaitExtensions
{
    extension(Wait)
    {
        /// <summary>Waits while a state plays for the first time. A state that isn't current, or isn't yet, isn't waited for.</summary>
        public static Wait ForAnimationFinished(Animator animator, string animationName) =>
            Wait.Until(() => !animator.IsName(animationName) || animator.NormalizedTime >= 1);

        /// <summary>Plays a state from its start, at once, and waits for that part of it.</summary>
        public static Wait ForState(Animator animator, string state, float upTo = 1)
        {
            animator.Play(state, 0);
            animator.Apply();
            return Wait.Until(() => !animator.IsName(state) || animator.NormalizedTime >= upTo);
        }

        /// <summary>Until the object itself has been switched off, whatever its parents are.</summary>
        public static Wait ForInactive(SceneObject shown) => Wait.Until(() => !shown || !shown.IsActive);

        /// <summary>The next press anywhere, but for the one that has led here.</summary>
        /// <param name="atMost">Game seconds, after which it goes on by itself, but not while another player's request is open.</param>
        public static Wait ForTap(float atMost = float.PositiveInfinity)
        {
            int madeIn = Time.Frame;
            double end = Time.Now + atMost;
            return Wait.Until(() => !MVKRequestFlag.isInviteScreenActive && (Time.Now >= end || IsTappedSince(madeIn)));
        }

        /// <summary>The next press anywhere, or the back key: for what is held up to be seen, and has no button.</summary>
        public static Wait ForTapOrBackKey()
        {
            int madeIn = Time.Frame;
            return Wait.Until(() => !MVKRequestFlag.isInviteScreenActive
                && (IsTappedSince(madeIn) || Time.Frame > madeIn && BackKeyListener.isFree));
        }

        public static Wait ForClick(InterfaceItem item)
        {
            bool didClick = false;
            item.Clicked += Note;
            return Wait.Until(() => didClick);

            void Note(InterfaceItem _)
            {
                item.Clicked -= Note;
                didClick = true;
            }
        }
    }

    static bool IsTappedSince(int frame)
    {
        if (Time.Frame <= frame || !Pointer.Pressed) return false;
        Pointer.NoteAnswer();
        return true;
    }
}
