namespace Figwick.Battle;

/// <summary>
/// The dice that decide a battle. In a network battle both machines have the same ones, and agree anew on them with each action.
/// Whatever is only seen and heard is drawn from others.
/// </summary>
public static class BattleDice
{
    static readonly WorldValue<Dice> _shared = new(static () => new(0));

    public static Dice Current => BattleController.isNetworkBattle ? _shared.Value : World.Current.Dice;

    public static float Value => Current.Value;
    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int min, int max) => Current.Range(min, max);

    /// <summary>Both machines do it at the same moment of the battle.</summary>
    public static void Agree(int seed) => _shared.Value.Seed(seed);
}
