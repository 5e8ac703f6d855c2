namespace Figwick.Battle;

/// <summary>The bang with which things leave the arena.</summary>
public static class OmniExplosion
{
    public static SceneObject? At(Vector3 place)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_abilities_beatboxexplode");
        SceneObject? explosion = ObjectPool.GetObjectFromResource("Prefabs/FX/OmniExplosion", place);
        // It comes from the pool, and whoever used it last may have turned it.
        explosion?.LocalRotation = Quaternion.Identity;
        return explosion;
    }
}
