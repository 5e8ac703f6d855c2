namespace Figwick.Battle;

public sealed partial class PortraitSwitcher
{
    /// <summary>Turns to the figure.</summary>
    /// <param name="forceEventCall">It may be the chosen one already, and is to be swapped all the same.</param>
    public void SelectCharacter(Character character, bool forceEventCall = false)
    {
        Portrait? nearest = portraits.FindAll(portrait => portrait.character == character)
            .MinBy(portrait => MathF.Abs(portrait.Object.LocalPosition.Y));
        if (nearest is null) return;
        if (character != selectedCharacter || forceEventCall) Choose(character);
        selectedPortrait = nearest;
        TurnTo(portraits.IndexOf(nearest));
    }

    /// <summary>The player's choice. In a network battle the other machine must agree to it first.</summary>
    public void SelectIndex(int index)
    {
        if (index < 0 || index >= portraits.Count) return;
        Character character = portraits[index].character!;
        if (character != selectedCharacter)
        {
            if (BattleController.isNetworkBattle && IsPlayerSwitcher)
            {
                BattleController.instance!.AskForPlayer(
                    PV2NetPlayerAction.ActionType.CharacterSwap, () => SelectCharacter(character), characters.IndexOf(character));
                return;
            }
            Choose(character);
        }
        selectedPortrait = portraits[index];
        TurnTo(index);
    }

    void Choose(Character character)
    {
        selectedCharacter = character;
        CharacterChanged?.Invoke(character);
    }
}
