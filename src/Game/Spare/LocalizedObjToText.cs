namespace Figwick.Spare;

/// <summary>Shows an object where words are a picture, and a label instead in all other languages.</summary>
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
