/*
 * Lets a cheat on keypad 2 make the opponent show the cat emote.
 */
namespace Figwick.Versus;

/// <summary>The opponent's emotes.</summary>
public sealed class EmoteUIEnemy : EmotePanel
{
    protected override void OnStep()
    {
        if (Keys.CheatPressed(Key.Keypad2)) Emote(EmoteType.Cat);
    }
}
