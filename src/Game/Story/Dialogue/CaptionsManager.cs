/*
 * Writes the lines of a caption track into one label, each in its own span of time.
 * StartVideoCaption stops the track before and starts ShowLines as a routine. While that runs,
 * OnStep fits the label to the way the screen is held.
 */
namespace Figwick.Story;

/// <summary>Shows what is said in a film, for players of another language. It counts in game time.</summary>
public sealed class CaptionsManager : Component
{
    Routine? _captionRoutine;

    public Label textMesh;
    public float portraitTextMeshWidth = 8.5f, portraitTextMeshSize = 7, portraitYPosition = -6.5f;
    public float landscapeTextMeshWidth = 20, landscapeTextMeshSize = 8, landscapeYPosition = -8;

    /// <param name="fileName">The name of a track in Captions.</param>
    public void StartVideoCaption(string fileName) => StartVideoCaption(Resources.Load<VideoCaption>($"Captions/{fileName}"));

    public void StartVideoCaption(VideoCaption? videoCaption)
    {
        textMesh.Text = "";
        if (videoCaption is null) return;
        // Two routines at once would write over each other in the same label.
        _captionRoutine?.Stop();
        _captionRoutine = StartRoutine(ShowLines(videoCaption));
    }

    protected override void OnStep()
    {
        // Laid out at each step, so turning the screen takes effect in the middle of a line.
        if (_captionRoutine is not { IsRunning: true }) return;
        if (Screen.IsLandscape) LayOut(landscapeTextMeshWidth, landscapeTextMeshSize, landscapeYPosition);
        else LayOut(portraitTextMeshWidth, portraitTextMeshSize, portraitYPosition);
    }

    IEnumerator<Wait> ShowLines(VideoCaption track)
    {
        yield return Wait.EndOfFrame;
        double start = Time.Now;
        // Lines are played in the list's order. One from 2 to 4 seconds stays blank until 2 and
        // shows up to 4; if the next starts at 3, it appears only after 4. A line whose end has
        // already passed is skipped.
        foreach (VideoCaptionItem line in track.captionLines)
        {
            string words = Texts.Get(line.captionKey, "INTRO CAPTIONS");
            while (Time.Now - start <= line.captionEndTime)
            {
                if (Time.Now - start >= line.captionStartTime) textMesh.Text = words;
                yield return Wait.EndOfFrame;
            }
            textMesh.Text = "";
            yield return Wait.EndOfFrame;
        }
    }

    void LayOut(float width, float size, float y)
    {
        textMesh.Box = textMesh.Box with { X = width };
        textMesh.Size = textMesh.LargestSize = size;
        textMesh.Object.LocalPosition = textMesh.Object.LocalPosition with { Y = y };
    }
}
