namespace Figwick.Battle;

public sealed partial class BattleController
{
    /// <summary>
    /// For whoever has hurt a figure outside an ability, once all of it has played: the next one takes a fallen figure's place,
    /// or the battle ends. The waiting ends with it.
    /// </summary>
    public void CheckCharacterDeath() => throw new NotSupportedException("comes with the deaths");

    /// <summary>As if the player had tapped the pause screen's play button.</summary>
    public void UnPause() => pauseScreen?.HandleOnPlayClick();
}
