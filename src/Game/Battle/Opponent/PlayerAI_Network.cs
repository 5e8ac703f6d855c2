namespace Figwick.Battle;

/// <summary>The other player, whose actions arrive from their own machine and are played again here. What doesn't fit is dropped.</summary>
public sealed class PlayerAI_Network : PlayerAI
{
    /// <summary>The next ability of this side draws with it, as it did over there.</summary>
    [NotContent]
    public int NextAbilitySeed { get; set; }

    /// <summary>An ability that takes time comes twice: when its cast begins, and when it takes effect.</summary>
    /// <param name="isCast">The cast begins.</param>
    /// <param name="finalDamageMultiplier">The figure's, at the moment that the ability takes effect over there.</param>
    public void MakeDecision(int abilityUID, bool isCast, float finalDamageMultiplier)
    {
        if (!float.IsFinite(finalDamageMultiplier) || finalDamageMultiplier < 0) return;
        if (meter.GetActivatedAbilityButtons().Find(lit => lit.abilityData!.uid == abilityUID) is not { } button) return;
        if (isCast)
        {
            meter.StartNetworkCasting();
            button.Press();
            return;
        }
        button.character!.finalDamageMultiplier = finalDamageMultiplier;
        if (meter.isNetworkCasting) meter.FinishNetworkCasting();
        else button.Press();
    }

    /// <param name="characterUID">Of the figure's kind.</param>
    public void SwapCharacter(int characterUID)
    {
        Log.Info("Swap character");
        if (side.party.Find(figure => figure.characterDefinition.uid == characterUID && figure.isAlive) is { } next)
            side.portraits.SelectCharacter(next);
    }

    /// <param name="seed">Both machines draw by it.</param>
    public void TofuUsed(int tofuTypeID, int seed)
    {
        if (BattleController.instance is not { isBattleRunning: true }) return;
        TofuEffect.StartEffectForTarget((TofuType)tofuTypeID, side.character, bubble: null, seed);
        Log.Info($"Use Tofu type {(TofuType)tofuTypeID}");
    }

    protected override void OnStep() { }

    // A person's figures dodge as often as their luck lets them.
    protected override void HandleIncomingDamage(DamageResult damageResult) { }
    protected override void HandleDamageReceived(DamageResult damageResult) { }
}
