namespace Figwick.Economy;

// Of a box behind another one only the cardboard is drawn, and its toy isn't made before somebody can see it.
public sealed partial class ShopToyBox
{
    const float CoverReach = 1.2f;

    /// <summary>Another box hangs before it.</summary>
    public bool toyBoxInfront { get; private set; }

    public bool CanSelectBox() => blindBox || !toyBoxInfront;

    void LookAhead()
    {
        bool isOnRack = !inCart && !moving && !viewing;
        toyBoxInfront = isOnRack && !touched && IsCoveredAt(-0.4f) && IsCoveredAt(0.4f);
        look?.ShowFront(!toyBoxInfront);
        chipLook?.front.SetActive(!toyBoxInfront);
        accessoryLook?.front.SetActive(!toyBoxInfront);
        // Held up, it has its price on the button below it.
        priceTag!.Object.SetActive(isOnRack && !toyBoxInfront);
        priceTag.Show(Cost(), isReduced: Discount > 0);
    }

    /// <summary>Looks from near its lower edge, which is the first to show when the box before it swings aside.</summary>
    bool IsCoveredAt(float x)
    {
        Vector3 from = Object.Position + Vector3.Transform(new(x, isModChip ? -1 : -1.7f, -0.1f), Object.Rotation);
        return Query.FirstHit(new(from, -Vector3.UnitZ), CoverReach, LayerMask.Of(Layer.Character)) is { } hit
            && hit.Object != Object && hit.Object.GetComponent<ShopToyBox>();
    }
}
