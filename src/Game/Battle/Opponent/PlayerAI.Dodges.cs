namespace Figwick.Battle;

// A figure that dodges again and again is no fun to hit: after one or two times the next blow lands.
public partial class PlayerAI
{
    const int MostDodgesInARow = 2;

    // The counts outlast a swap.
    readonly Dictionary<Character, (int InARow, int Most)> _dodges = [];

    void WatchDodges(Character figure)
    {
        if (!_dodges.ContainsKey(figure)) BeginDodges(figure);
        figure.IncomingDamage += HandleIncomingDamage;
        figure.DamageReceived += HandleDamageReceived;
    }

    void IgnoreDodges(Character figure)
    {
        figure.IncomingDamage -= HandleIncomingDamage;
        figure.DamageReceived -= HandleDamageReceived;
    }

    void BeginDodges(Character figure) => _dodges[figure] = (0, Random.Range(1, MostDodgesInARow + 1));

    protected virtual void HandleIncomingDamage(DamageResult damageResult)
    {
        (int inARow, int most) = _dodges[_figure!];
        if (inARow >= most) damageResult.isDodged = false;
    }

    protected virtual void HandleDamageReceived(DamageResult damageResult)
    {
        (int inARow, int most) = _dodges[_figure!];
        if (damageResult.isDodged) _dodges[_figure!] = (inARow + 1, most);
        else BeginDodges(_figure!);
    }
}
