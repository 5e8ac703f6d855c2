namespace Figwick.Tutorial;

static class Pointing
{
    extension(Component pointer)
    {
        /// <summary>
        /// Calls <paramref name="point"/> at once, and again whenever the window's size has changed while the pointer is shown: what hangs
        /// at an edge of the view has moved then.
        /// </summary>
        public void KeepPointing(Action point)
        {
            point();
            pointer.StartRoutine(PointAgain(point));
        }
    }

    static IEnumerator<Wait> PointAgain(Action point)
    {
        while (true)
        {
            (int, int) size = (Screen.Width, Screen.Height);
            yield return Wait.Until(() => (Screen.Width, Screen.Height) != size);
            // The interface fits itself into the window in this frame.
            yield return Wait.EndOfFrame;
            point();
        }
    }
}
