namespace Figwick.City;

// The hero picks up what he walks over, and the boosts of a flash sale change his pace.
public sealed partial class CityCharacter
{
    const string TrailPrefab = "Prefabs/FlashSale/FlashSale_ParticleTrail_Particle System";

    static readonly LayerMask _pickups = LayerMask.Of(Layer.Pickup);
    static readonly Vector3 _reach = new(0.2f, 0.4f, 0.2f);

    readonly Collider[] _hitResults = new Collider[10];
    double _lastHitCheck;
    SceneObject? _flashSaleParticle;
    Routine? _boost;

    /// <summary>Seconds between his looks for something to pick up.</summary>
    public float hitCheckDT = 0.1f;

    /// <summary>A new boost ends the last one: they don't add up.</summary>
    public void CollectedFlashSaleBoost(FlashSaleBoostPickup.BoostType boostType)
    {
        FlashSaleSettings settings = GameManager.instance.flashSaleSettings;
        bool isFaster = boostType == FlashSaleBoostPickup.BoostType.Normal;
        ShowTrail(isFaster);
        if (isFaster && !City.IsCityVOPlaying()) Say("Audio/VO/sfx_vo_dovrel_flashsale5_cbb");
        SetMoveSpeed(isFaster ? settings.moveSpeedBoost : settings.moveSpeedSlowDown);
        _boost?.Stop();
        _boost = StartRoutine(SetMoveSpeedDelayed(settings.moveSpeedBase, isFaster ? settings.boostDuration : settings.slowDownDuration));
    }

    public void FlashSaleEnded(float originalMoveSpeed)
    {
        _boost?.Stop();
        ShowTrail(false);
        SetMoveSpeed(originalMoveSpeed);
        StopMove();
    }

    IEnumerator<Wait> SetMoveSpeedDelayed(float newMoveSpeed, float delay)
    {
        yield return Wait.Seconds(delay);
        ShowTrail(false);
        if (FlashSaleController.IsOnOrNear) SetMoveSpeed(newMoveSpeed);
    }

    void ShowTrail(bool show)
    {
        if (show) _flashSaleParticle ??= ObjectPool.GetObjectFromResourceBelow(TrailPrefab, model);
        else
        {
            ObjectPool.PoolObject(_flashSaleParticle);
            _flashSaleParticle = null;
        }
    }

    void CollectPickups()
    {
        // A collected coin flies to the purse. Films hide the purse, and the coin would hang in front of the picture.
        if (CityFilm.isShown || Time.Now - _lastHitCheck <= hitCheckDT) return;
        _lastHitCheck = Time.Now;
        Bounds body = Bounds.Around(Object.Position + new Vector3(0, _reach.Y / 2, 0), _reach);
        foreach (Collider touched in _hitResults.AsSpan(0, Query.Overlaps(body, _hitResults, _pickups)))
            touched.GetComponent<CityPickup>()?.Collected();
    }
}
