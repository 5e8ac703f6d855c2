/*
 * Reports mistakes in the content of figures that can be used in battle, for their own form and
 * for each transformation. Check hands each form to CheckForm, which looks at the model and the
 * places on the bar, then passes each ability to CheckMoves and from there each animation state to
 * CheckMove. These report through Demand, while Check itself reports abilities and scripts that no
 * figure uses. The other methods rely on _content, which Check sets first, and on the databases of
 * GameManager.instance.
 */
namespace Figwick.Figures;

/// <summary>A figure that fights has buttons that fit on the bar, and model, camera and animations for all that they do.</summary>
public sealed class FighterCheck : CrossFileCheck
{
    const int ButtonCount = 3;
    /// <summary>The width of a lit button, in percent of the bar.</summary>
    const int ButtonWidth = 24;

    CheckedContent _content;

    public override void Check(CheckedContent content)
    {
        _content = content;
        foreach (CharacterDefinition kind in content.All<CharacterDefinition>().Where(kind => kind.canUseInBattle))
        {
            CheckForm(kind, kind.abilitySlots, kind.battleCharacterPath);
            foreach (CharacterTransformation form in kind.transformations) CheckForm(kind, form.abilitySlots, form.battleCharacterPath);
        }
        List<AbilityData> known = FindKnownAbilities();
        foreach (AbilityData ability in content.All<AbilityData>().Except(known)) content.Report(ability, "no figure has this ability");
        foreach (Type script in FindUnplayedScripts(known))
            content.Report(GameManager.instance.characterDatabase, $"no figure has an ability that plays {script.Name}");
    }

    /// <summary>Those of figures that only a test scene shows count too.</summary>
    List<AbilityData> FindKnownAbilities()
    {
        AbilityDatabase abilities = GameManager.instance.abilityDatabase;
        // Collects the abilities of each kind and its transformations; OfType drops the nulls that
        // come from ids without an ability.
        List<AbilityData> known = [.. _content.All<CharacterDefinition>()
            .SelectMany(kind => kind.abilitySlots.Concat(kind.transformations.SelectMany(form => form.abilitySlots)))
            .Select(slot => abilities.GetAbility(slot.abilityId)).OfType<AbilityData>()];
        // A bomb is set off by the button that placed it.
        known.AddRange(known.FindAll(ability => ability.statusEffect == StatusEffectName.RemoteBomb)
            .Select(placing => abilities.GetAbility(placing.intValue1)).OfType<AbilityData>());
        return known;
    }

