using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>The names of all that can take part in a battle, so that random ones can tell what they have left out.</summary>
static class BattleUses
{
    /// <summary>No ordinary battle makes them.</summary>
    static readonly string[] _neverInPlay = [nameof(AbilityBatteryBuff)];

    public static List<string> ReadTables()
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        return
        [
            .. GameManager.instance.characterDatabase.characters.Select(kind => kind.characterName),
            .. GameManager.instance.abilityDatabase.abilities.Select(ability => ability.abilityNameKey),
            .. GameManager.instance.itemDatabase.accessories.Select(accessory => accessory.itemName),
            .. GameManager.instance.itemDatabase.modChips.Select(chip => chip.itemName),
            .. Enum.GetValues<TofuType>().Select(Of),
            .. NamesOfAll<StatusEffect>().Except(_neverInPlay),
            .. NamesOfAll<BattlePickup>(),
        ];
    }

    public static string Of(TofuType type) => $"{type} tofu";

    static IEnumerable<string> NamesOfAll<T>() =>
        typeof(T).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract).Select(type => type.Name);
}
