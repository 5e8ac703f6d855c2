namespace Figwick.City;

/// <summary>The parts of a house that its <see cref="CityEntityBuilding"/> works. A closed one takes no taps.</summary>
public sealed class CityBuilding : Component
{
    public const string TapState = "ShopBuilding_AnimTap";
    const string LoopState = "ShopBuilding_AnimLoop";

    public InterfaceItem uiItem;
    public Collider boxCollider;
    /// <summary>Moves the house that this is the door of. While the house has faded, taps go through the door as well.</summary>
    public Animator? animator;
    public CityShopSign? sign;
    public BuildingPad? buildingPad;

    /// <summary>As content sets it; afterwards it changes through <see cref="SetOpen"/>.</summary>
    public bool isOpen { get; set; } = true;

    public static void PlayTap(Animator? animator)
    {
        if (!animator) return;
        WXAudioManager.PlaySound("Audio/SFX/sfx_rpx_boing");
        if (animator.Enabled) animator.Play(TapState, 0);
    }

    /// <summary>An open building moves, a closed one rests as it is drawn.</summary>
    public static void PlayLoop(Animator? animator, bool isOpen, string state = LoopState)
    {
        if (!animator) return;
        animator.GetComponent<AnimatorDisabler>()?.Enabled = isOpen;
        animator.Play(state, 0);
        animator.Apply();
        animator.Enabled = isOpen;
    }

    /// <summary>A door lets taps through when its house does.</summary>
    public static void JoinToHouse(Collider? door, Animator? house)
    {
        Collider? body = house?.Object.GetComponentBelow<Collider>(inactiveToo: true);
        if (body != door) door?.LaidOver = body;
    }

    public void SetOpen(bool open)
    {
        isOpen = open;
        Refresh();
    }

    public void Refresh()
    {
        buildingPad?.isOn = isOpen;
        animator?.Enabled = isOpen;
        boxCollider.Enabled = isOpen;
    }

    protected override void OnCreated()
    {
        JoinToHouse(boxCollider, animator);
        Refresh();
    }
}