    /// <summary>
    /// Takes the concrete subclasses of AbilityScript and removes those that known abilities play.
    /// AbilityScript_Charge also counts as played once an ability needs more than one charge, even
    /// if no ability names it as its script.
    /// </summary>
    static IEnumerable<Type> FindUnplayedScripts(List<AbilityData> known) => typeof(AbilityScript).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(AbilityScript)) && !type.IsAbstract)
        .Except(known.Select(ability => ability.script.GetType()))
        .Except(known.Where(ability => ability.numChargesRequired > 1).Select(_ => typeof(AbilityScript_Charge)));

    void CheckForm(CharacterDefinition kind, List<AbilitySlot> slots, string modelPath)
    {
        // A missing model, one without a BattleCharacter and one whose animator has no states all
        // end here, since the checks below need all three.
        if (Resources.Load<SceneObject>(modelPath)?.GetComponent<BattleCharacter>() is not { animator.States: not null } figure)
        {
            Demand(kind, false, $"has no model for battles at \"{modelPath}\"");
            return;
        }
        AnimatorEventListener? listener = figure.animatorEventListener ?? figure.animator.GetComponent<AnimatorEventListener>();
        Demand(kind, listener != null, "needs an AnimatorEventListener beside its model's Animator");
        // Keeps the order of the slots, not of the places on the bar, and holds null for an
        // unknown id, which is reported in the loop below.
        AbilityData?[] abilities = [.. slots.Select(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId))];
        Demand(kind, abilities.Length <= ButtonCount, "has more abilities than the bar has buttons");
        List<int> places = [.. slots.Select(slot => slot.position).Order()];
        // Sorting makes it enough to compare neighbours. Places 20, 44 and 60 fail: the first gap
        // is 24, just enough, but the second is only 16. A single button has no pair and passes.
        Demand(kind, places.Zip(places.Skip(1)).All(pair => pair.Second - pair.First >= ButtonWidth), "has buttons that overlap");
        Demand(kind, places.TrueForAll(place => place is > 0 and <= 100), "has a button beyond the bar, whose positions go from 1 to 100");
        // The third ability is only learnt at a later level.
        Demand(kind, abilities.Take(2).Any(ability => ability?.type == AbilityType.Attack), "can't win when it is new");
        foreach (AbilityData? ability in abilities)
        {
            Demand(kind, ability is not null, "has an ability that doesn't exist");
            if (ability is not null) CheckMoves(kind, ability, figure);
        }
    }

    void CheckMoves(CharacterDefinition kind, AbilityData ability, BattleCharacter figure)
    {
        string move = ability.animName ?? "";
        StateMachine body = figure.animator.States!;
        // The ability that sets the bomb off is in no slot.
        if (ability.statusEffect == StatusEffectName.RemoteBomb)
        {
            // The placing ability names the detonating one by id in intValue1. It is checked here
            // with the same figure, as going through the slots wouldn't reach it.
            AbilityData? detonation = GameManager.instance.abilityDatabase.GetAbility(ability.intValue1);
            Demand(kind, detonation is not null, "can't set its bomb off");
            if (detonation is not null) CheckMoves(kind, detonation, figure);
        }
        if (ability.statusEffect == StatusEffectName.Flight)
            Demand(kind, body.Find(Flight.Landing) is not null && figure.animator.LayerNumber("Flying") > 0, "can't fly, or can't land");
        if (ability.statusEffect == StatusEffectName.Counterattack)
        {
            // The stance needs three states: the move itself, its outro and the parry.
            string[] stance = [move, move + Counterattack.OutroSuffix, Counterattack.Parry];
            Demand(kind, stance.All(state => body.Find(state) is not null), $"lacks a part of the stance \"{move}\"");
        }
        if (ability.channelingData.speed > 0) CheckChannel(kind, ability, body);
        if (ability.type == AbilityType.Transformation)
        {
            // A form that is named must be among the kind's own transformations, also when the
            // ability belongs to one of those forms.
            bool hasForm = ability.stringValue1 == "" || kind.transformations.Exists(form => form.id == ability.stringValue1);
            Demand(kind, hasForm, "lacks a form");
        }
        foreach (TossObjectData tossed in ability.tossObjects)
            Demand(kind, Resources.Load<SceneObject>(tossed.path)?.GetComponent<TossObject>() is not null, $"can't toss {tossed.path}");
        // An ability's script may play several states, and each needs its own events and camera
        // shot.
        foreach (string played in ability.script.states) CheckMove(kind, ability, figure, played);
    }

    void CheckChannel(CharacterDefinition kind, AbilityData ability, StateMachine body)
    {
        string move = ability.animName!;
        bool canTick = ability is { script: AbilityScript_Channeling, channelingData.channelingSteps.Count: > 0 };
        Demand(kind, canTick, $"has no script or no steps for channeling \"{move}\"");
        // For a move "beam", the state "beam" must lead to "beam loop", which repeats, and "beam
        // outro" must lead back to "idle". A state that is missing gives null and so fails the
        // comparison.
        bool goesOn = body.Find(move)?.Next == $"{move} loop" && body.Find($"{move} loop") is { Loop: true };
        Demand(kind, goesOn, $"doesn't keep up \"{move}\"");
        Demand(kind, body.Find($"{move} outro")?.Next == "idle", $"can't stop \"{move}\"");
    }

    void CheckMove(CharacterDefinition kind, AbilityData ability, BattleCharacter figure, string move)
    {
        (StateMachine body, StateMachine shots) = (figure.animator.States!, figure.cameraController);
        string[] awaited = ability.script.awaitedWords;
        // Keeps the awaited events, and "smallHit" even when not awaited, because blows are
        // counted below. If the teller or the state is missing the list is empty, and so each
        // awaited word is reported.
        List<AnimationEvent> moments = ability.script.FindTeller(figure)?.States?.Find(move)?.Events
            .FindAll(one => Word(one) == "smallHit" || awaited.Contains(Word(one))) ?? [];
        foreach (string word in awaited) Demand(kind, moments.Exists(one => Word(one) == word), $"never says \"{word}\" during \"{move}\"");
        Demand(kind, shots.Find(move) is not null, $"isn't filmed during \"{move}\": Animations/BattleShots needs a state of that name");
        // The ability ends with its shot.
        float? end = shots.Find(move)?.Events.FindLast(one => one.Call.EndsWith(".Complete"))?.At;
        // An event at the very moment of the end is too late as well: with the end at 1.5, one at
        // 1.5 is reported and one at 1.4 is not. Without a shot or a Complete event, end is null,
        // the comparison is false and nothing is reported here.
        Demand(kind, !moments.Exists(one => one.At >= end), $"strikes too late to be filmed with \"{move}\"");
        // Both words count alike, so a MultiHit ability with numHits 3 is satisfied by two
        // "smallHit" and one "hit".
        int blows = moments.Count(one => Word(one) is "hit" or "smallHit");
        if (ability.damageType == DamageType.MultiHit)
            Demand(kind, blows == ability.numHits, $"strikes more or less often with \"{move}\" than {ability.abilityName} says");
        // Comparing with true turns the null of a missing shot into a failure.
        if (ability.script.movesCamera)
            Demand(kind, shots.Find(move)?.Events.Exists(one => one.Call.EndsWith(".OffsetOut")) == true, "never gets its camera back");
        if (ability.castTime > 0) Demand(kind, body.Find(move + " cast intro") is not null, $"can't prepare \"{move}\"");
        // Charging is a state of its own that both the body and the camera need, named after the
        // move: "beam" asks for "beam charge" in each.
        if (ability.numChargesRequired > 0)
            Demand(kind, body.Find(move + " charge") is not null && shots.Find(move + " charge") is not null, $"can't charge \"{move}\"");
    }

    /// <summary>
    /// Events may carry more after a colon: "hit:2" gives "hit", and a text without a colon comes
    /// back whole.
    /// </summary>
    static string Word(AnimationEvent moment) => moment.Text.Split(':')[0];

    /// <summary>
    /// The mistake is worded to follow the figure's name. Reporting doesn't stop the check, so one
    /// run can list several mistakes of the same figure.
    /// </summary>
    void Demand(CharacterDefinition kind, bool holds, string mistake)
    {
        if (!holds) _content.Report(kind, $"{kind.characterName} {mistake}");
    }
}
