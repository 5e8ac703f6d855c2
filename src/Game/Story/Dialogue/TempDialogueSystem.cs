/*
 * Puts the hero opposite a bystander and passes a click on battle to the subscribers of
 * BeginBattle, together with the NPC that Init stored. OnStart gives the buttons their offers and
 * closes two of them, while OnEnabled decides about the battle button from the size of the party.
 */
namespace Figwick.Story;

/// <summary>A panel from the pool on which a bystander can be asked for a battle of three. Chat and trade are shown, but closed.</summary>
public sealed class TempDialogueSystem : Component
{
    const int SmallestParty = 3;

    CityNPC? _cityNPC;

    public TempDialogueCharacter leftCharacter, rightCharacter;
    public TempDialogueButton chatButton, battleButton, tradeButton;

    public event Action<CityNPC?>? BeginBattle;

    public void Init(Camera camera, CityNPC cityNPC)
    {
        foreach (Anchor anchor in Object.GetComponentsBelow<Anchor>(inactiveToo: true)) anchor.Camera = camera;
        _cityNPC = cityNPC;
        leftCharacter.Show(CityCharacter.DovrelType);
        rightCharacter.Show(cityNPC.character);
    }

    public void HandleOnChatClick() => Log.Info("CHAT");
    public void HandleOnTradeClick() => Log.Info("TRADE");
    public void HandleOnExitClick() => ObjectPool.PoolObject(Object);

    public void HandleOnBattleClick()
    {
        Log.Info("BATTLE");
        // The panel stays open; returning it to the pool is left to HandleOnExitClick.
        BeginBattle?.Invoke(_cityNPC);
    }

    protected override void OnStart()
    {
        chatButton.Init(new(ConvoButtonType.Chat), CityName.Any);
        battleButton.Init(new(ConvoButtonType.Battle), CityName.Any);
        tradeButton.Init(new(ConvoButtonType.Shop), CityName.Any);
        chatButton.Disable();
        tradeButton.Disable();
    }

    /// <summary>
    /// Checked on enabling, not while the panel is open: a party of two closes the button, three
    /// opens it.
    /// </summary>
    protected override void OnEnabled() => battleButton.isEnabled = Player.instance.activeParty.Count >= SmallestParty;
}
