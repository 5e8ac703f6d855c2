namespace Figwick.Battle;

/// <summary>
/// What an ability would do right now, below its button: one number for each figure that it reaches. Its colour tells what buffs
/// make of it.
/// </summary>
public sealed class AbilityButtonNumber : Component
{
    public SlicedSprite backingSprite;
    public Label mainNumberText;
    public Label leftNumberText;
    public Label rightNumberText;
    // Between the numbers.
    public Label leftPlus;
    public Label rightPlus;

    public Color normalColor = Color.White;
    public Color bonusColor = new(51 / 255f, 239 / 255f, 225 / 255f);
    public Color reducedColor = new(1, 64 / 255f, 64 / 255f);
    public Color channeledColor = new(0.47f, 0.68f, 0.97f);

    AbilityData _ability;
    Character _character;
    BattleController? _battle;

    /// <summary>Buffs raise it.</summary>
    public bool isBonus { get; private set; }
    /// <summary>Something weakens the figure. Repeated use doesn't count here.</summary>
    public bool isReduced { get; private set; }

    /// <summary>Only abilities that hurt or heal have a number.</summary>
    public static bool IsFor(AbilityData ability) => ability.type is AbilityType.Attack or AbilityType.Heal || ability.hurtsOverTime;

    /// <param name="controller">None outside a battle.</param>
    /// <param name="abilityPosition">In percent of the bar.</param>
    public void Init(AbilityData abilityData, Character character, BattleController? controller, int abilityPosition)
    {
        _ability = abilityData;
        _character = character;
        _battle = controller;
        int amount = GetAmount(abilityData, character, abilityPosition, withBuffs: true);
        int unbuffed = GetAmount(abilityData, character, abilityPosition, withBuffs: false);
        isBonus = amount > unbuffed;
        isReduced = amount < unbuffed;
        Tint(ChooseColor());

        List<Character> targets = _battle == null ? ImagineTargets() : FindTargets(_battle);
        if (_battle != null) amount = DiminishingReturns.instance?.GetDiminishedValue(amount, character, abilityData, 1, 1) ?? amount;
        Arrange(targets.Count);
        ShowNumbers(targets, amount);
    }

    public void Tint(Color color)
    {
        foreach (Label text in new[] { mainNumberText, leftNumberText, rightNumberText, leftPlus, rightPlus }) text.Color = color;
    }

    Color ChooseColor()
    {
        if (isBonus) return bonusColor;
        if (isReduced) return reducedColor;
        return _ability.channelingData.speed > 0 ? channeledColor : normalColor;
    }

    /// <summary>What the ability would do before repeated use weakens it.</summary>
    /// <param name="position">In percent of the bar.</param>
    internal static int GetAmount(AbilityData ability, Character character, int position, bool withBuffs)
    {
        if (!IsFor(ability)) return 0;
        if (ability.damageType == DamageType.RemoteBomb && RemoteBomb.Of(character) is { } bomb) return bomb.GetDamage(position, withBuffs);
        bool isShiny = character.IsAbilityShiny(ability);
        return ability.type == AbilityType.Heal
            ? VYGAbilityCalculator.CalculateHealAmount(
                ability, character, position, useAttackStat: true, useAttackModifier: false, useTempBonus: withBuffs, isShiny)
            : VYGAbilityCalculator.CalculateDamage(
                ability, character, position, useAttackStat: true, useAttackModifier: withBuffs, useTempBonus: withBuffs, isShiny,
                useRangedIntValue2: false, minDamage: 1);
    }

    List<Character> FindTargets(BattleController battle)
    {
        BattleSide own = battle.SideOf(_character), other = own.other;
        return (_ability.targetCount, _ability.targetType) switch
        {
            (TargetCount.All, TargetType.Enemy) => FindTeam(other, other.character.character!),
            (TargetCount.All, TargetType.Friendly) => FindTeam(own, _character),
            (TargetCount.Self, _) => [_character],
            (not TargetCount.All, TargetType.Enemy) => [other.character.character!],
            _ => [],
        };
    }

    static List<Character> FindTeam(BattleSide side, Character first) =>
        [.. side.party.RoundFrom(Math.Max(0, side.party.IndexOf(first)))
            .Where(member => !member.isDead && (member == first || side.isPlayer || !BattleController.IsShapeless(member)))];

    /// <summary>A team like the figure itself, badly hurt if it is to be healed.</summary>
    List<Character> ImagineTargets()
    {
        int count = (_ability.targetCount, _ability.targetType) switch
        {
            (TargetCount.All, not TargetType.All) => 3,
            (TargetCount.Single or TargetCount.SelfAndTarget, TargetType.Enemy) => 1,
            _ => 0,
        };
        List<Character> imagined = [.. Enumerable.Range(0, count).Select(_ => new Character(-1, _character.characterDefinition))];
        if (_ability.targetType == TargetType.Friendly) imagined.ForEach(one => one.hitPoints = 1);
        return imagined;
    }

    /// <summary>The main number stands for the first target, with one to its left and one to its right as needed.</summary>
    void Arrange(int count)
    {
        const float Pair = 11, Trio = 20, Depth = -2;
        const float LargeSize = 14, SmallSize = 11.5f;
        (float width, float main, float left) = count switch
        {
            >= 3 => (62, 0, -Trio),
            2 => (44, Pair, -Pair),
            _ => (26f, 0f, 0f),
        };
        backingSprite.Width = width;
        mainNumberText.Size = leftNumberText.Size = rightNumberText.Size = count > 1 ? SmallSize : LargeSize;
        Place(mainNumberText, main, isShown: true);
        Place(leftNumberText, left, count >= 2);
        Place(rightNumberText, Trio, count >= 3);
        Place(leftPlus, (main + left) / 2, count >= 2);
        Place(rightPlus, Trio / 2, count >= 3);

        static void Place(Label text, float x, bool isShown)
        {
            text.Object.LocalPosition = new(x, 0, Depth);
            text.Object.SetActive(isShown);
        }
    }

    void ShowNumbers(List<Character> targets, int amount)
    {
        Label[] texts = [mainNumberText, leftNumberText, rightNumberText];
        if (_ability.damageType == DamageType.TossObject && _ability.type == AbilityType.Attack)
        {
            // Chance decides what is thrown, and so how much it hurts.
            foreach (Label text in texts) text.Text = "?";
            return;
        }
        // Outside a battle nobody is hurt, and every heal would read 0.
        if (_ability.type == AbilityType.Heal && _battle != null && targets.Count <= 1)
            amount = Math.Min(amount, _character.maxHitPoints - _character.hitPoints);
        int[] numbers = targets.Count > 1 ? Share(targets, amount) : [amount];
        for (int i = 0; i < Math.Min(texts.Length, numbers.Length); i++) texts[i].Text = $"{numbers[i]}";
    }

    int[] Share(List<Character> targets, int amount)
    {
        if (_ability.type == AbilityType.Heal)
            return AbilityScript.ShareHeal(targets, _battle == null ? targets[0] : _character, amount);
        int[] hits = _ability.damageType == DamageType.MultiHit
            ? AbilityScript_MultiHit.SplitDamage(amount, Math.Max(1, _ability.numHits)) : [amount];
        int[] shares = new int[targets.Count];
        foreach (int hit in hits)
        {
            for (int i = 0; i < shares.Length; i++) shares[i] += hit / shares.Length;
            shares[0] += hit % shares.Length;
        }
        return shares;
    }
}
