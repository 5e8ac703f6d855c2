namespace Figwick.Economy;

/// <summary>Lies in the streets during a flash sale. Picked up, it buys a little time and flies into the wallet.</summary>
public sealed class FlashSaleTicketPickup : CityPickup
{
    const float FlightHeight = 1.5f, FlightSpeed = 7;

    /// <summary>From the wallet to where the flight ends, in the interface.</summary>
    static readonly Vector3 _belowWallet = new(0, -60, 0);

    public Landmark landmark;
    public Animator animator;

    static CityController City => CityController.instance!;

    public static SceneObject Place(PathNode node) =>
        ObjectPool.GetObjectFromResource("Prefabs/FlashSale/FlashSaleTicket", node.Object.Position)!;

    protected override void OnStart() => Object.GetComponentBelow<TransformLink>()!.LinkTo = City.cameraHolder;

    // Each sale makes its icons anew.
    protected override void OnDisabled() => landmark.RemoveIcon();

    protected override void PlayerCollected()
    {
        GameUI.instance!.walletGUI.AddToWalletTickets(1, show: true);
        if (GameManager.instance.flashSaleSettings is { allowExtraTimeOnTicketPickup: true } settings)
        {
            SceneObject bonus = ObjectPool.GetObjectFromResource("Prefabs/FlashSale/BonusTime", Object.Position)!;
            bonus.GetComponentBelow<Label>()!.Text = FormattableString.Invariant($"+{settings.timeAddedOnTicketPickup} {Texts.Get("SEC")}");
            FlashSaleController.instance?.AddTime();
        }
        WXAudioManager.PlaySound("Audio/SFX/sfx_flashsale_ticketpickup");
        landmark.RemoveIcon();
        StartRoutine(PlayOutroAnimation());
    }

    static Vector3 GetWorldPositionOnPlane(Vector2 screenPosition, float y, Camera camera)
    {
        Ray ray = camera.ScreenRay(screenPosition);
        return ray.At(ray.DistanceTo(new(Vector3.UnitY, -y)));
    }

    IEnumerator<Wait> PlayOutroAnimation()
    {
        yield return Wait.ForState(animator, "FlashSale_Ticket_Select", upTo: 0.99f);
        Camera street = City.pinchZoomer.thisCamera;
        // The ticket first comes towards the camera, so that it flies over the houses.
        Object.Position += FlightHeight * Vector3.Normalize(street.Object.Position - Object.Position);
        while (true)
        {
            // The camera follows the hero, so the place below the wallet is always another one.
            Vector3 wallet = GUICamera.instance!.camera.WorldToScreen(GameUI.instance!.walletGUI.Object.Position + _belowWallet);
            Vector3 way = GetWorldPositionOnPlane(wallet.AsVector2(), FlightHeight, street) - Object.Position;
            float step = FlightSpeed * Time.Delta;
            if (step >= way.Length()) break;
            Object.Position += Vector3.Normalize(way) * step;
            yield return Wait.Frame;
        }
        ObjectPool.PoolObject(Object);
    }
}
