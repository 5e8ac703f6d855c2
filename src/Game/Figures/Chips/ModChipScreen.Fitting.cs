/*
 * Decides whether a chip fits the shown figure, and puts it on. A finished drag over the drop
 * target starts Offer, which first shows a dialog if a rule is broken or the figure already wears
 * a chip. Without either, or once the player confirms the loss of the old chip, Install takes the
 * new one from the inventory, equips it and starts the effects. The dialog and the effects are
 * pooled objects kept in fields, so that OnDisabled can return them when the screen closes in the
 * middle of it all.
 */
namespace Figwick.Figures;

// A chip is dropped on the figure.
public sealed partial class ModChipScreen
{
    const string FirstChipTrigger = "firstModChipEquipped";
    const float EffectTime = 1.2f;
    /// <summary>Half the side of the square around the stand's middle, on whose edge the spark jumps.</summary>
    const int SparkReach = 27;

    PopupDialog? _dialog;
    SceneObject? _techLines, _spark;
    Tween? _shake;

    public FlatCollider dropTarget;
    public float shakeDuration = 0.5f;
    public Vector3 shakeStrength = new(0.075f, 0.075f, 0);
    public int shakeVibrato = 20;
    public float shakeRandomness = 90;

    public bool IsModChipValid(ModChipDefinition modChip) => FindObjectionKey(modChip) is null;

    /// <summary>The text for the first rule that the figure breaks; none when the chip fits.</summary>
    string? FindObjectionKey(ModChipDefinition modChip)
    {
        // A character must be set by now. The order of the rules matters when several are broken,
        // since only the first one is told: class, then ability type, then casting.
        List<AbilityData> abilities = character!.abilities;
        AbilityType neededType = modChip.abilityTypeRestriction;
        // The pattern fails on an empty list, so such a chip passes. With Tech and Super listed,
        // in that order, a Beast figure gets RESTRICT_TECH: only the first listed class is told.
        if (modChip.classRestrictions is [var firstClass, ..] && !modChip.classRestrictions.Contains(character.characterClass))
            return ModChipDefinition.classRestrictionKeys[firstClass];
        // The type must have an entry in abilityRestrictionKeys, as the indexer throws on a
        // missing key.
        if (neededType != AbilityType.None && !abilities.Exists(ability => ability.type == neededType))
            return ModChipDefinition.abilityRestrictionKeys[neededType];
        if (modChip.castingRestriction && !abilities.Exists(ability => ability.castTime > 0))
            return ModChipDefinition.CastingRestrictionKey;
        return null;
    }

    void HandleDragFinished(ModChipSelectPortrait lifted)
    {
        // The figure would only lose its chip for another one of the same kind.
        if (lifted.modChip == character!.modChip) return;
        if (modChipSelector.IsOver(lifted, dropTarget.Object)) StartRoutine(Offer(lifted.modChip!));
    }

    /// <summary>
    /// Runs as a routine because it has to wait for the player's answer. A fitting chip for a
    /// figure without one goes to Install at once.
    /// </summary>
    IEnumerator<Wait> Offer(ModChipDefinition modChip)
    {
        string? objectionKey = FindObjectionKey(modChip);
        if (objectionKey is not null || character!.modChip is not null)
        {
            WXAudioManager.PlaySound(Sounds + "warning");
            // An objection takes the place of the warning about the old chip, so the player sees
            // one dialog at most.
            PopupDialog dialog = _dialog = PopupDialog.Show(Texts.Get(objectionKey ?? "MODCHIPDESTROYED"), Layer.UI4);
            yield return Wait.ForInactive(dialog.Object);
            // This sets _dialog to null, which is why the answer is read below from the local
            // variable.
            ReturnDialog();
            WXAudioManager.PlaySound(Sounds + "warning_exit");
            // A broken rule ends the matter whatever the player pressed; only the warning about
            // the old chip can be confirmed.
            if (objectionKey is not null || !dialog.isConfirmed) yield break;
        }
        Install(modChip);
    }

    void Install(ModChipDefinition modChip)
    {
        // Nothing here hands the old chip back to the player, which is what Offer warns of
        // beforehand.
        player!.RemoveItem(modChip, 1);
        character!.EquipModChip(modChip);
        // HandlePortraitSelected looks for this same trigger before it shows how to drag a chip.
        if (!player.HasTriggered(FirstChipTrigger)) player.SetTrigger(FirstChipTrigger);
        // The figure stays the same and only its chip changes, so the character setter doesn't run
        // and the box needs this call.
        ShowEquippedChip();
        rightDescriptionBox.animator.Play("Intro", 0);
        // Effects of an install just before may still be running. Without this call PlayEffects
        // would overwrite their fields, and those objects could no longer be returned to the pool.
        ReturnEffects();
        StartRoutine(PlayEffects(), nameof(PlayEffects));
    }

    IEnumerator<Wait> PlayEffects()
    {
        WXAudioManager.PlaySound(Sounds + "install");
        _shake = modelViewer.Object.ShakePosition(shakeDuration, shakeStrength, shakeVibrato, shakeRandomness);
        SceneObject toy = modelViewer.toy!.Object;
        _techLines = ObjectPool.GetObjectFromResourceBelow("Prefabs/FX/ModChip_techlines_fx", toy, new(0, -0.01f, 0));
        // The figure and the spark are seen by different cameras, so the figure's position is
        // converted from the viewer's camera to the selector's upper one before the spark is
        // placed there.
        Vector3 middle = CameraUtility.GetWorldPositionInCamera(toy.Position, modelViewerCamera.camera, modChipSelector.upperCamera);
        _spark = ThrowSpark(middle with { Z = 0 });
        yield return Wait.Seconds(EffectTime);
        // Has to stay the last step, because ReturnEffects also stops this very routine.
        ReturnEffects();
    }

    /// <summary>From somewhere on the chip's edge, leaning outwards.</summary>
    static SceneObject ThrowSpark(Vector3 middle)
    {
        bool isBeside = Random.ForLooks.Value < 0.5f;
        int side = Random.ForLooks.Value < 0.5f ? -1 : 1, along = Random.ForLooks.Range(-SparkReach, SparkReach);
        // One coordinate is fixed at the edge and the other is free along it. Beside the chip with
        // side -1 and along 10, the offset is (-27, 10, 0) and the tilt below is 5 degrees around
        // Y.
        Vector3 offset = isBeside ? new(side * SparkReach, along, 0) : new(along, side * SparkReach, 0);
        SceneObject spark = ObjectPool.GetObjectFromResource("Prefabs/FX/ModChip_Spark", middle + offset)!;
        spark.Euler = isBeside ? new(0, -5 * side, 0) : new(5 * side, 0, 0);
        return spark;
    }

    void ReturnDialog()
    {
        ObjectPool.PoolObject(_dialog?.Object);
        _dialog = null;
    }

    void ReturnEffects()
    {
        // The routine is stopped by the name under which Install started it. Clearing the fields
        // afterwards keeps a later call from pooling the same objects twice.
        StopRoutine(nameof(PlayEffects));
        _shake?.Complete();
        ObjectPool.PoolObjects(_techLines, _spark);
        _shake = null;
        _techLines = null;
        _spark = null;
    }
}
