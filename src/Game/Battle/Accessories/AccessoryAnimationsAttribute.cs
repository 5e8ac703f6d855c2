namespace Figwick.Battle;

/// <summary>Among items: each accessory's item has the states that are asked of it, and they send what is waited for.</summary>
public sealed class AccessoryAnimationsAttribute : ValueCheckAttribute
{
    public override string? Mistake(object value) => ((IEnumerable<ItemDefinition>)value).OfType<AccessoryItemDefinition>()
        .SelectMany(accessory => MistakesOf(accessory).OfType<string>().Select(mistake => $"{accessory.itemName}: {mistake}"))
        .FirstOrDefault();

    static IEnumerable<string?> MistakesOf(AccessoryItemDefinition accessory)
    {
        if (Resources.Load<SceneObject>(accessory.prefabPath)?.GetComponent<AccessoryBattleItem>()?.animator.States is not { } item)
        {
            yield return "its prefabPath leads to no item with animations";
            yield break;
        }
        yield return Lacks(Accessory.IntroEnd, accessory.introAnimation, accessory.introAnimationEnemy);
        foreach (AccessoryAnimationCue cue in accessory.animationCues)
        {
            yield return cue.isScene ? Lacks(Accessory.SceneEnd, cue.animation, cue.animationP2) : Unknown(cue.animation, cue.animationP2);
            if (cue.animationTriggerType == AccessoryEffectTriggerType.OnAnimationEvent) yield return NeverSent(cue.animEventString);
        }
        foreach (AccessoryItemEffect effect in accessory.effects)
        {
            yield return Unknown(effect.animationName, effect.animationNameEnemy);
            if (effect.accessoryTriggerType == AccessoryEffectTriggerType.OnAnimationEvent) yield return NeverSent(effect.animEventString);
            if (effect.statusEffect == StatusEffectName.Counterattack)
                yield return Lacks("hit", effect.statusEffectData?.stringValue1 ?? "", "");
        }

        string? Lacks(string text, string state, string enemysState) =>
            new MustSendAttribute(text, state, enemysState == "" ? state : enemysState).Mistake(item);

        string? Unknown(params string[] states) =>
            Array.Find(states, state => state != "" && item.Find(state) is null) is { } unknown
                ? $"{item.Name} has no state \"{unknown}\"" : null;

        string? NeverSent(string text) =>
            item.States.Exists(state => state.Events.Exists(one => one.Text == text)) ? null : $"{item.Name} never sends \"{text}\"";
    }
}
