/*
 * Gives each stat a translated name and an icon through switches whose last arm takes whatever is
 * left. For the name that is Dodge, for the icon both Speed and Dodge. A newly added stat would
 * therefore appear as DODGE with the speed icon until it gets arms of its own.
 */
namespace Figwick.Figures;

public static class CharacterStatTypeLooks
{
    extension(CharacterStatType stat)
    {
        /// <summary>In the player's language.</summary>
        public string displayName => Texts.Get(stat switch
        {
            CharacterStatType.HitPoints => "HEALTH",
            CharacterStatType.Attack => "POWER",
            CharacterStatType.Speed => "SPEED",
            CharacterStatType.Luck => "LUCK",
            _ => "DODGE",
        });

        /// <summary>Whoever is fast is also hard to hit: the two share one.</summary>
        public string iconSprite => stat switch
        {
            CharacterStatType.HitPoints => "screens/menu_upgrade_icon_health",
            CharacterStatType.Attack => "screens/menu_upgrade_icon_strength",
            CharacterStatType.Luck => "screens/menu_upgrade_icon_luck",
            _ => "screens/menu_upgrade_icon_speed",
        };
    }
}
