namespace Figwick.Battle;

/// <summary>
/// A coin that a hit has shaken loose. It can't be lost: it flies to the wallet at a tap or when its time is up, and counts at once
/// when the battle or the program ends before that.
/// </summary>
public sealed class CoinPickup : Component, IPoolable
{
    public const int Worth = 5;
    const float DriftWidth = -220, FlightTime = 0.3f;

    static readonly List<string> _spawnStates = ["spawn1", "spawn2", "spawn3"];

    public Animator animator;
    public FlatCollider boxCollider2D;
    /// <summary>Seconds until it collects itself.</summary>
    public float duration = 6;

    BattleController _battle;
    bool _isOwed;

    public bool collected { get; private set; }

    /// <summary>Shows the coin, whose time begins now.</summary>
    public void Init()
    {
        _battle = BattleController.instance!;
        _isOwed = true;
        _battle.BattleEnded += HandleBattleEnded;
        _battle.Quitting += Pay;
        animator.Play(_spawnStates.GetRandomItem()!);
        Object.Drift(new(DriftWidth, Random.Range(-0.3f, 1) * PickupMotion.DriftHeight), duration);
        StartRoutine(CollectInTime());
    }

    /// <summary>A tap calls it.</summary>
    public void Collected()
    {
        if (collected) return;
        collected = true;
        boxCollider2D.Enabled = false;
        animator.Play("select");
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_coincollect");
        _battle.walletGUI.Show(force: false, resetDisplayTimer: true);
        StartRoutine(FlyToWallet());
    }

    public void ResetObject()
    {
        collected = false;
        boxCollider2D.Enabled = true;
        Object.LocalScale = Vector3.One;
    }

    protected override void OnDisabled()
    {
        _battle?.BattleEnded -= HandleBattleEnded;
        _battle?.Quitting -= Pay;
    }

    IEnumerator<Wait> CollectInTime()
    {
        yield return Wait.Seconds(duration);
        Collected();
    }

    IEnumerator<Wait> FlyToWallet()
    {
        yield return Object.FlyTo(_battle.walletGUI.particleAttractor.Object.Position, FlightTime);
        Pay();
        yield return Object.ShrinkAway();
        BattleObjectManager.instance.RemoveObject(Object);
    }

    void HandleBattleEnded()
    {
        Collected();
        Pay();
    }

    void Pay()
    {
        if (_isOwed) _battle.walletGUI.AddToWalletDontShow(Worth);
        _isOwed = false;
    }
}
