namespace Figwick.Economy;

/// <summary>Draws repaints for the kinds of figure that the player has had. It only chooses: nothing is granted here.</summary>
public static class PlayerRewardFactory
{
    const float UsualRareChance = 0.15f, UsualDupesChance = 0.1f;

    /// <summary>The repaint that a template stands for. None when it names none, or there is none to draw.</summary>
    public static PlayerReward? ResolveRepaint(PlayerReward? template) => template switch
    {
        { isRepaintRandom: true } => GetRandomRepaintReward(template.isRepaintRare, UsualRareChance, UsualDupesChance),
        { characterUID: >= 0, repaintUID: >= 0 } => PlayerReward.OfRepaint(template.characterUID, template.repaintUID),
        _ => null,
    };

    /// <summary>None when no kind of the player's has a repaint of the rarity that comes up.</summary>
    /// <param name="dupesChance">The chance, from 0 to 1, that colours which the player has already are drawn like all others.</param>
    public static PlayerReward? GetRandomRepaintReward(bool rareOnly, float rareChance, float dupesChance)
    {
        PlayerReward? repaint = DrawRepaint(rareOnly, rareChance, dupesChance);
        if (repaint is null) Log.Info(NoRepaints);
        return repaint;
    }

    internal const string NoRepaints = "There are no repaint slots available to reward the player. This is due to none of their "
        + "acquired characters having any repaints set in the database. You may want to check on this.";

    internal static PlayerReward? DrawRepaint(bool rareOnly, float rareChance, float dupesChance)
    {
        bool rare = rareOnly || Happens(rareChance);
        bool allowDupes = Happens(dupesChance);
        CharacterDatabase kinds = GameManager.instance.characterDatabase;
        List<RepaintColorSlot> all = [.. Player.instance.charactersAcquired
            .SelectMany(uid => kinds.GetCharacter(uid)?.repaintSlots ?? []).Where(slot => slot.rare == rare)];
        List<RepaintColorSlot> candidates = all.FindAll(slot => allowDupes || !Player.instance.HasAcquiredRepaintSlot(slot.id));
        if (candidates.Count == 0)
        {
            Log.Info("Resorting to duplicate repaint color slots due to having already acquired some");
            candidates = all;
        }
        if (candidates.GetRandomItem() is not { } drawn) return null;
        return PlayerReward.OfRepaint(kinds.GetCharacterWithRepaintColorSlot(drawn)!.uid, drawn.id);
    }

    static bool Happens(float chance) => chance > 0 && Random.Value <= chance;
}
