namespace Figwick.Spare;

/// <summary>Shows an object in those languages in which the words are drawn as a picture, and a label in all others.</summary>
public sealed class LocalizedObjToText : LocalizedText
{
    public SceneObject baseGameObject;
    /// <summary>Comes and goes with the label.</summary>
    public SceneObject? activateObjectWithText;

    public override void UpdateFont()
    {
        base.UpdateFont();
        baseGameObject.SetActive(isPictureShown);
        textMesh.Object.SetActive(!isPictureShown);
        activateObjectWithText?.SetActive(!isPictureShown);
    }
}
