using ActionType = Figwick.Versus.PV2NetPlayerAction.ActionType;

namespace Figwick.Battle;

/// <summary>The other player. What they do arrives from their own machine and happens again here.</summary>
public sealed class PlayerAI_Network : PlayerAI
{
    /// <summary>The highest factor that the other player's machine may claim. No hack makes a figure hit so hard.</summary>
    const float MostDamageFactor = 10;

    /// <summary>In parts of the window: where something appears that has dropped only on the other player's machine.</summary>
    static readonly Vector3 _dropPlace = new(0.35f, 0.65f, 0);

    /// <summary>
    /// What the other player wants to happen. None when it makes no sense here, or no longer: then it happens on neither machine.
    /// </summary>
    /// <param name="arguments">The last one is the seed.</param>
    public Action? Prepare(ActionType type, object[] arguments) =>
        type switch
        {
            ActionType.BattleDecision => PrepareAbility(arguments, endsCast: false),
            ActionType.CastFinished => PrepareAbility(arguments, endsCast: true),
            ActionType.CharacterSwap when arguments is [int place, _] => PrepareSwap(place),
            ActionType.TofuUsed when arguments is [int kind, _] && Enum.IsDefined((TofuType)kind) =>
                () => TofuEffect.StartEffectForTarget((TofuType)kind, side.character, bubble: null),
            ActionType.BonusUsed when arguments is [int bonus, int amount, _] && amount is >= 0 and <= BattlePickup.MostWorth =>
                () => BattlePickup.Work(side, (BattlePickupType)bonus, amount),
            ActionType.StatusEffectTick when FindEffect(arguments) is { } effect => effect.Tick,
            ActionType.StatusEffectExpire when FindEffect(arguments) is { } effect => effect.RunOutNow,
            ActionType.ChannelingTick when meter.isChanneling && arguments is [float factor, _] && factor is >= 0 and <= MostDamageFactor =>
                () => meter.ChannelingTick(factor),
            ActionType.ChannelingNextStep when meter.isChanneling => meter.ChannelingNextStep,
            ActionType.ChannelingExpire when meter.isChanneling => meter.ChannelingExpire,
            ActionType.AccessoryUsed when side.accessoryButton is { isInitialized: true, isActivated: false } button
                && arguments is [float charge and >= 0, _] => () => button.ActivateWith(charge),
            ActionType.AccessoryExpire when side.accessoryButton.isActivated => side.accessoryButton.Expire,
            ActionType.AccessoryTick when arguments is [int index, _] => side.accessoryButton.accessory?.PrepareTick(index),
            ActionType.AccessoryScene when arguments is [int index, _] => side.accessoryButton.accessory?.PrepareScene(index),
            ActionType.ModChipTriggerTick => side.character.character!.modChipSlot.DoDanceTick,
            _ => null,
        };

    /// <param name="endsCast">A hit may have broken the cast off meanwhile. Then there is nothing to end, and nothing begins
    /// either.</param>
    Action? PrepareAbility(object[] arguments, bool endsCast)
    {
        if (arguments is not [int ability, bool isCast, float progress, float damageFactor, float ripeTime, _]) return null;
        if (damageFactor is < 0 or > MostDamageFactor || ripeTime < 0 || side.character.character is not { isAlive: true }) return null;
        if (endsCast) return meter.castingAbility?.uid == ability ? () => meter.FinishNetworkCasting(damageFactor, ripeTime) : null;
        if (meter.isCasting || meter.isChanneling || meter.GetAbilityButton(ability) is not { } button) return null;
        return () =>
        {
            // The player's wheel closes even for a cast, which holds up nobody: there may still be time to answer it.
            side.other.portraits.Close();
            meter.progress = Math.Clamp(progress, 0, 1);
            meter.PlayForOpponent(button, isCast, damageFactor, ripeTime);
        };
    }

    /// <param name="place">In the team: there may be two of a kind.</param>
    Action? PrepareSwap(int place)
    {
        if (place < 0 || place >= side.party.Count) return null;
        Character next = side.party[place];
        if (next is not { isAlive: true, isKnockedOut: false } || next == side.character.character) return null;
        return () =>
        {
            Log.Info("Swap character");
            side.portraits.SelectCharacter(next);
        };
    }

    static TimedStatusEffect? FindEffect(object[] arguments) =>
        arguments is [int uid, _] ? StatusEffectManager.instance.GetStatusEffectByUid(uid) as TimedStatusEffect : null;

    // These show what the other player does, and decide nothing.

    internal void ShowProgress(float progress)
    {
        if (!meter.isPaused && !meter.isCasting && !meter.isChanneling) meter.progress = Math.Clamp(progress, 0, 1);
    }

    /// <summary>The other player has asked for it. It may take a while until this machine can answer.</summary>
    internal void NoteRequest(ActionType type)
    {
        if (type == ActionType.AccessoryUsed) side.accessoryButton.NoteClick();
    }

    internal void ShowTofu() => BattleObjectManager.instance.SpawnTofuAt(DropPlace, isPlayerTofu: false);

    internal void CollectTofu() =>
        BattleObjectManager.instance.GetAllObjects<TofuPickup>().Find(tofu => !tofu.isPlayerTofu)?.ForceCollect();

    internal void CollectPickup(BattlePickupType type)
    {
        BattlePickup? pickup = BattleObjectManager.instance.GetAllObjects<BattlePickup>()
            .Find(one => one is { isPlayerPickup: false, collected: false } && one.type == type);
        if (type == BattlePickupType.Battery) pickup ??= BattleObjectManager.instance.SpawnBatteryAt(DropPlace, isPlayerBattery: false);
        pickup?.ForceCollect();
    }

    static Vector3 DropPlace => BattleController.instance!.guiCamera.ViewportToWorld(_dropPlace) with { Z = 0 };

    protected override void OnStep() { }

    // A person's figures dodge as often as their luck lets them.
    protected override void HandleIncomingDamage(DamageResult damageResult) { }
    protected override void HandleDamageReceived(DamageResult damageResult) { }
}
