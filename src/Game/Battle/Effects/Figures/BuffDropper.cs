namespace Figwick.Battle;

/// <summary>A beat box that drops hearts or fire for its side.</summary>
/// <param name="beatbox">Without one they come out of the figure's head.</param>
/// <param name="amount">What a heart heals, in percent.</param>
/// <param name="interval">Seconds from drop to drop.</param>
public sealed class BuffDropper(
    Beatbox? beatbox, ActionMeter targetMeter, BeatBoxType beatBoxType, int amount, float duration, float interval,
    Accessory? casterAccessory) : StatusEffectMinion(targetMeter, duration, casterAccessory, interval)
{
    static readonly Vector3[] _dropperPositions = [new(-1.18f, 0, 0.18f), new(0.66f, 0, 0.04f)];

    protected override Vector3[] minionPositions => _dropperPositions;
    /// <summary>At its end the box bursts, and drops nothing more.</summary>
    protected override bool ticksAtEnd => false;

    public override void Tick()
    {
        beatbox?.PlayDrop();
        Vector3 place = CameraUtility.GetWorldPositionInCamera(
            (beatbox?.spawner ?? side.character.top).Position, side.camera.camera, BattleController.instance!.guiCamera);
        BattleObjectManager objects = BattleObjectManager.instance;
        BeatBoxType kind = beatBoxType == BeatBoxType.Random ? (BeatBoxType)BattleDice.Range(0, 2) : beatBoxType;
        if (kind == BeatBoxType.AttackUp) objects.SpawnPickupAt<FirePickup>(BattleObjectManager.FirePath, place, side.isPlayer);
        else objects.SpawnPickupAt<HeartPickup>(BattleObjectManager.HeartPath, place, side.isPlayer)?.healPercent = amount / 100f;
    }

    protected override void InitEffect()
    {
        base.InitEffect();
        beatbox?.Object.Position = targetMinionPosition;
    }

    /// <summary>The box is there before the effect begins, so it goes also when that is refused.</summary>
    protected override void CleanUp() => beatbox?.PlayOutro();
}
