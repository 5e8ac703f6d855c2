namespace Figwick.Battle;

/// <summary>While something reaches a whole team, the rest of that team stands beside the one in front.</summary>
public static class Bench
{
    static BattleController Battle => BattleController.instance!;

    /// <param name="looksStraight">They watch what is coming at them, unless they dance.</param>
    /// <returns>For <see cref="SendBack"/>.</returns>
    public static List<BattleCharacter> StepForward(BattleSide side, bool looksStraight)
    {
        BattleCharacter front = side.character;
        (Vector3 first, Vector3 second) = side.isPlayer
            ? (Battle.thirdCharacterOffset, Battle.secondCharacterOffset) : (-Battle.secondCharacterOffset, -Battle.thirdCharacterOffset);
        List<BattleCharacter> shown = [];
        foreach (Character member in side.party.RoundFrom(side.party.IndexOf(front.character!) + 1).Take(side.party.Count - 1))
        {
            if (member.isDead || BattleController.IsShapeless(member)) continue;
            BattleCharacter model = side.TakeModel(member);
            model.Object.LocalPosition = front.Object.LocalPosition + (shown.Count == 0 ? first : second);
            model.Play("swap in", isAbilityAnimation: false);
            if (front.dancingWeight >= 1) model.dancingWeight = 1;
            else if (looksStraight) model.straightLookWeight = 1;
            shown.Add(model);
        }
        return shown;
    }

    /// <summary>Nobody needs to wait for them to be gone.</summary>
    public static void SendBack(List<BattleCharacter> shown) => shown.ForEach(model => Battle.StartRoutine(Leave(model)));

    static IEnumerator<Wait> Leave(BattleCharacter model)
    {
        bool hasFallen = model.character!.isDead;
        if (!hasFallen) model.Play("swap out", isAbilityAnimation: false);
        yield return Battle.StartRoutine(BattleController.Watch(model, hasFallen ? "death" : "swap out"));
        model.character = null;
        ObjectPool.PoolObject(model.Object);
    }
}
