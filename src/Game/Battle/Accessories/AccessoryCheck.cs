namespace Figwick.Battle;

/// <summary>
/// Each accessory's item has all animation states that the accessory plays, and these send the events for which the battle waits.
/// </summary>
public sealed class AccessoryCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (AccessoryItemDefinition accessory in content.All<AccessoryItemDefinition>())
        {
            if (accessory.iconSprite == "") content.Report(accessory, "it has no iconSprite");
            foreach ((object author, string? mistake) in Ask(accessory))
                if (mistake is not null) content.Report(author, mistake);
        }
    }

    /// <summary>
    /// Checks an accessory point by point. Each point comes with the record that it is about, and with no mistake if all is well.
    /// </summary>
    public static IEnumerable<(object Author, string? Mistake)> Ask(AccessoryItemDefinition accessory)
    {
        if (Resources.Load<SceneObject>(accessory.prefabPath)?.GetComponent<AccessoryBattleItem>()?.animator.States is not { } item)
        {
            yield return (accessory, "its prefabPath leads to no item with animations");
            yield break;
        }
        if (accessory.maxHealthLowest > accessory.maxHealthHighest)
            yield return (accessory, "its battery never gets full: maxHealthLowest is above maxHealthHighest");
        if (accessory.batteryDrainRate <= 0) yield return (accessory, "its batteryDrainRate must be above 0 seconds");
        yield return (accessory, Lacks(Accessory.IntroEnd, accessory.introAnimation, accessory.introAnimationEnemy));
        StateMachine? model = Resources.Load<SceneObject>(accessory.modelPath)?.GetComponentBelow<Animator>()?.States;
        foreach (string pose in (string[])[accessory.modelViewerAnimation, accessory.revealAnimation])
            yield return (accessory, pose == "" || model?.Find(pose) is not null ? null : $"its model has no state \"{pose}\"");
        foreach (AccessoryAnimationCue cue in accessory.animationCues)
        {
            yield return (cue, Unknown(cue.animation, cue.animationP2));
            if (cue.triggerBattleWait) yield return (cue, Lacks(Accessory.SceneEnd, cue.animation, cue.animationP2));
            yield return (cue, NeverSent(cue.animEventString));
            yield return (cue, Unheard(cue.playSoundEffect, cue.soundEffectPath));
        }
        foreach (AccessoryItemEffect effect in accessory.effects)
        {
            yield return (effect, Unknown(effect.animationName, effect.animationNameEnemy));
            yield return (effect, NeverSent(effect.animEventString));
            yield return (effect, Unheard(effect.playSoundEffect, effect.soundEffectPath));
            if (effect.triggerType != default) yield return (effect, "only chips go by triggerType: write accessoryTriggerType");
            if (effect is { accessoryTriggerType: AccessoryEffectTriggerType.EveryXSeconds, timerDuration.minValue: <= 0 })
                yield return (effect, "it would act in every frame: it needs a timerDuration");
            if (effect.statusEffect == StatusEffectName.Counterattack)
                yield return (effect, Lacks("hit", effect.statusEffectData?.stringValue1 ?? "", ""));
        }

        string? Lacks(string text, string state, string enemysState) =>
            new MustSendAttribute(text, state, enemysState == "" ? state : enemysState).Mistake(item);

        string? Unknown(params string[] states) =>
            Array.Find(states, state => state != "" && item.Find(state) is null) is { } unknown
                ? $"{item.Name} has no state \"{unknown}\"" : null;

        static string? Unheard(bool isPlayed, string path) =>
            isPlayed == (path != "") ? null : "playSoundEffect and soundEffectPath need each other";

        string? NeverSent(string text) =>
            text == "" || item.States.Exists(state => state.Events.Exists(one => one.Text == text))
                ? null : $"{item.Name} never sends \"{text}\"";
    }
}
