namespace Figwick.Battle;

/// <summary>
/// Rivals know the abilities that they are told to use. One who doesn't would keep its kind's own ones, at places on the bar that nobody
/// chose.
/// </summary>
public sealed class RivalCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (BattleConfiguration battle in content.All<BattleConfiguration>()) Report(battle, battle.figures);
        foreach (TournamentRound round in content.All<TournamentRound>()) Report(round, round.figures);

        void Report(object battle, IEnumerable<TournamentRoundFigureData> rivals)
        {
            foreach (TournamentRoundFigureData rival in rivals)
            {
                // Another check reports a figure that doesn't exist.
                if (GameManager.instance.characterDatabase.GetCharacter(rival.characterUID) is null) continue;
                var figure = new Character(0, BattleConfiguration.WithStats(rival));
                foreach (int uid in figure.abilityUIDs.Except(figure.abilities.Select(ability => ability.uid)))
                    content.Report(battle, $"{figure.characterDefinition.characterName} hasn't learnt ability {uid}, "
                        + GameManager.instance.abilityDatabase.GetAbility(uid)?.abilityName);
            }
        }
    }
}
