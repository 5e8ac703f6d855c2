namespace Figwick.Core;

/// <summary>Gets the player's leave to write the save file. A desktop gives it unasked.</summary>
public sealed class AndroidPermissions : Component
{
    public IEnumerator<Wait> StartAndroidPermissionsRoutine()
    {
        yield return Wait.Frame;
    }
}
