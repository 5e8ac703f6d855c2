namespace Figwick.Tutorial;

// What lessons take in a battle.
public sealed partial class Loan
{
    /// <summary>From this part of its health down, a figure isn't hurt any more.</summary>
    const float SparedHealth = 0.2f;

    /// <summary>The player can't lose: their figures take neither the last blow nor, when they are weak, any other.</summary>
    public IDisposable SparePlayer(BattleController battle)
    {
        // The party may not have gathered yet. Whoever comes to the front is spared from then on.
        HashSet<Character> spared = [];
        battle.CharacterSwappedIn += Notice;
        foreach (Character figure in battle.playerParty) Notice(figure);
        return OnEnd(() =>
        {
            battle.CharacterSwappedIn -= Notice;
            foreach (Character figure in spared) figure.IncomingDamage -= Soften;
        });

        void Notice(Character figure)
        {
            if (battle.playerParty.Contains(figure) && spared.Add(figure)) figure.IncomingDamage += Soften;
        }

        static void Soften(DamageResult hit)
        {
            if (hit.target is not { } figure || figure.hitPointsRatio > SparedHealth && hit.totalDamage < figure.hitPoints) return;
            hit.damage = hit.luckBonusDamage = hit.classBonusDamage = 0;
        }
    }
}
