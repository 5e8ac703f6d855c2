namespace Figwick.Battle;

/// <summary>
/// Something that floats over the battle for one side, and is lost unless that side collects it in time. The player taps theirs.
/// The enemy's is pale and collects itself, or when the other player's machine says so.
/// </summary>
public abstract class FloatingPickup : Component, IPoolable
{
    /// <summary>Units to the side, at a drift factor of 1.</summary>
    const float DriftWidth = 250;
    const float EnemyAlpha = 0.35f, FlightTime = 0.333f;
    // In its last second it blinks, faster each time.
    const float WarningTime = 1, FirstBlinkTime = 0.1f, BlinkHurry = 0.015f;
    const int Blinks = 10;

    public Animator animator;
    public SpriteRenderer renderer;
    public InterfaceItem uiItem;
    public FlatCollider boxCollider2D;
    /// <summary>Seconds until it is lost.</summary>
    public float duration = 6;
    public string appearSoundPath = "";
    /// <summary>Heard only when the player's is collected.</summary>
    public string collectSoundPath = "";
    // How far it drifts up; below 0 down.
    public float spawnMinY = -0.3f;
    public float spawnMaxY = 1;

    public bool collected { get; private set; }

    protected BattleController Battle { get; private set; }
    protected BattleSide Side { get; private set; }

    public bool CanPickup() => Battle.batteryGUI.allowItemPickups;

    /// <summary>Collects it as a tap does, whoever's it is.</summary>
    public void ForceCollect()
    {
        if (collected || !CanPickup()) return;
        collected = true;
        StopAllRoutines();
        renderer.Visible = true;
        boxCollider2D.Enabled = false;
        animator.Play("select");
        if (Side.isPlayer) WXAudioManager.PlaySound(collectSoundPath);
        if (Side.isPlayer && BattleController.isNetworkBattle) TellOpponent();
        StartRoutine(FlyHome());
    }

    public virtual void ResetObject()
    {
        Tween.Kill(Object);
        collected = false;
        renderer.Visible = true;
        Object.LocalScale = Vector3.One;
    }

    /// <summary>Where it flies once it is collected.</summary>
    protected abstract Vector3 GetDestination();
    /// <summary>The pick-up has arrived at its destination.</summary>
    protected abstract void Collected();
    /// <summary>Tells the other player's machine in a network battle that the player has collected it.</summary>
    protected abstract void TellOpponent();

    /// <param name="drift">Factors for how far it drifts to the right, and for how far up, which is drawn by chance.</param>
    protected void Appear(bool isPlayers, Vector2 drift)
    {
        Battle = BattleController.instance!;
        Side = isPlayers ? Battle.playerSide : Battle.enemySide;
        Battle.BattleEnded += Vanish;
        renderer.Color = Color.White.WithAlpha(isPlayers ? 1 : EnemyAlpha);
        boxCollider2D.Enabled = isPlayers;
        Object.Drift(drift * new Vector2(DriftWidth, Random.Range(spawnMinY, spawnMaxY) * PickupMotion.DriftHeight), duration);
        WXAudioManager.PlaySound(appearSoundPath);
        StartRoutine(RunOut());
        if (!isPlayers && !BattleController.isNetworkBattle) StartRoutine(CollectAfter(Random.Range(1, duration - WarningTime)));
    }

    protected override void OnCreated() => uiItem.Pressed += _ => ForceCollect();
    protected override void OnDisabled() => Battle?.BattleEnded -= Vanish;

    IEnumerator<Wait> RunOut()
    {
        yield return Wait.Seconds(duration - WarningTime);
        StartRoutine(Blink());
        yield return Wait.Seconds(WarningTime);
        Vanish();
    }

    IEnumerator<Wait> Blink()
    {
        for (int i = 0; i < Blinks; i++)
        {
            float time = FirstBlinkTime - i * BlinkHurry;
            renderer.Visible = false;
            yield return Wait.Seconds(time);
            renderer.Visible = true;
            yield return Wait.Seconds(time);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> CollectAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.Until(CanPickup);
        ForceCollect();
    }

    IEnumerator<Wait> FlyHome()
    {
        yield return Object.FlyTo(GetDestination(), FlightTime);
        yield return Object.ShrinkAway();
        Land();
    }

    /// <summary>Ends the flight home at once.</summary>
    internal void Land()
    {
        StopAllRoutines();
        Collected();
        BattleObjectManager.instance.RemoveObject(Object);
    }

    /// <summary>A pick-up that has been collected still arrives.</summary>
    void Vanish()
    {
        if (collected) return;
        StopAllRoutines();
        BattleObjectManager.instance.RemoveObject(Object);
    }
}
