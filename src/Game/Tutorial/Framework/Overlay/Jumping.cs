namespace Figwick.Tutorial;

static class Jumping
{
    const float Size = 0.25f, Seconds = 0.4f, SwingsInSecond = 5;

    extension(SceneObject shown)
    {
        /// <summary>Draws the eye to what a lesson wants pressed, also while it has stopped time.</summary>
        internal void Jump()
        {
            Tween.Complete(shown);
            shown.PunchScale(new(Size), Seconds, SwingsInSecond).RealTime();
        }
    }
}
