/*
 * Clears a side of its buffs at the start, then turns away new ones and brings heals down to
 * nothing while it lasts. InitEffect sweeps first the living party and then the bar, and only
 * after that starts the base and the visuals. Attach and Detach tie the heal handler to a figure,
 * while IsRefused and ShowRefusal give the base its test and its message.
 */
namespace Figwick.Battle;

/// <summary>Takes a side's buffs away, and lets neither new ones nor any healing through.</summary>
public sealed class HealBuffBlocker(ActionMeter targetMeter, float duration, Accessory? casterAccessory)
    : RefusingStatusEffect(targetMeter, duration, casterAccessory)
{
    BarCleanse? _barCleanse;
    SceneObject? _particle;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool worksAtOnce => true;

    protected override void InitEffect()
    {
        // Goes through the whole living party, so figures on the bench lose their buffs too.
        // FindAll gives a list of its own, which lets each buff leave the figure's list during the
        // loop.
        foreach (Character figure in battle.SideOf(targetMeter).party.Where(figure => !figure.isDead))
            foreach (StatusEffect buff in figure.statusEffects.FindAll(IsRefused)) buff.Remove();
        targetMeter.RemoveAllStatusEffectsByType(StatusEffectType.Buff, isCleanse: true);

        base.InitEffect();
        if (targetMeter.character) ShowOn(targetMeter.character);
        _barCleanse = ObjectPool.GetObjectFromResource<BarCleanse>("Prefabs/FX/HealAndBufBlocker_Bar_FX", isActive: false);
        _barCleanse?.ShowOn(targetMeter);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _barCleanse?.PlayOutro();
        RemoveParticles(_particle);
    }

    protected override void Attach(Character figure, BattleCharacter model)
    {
        base.Attach(figure, model);
        figure.IncomingHeal += HandleIncomingHeal;
    }

    protected override void Detach(Character figure, BattleCharacter model)
    {
        base.Detach(figure, model);
        figure.IncomingHeal -= HandleIncomingHeal;
    }

    /// <summary>
    /// Serves the opening sweep as well as later arrivals: a buff that can't be cleansed stays, and
    /// so does Flight.
    /// </summary>
    protected override bool IsRefused(StatusEffect effect) => effect is { type: StatusEffectType.Buff, isCleansable: true } and not Flight;

    protected override void ShowRefusal(BattleCharacter model) =>
        BattleDisplayManager.instance.ShowWord("BLOCKED", model);

    void ShowOn(BattleCharacter model)
    {
        Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(model, model.middle) with { Z = -100 };
        ObjectPool.GetObjectFromResource("Prefabs/FX/HealAndBuffBlocker_FX", place);
        if (ObjectPool.GetObjectFromResource("Prefabs/FX/HealAndBuffBlocker_Text") is { } text)
        {
            text.SetParent(battle.guiCamera.Object);
            text.LocalPosition = new(0, 0, 50);
        }
        // Kept in a field because RemoveEffect has to take it away again.
        _particle = model.TakeAround("Prefabs/FX/HQ_noBuff_Particle");
    }

    void HandleIncomingHeal(HealResult result)
    {
        // Both amounts must go: a heal of 30 at 90 of 100 hit points carries amount 30 and
        // adjustedAmount 10.
        result.amount = result.adjustedAmount = 0;
        result.display = false;
        if (targetMeter.character) ShowRefusal(targetMeter.character);
    }
}
