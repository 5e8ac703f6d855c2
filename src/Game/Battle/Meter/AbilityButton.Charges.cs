namespace Figwick.Battle;

// Lights around the button: one for each press that an ability has taken already.
public sealed partial class AbilityButton
{
    const float ChargeRadius = 31, ChargeAngle = 30;
    /// <summary>How much higher the touch area is for the lights, which stand on the button's rim.</summary>
    const float ChargeReach = 18;

    readonly List<SceneObject> _charges = [];
    Vector2 _touchSize;

    void MakeCharges()
    {
        foreach (SceneObject charge in _charges)
        {
            charge.SetLayer(Layer.Default, withDescendants: true);
            ObjectPool.PoolObject(charge);
        }
        _charges.Clear();
        int count = character is null ? 0 : abilityData?.numChargesRequired ?? 0;
        boxCollider2D.Size = _touchSize + new Vector2(0, count > 0 ? ChargeReach : 0);
        float angle = (isFlipped ? -90 : 90) + ChargeAngle / 2 * (count - 1);
        for (int i = 0; i < count; i++, angle -= ChargeAngle)
        {
            SceneObject charge = ObjectPool.GetObjectFromResource("Prefabs/Sprites/GUISprite")!;
            charge.GetComponent<SpriteRenderer>()!.SpriteName = "battle/VYG_battlebar_abilityicon_backing_tripple_light";
            charge.SetLayer(Layer.UI, withDescendants: true);
            charge.SetParent(chargesContainer);
            (float y, float x) = MathF.SinCos(angle * Maths.ToRadians);
            charge.SetLocalPlace(new(x * ChargeRadius, y * ChargeRadius, 0), Quaternion.Identity, Vector3.One);
            _charges.Add(charge);
        }
    }

    void HandleAbilityChargeUpdated(Character _, AbilityData ability, int charges)
    {
        if (ability == abilityData) ShowCharges(charges);
    }

    void ShowCharges(int charges)
    {
        for (int i = 0; i < _charges.Count; i++) _charges[i].SetActive(i < charges);
    }
}
