/*
 * Steps the world's active animators one by one, by the clock's RealStep or its Delta, and logs
 * what one throws so that the rest still get their turn.
 */
namespace Figwick.Engine;

/// <summary>Moves all animators on, after the tweens of the frame.</summary>
sealed class AnimatorRunner(World world)
{
    readonly LiveList<Animator> _animators = world.NewList<Animator>();

    internal void Add(Animator animator) => _animators.Add(animator);

    internal void Step()
    {
        Clock clock = world.Clock;
        // Read once, so animators that a step adds don't lengthen this loop.
        int count = _animators.Count;
        for (int i = 0; i < count; i++)
        {
            Animator animator = _animators[i];
            if (!animator.IsActiveAndEnabled) continue;
            try
            {
                animator.Step(animator.RealTime ? clock.RealStep : clock.Delta);
            }
            catch (Exception error)
            {
                Log.Exception(error, animator);
            }
        }
    }
}
