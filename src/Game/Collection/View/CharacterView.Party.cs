namespace Figwick.Collection;

// Joining and leaving the party, and leaving the collection for coins.
public sealed partial class CharacterView
{
    /// <summary>The page gives it back when it closes, since the routine that waits for an answer ends then.</summary>
    PopupDialog? _popup;

    public EquipButton equipButton;
    public InterfaceItem scrapButton;

    public IEnumerator<Wait> DoEquip()
    {
        bool isInParty = player!.IsCharacterInParty(character!);
        if (FindObstacle(isInParty) is not { } obstacleKey)
        {
            if (isInParty) player.RemoveFromParty(character!);
            else player.AddToParty(character!);
            WXAudioManager.PlaySound(isInParty ? "Audio/SFX/sfx_menus_tower_unequipchar" : "Audio/SFX/sfx_menus_tower_equipcharacter");
            yield break;
        }

        _popup = PopupDialog.Show(Texts.Get(obstacleKey), Layer.UI3);
        yield return Wait.ForInactive(_popup.Object);
        ReturnPopup();
    }

    public IEnumerator<Wait> ShowPawnWindow()
    {
        Character offered = character!;
        _popup = PopupDialog.Show(Texts.Get("PAWNFIGDESC"), Layer.UI3, "Prefabs/GUI/PopUP_WindowPawn");
        var offer = (PopupDialogPawn)_popup;
        offer.InitForCharacter(offered);
        yield return Wait.ForInactive(offer.Object);
        if (offer.isConfirmed) Pawn(offered, offer.currencyReceived);
        ReturnPopup();
    }

    /// <summary>The text that says why the figure can't leave the party, or join it. None if it can.</summary>
    string? FindObstacle(bool isInParty)
    {
        if (!character!.characterDefinition.canUseInBattle) return "NOTFORBATTLE";
        if (isInParty) return player!.activeParty.Count == 1 ? "ATLEASTONE" : null;
        return player!.isActivePartyFull ? "SQUADFULL" : null;
    }

    void Pawn(Character figure, int coins)
    {
        CharacterSelect grid = VorlanTowerController.instance!.characterSelect;
        if (PagingList() is [Character only] && only == figure)
        {
            _characterList = player!.characters;
            grid.filterButtons.Index = 0;
        }
        Character? next = Neighbour(1);

        CommunicatorManager.instance.UpdateMissionWithTargetMessage("ScrapFig", 1);
        player!.AddCurrency(coins);
        player.RemoveCharacterFromAll(figure);
        player.Save();

        Bind(next);
        grid.ForceUpdatePageControllerList();
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_tofu_coincollect");
    }

    void ShowEquipState() => equipButton.Show(character is not null && player is not null && player.IsCharacterInParty(character));

    void ReturnPopup()
    {
        ObjectPool.PoolObject(_popup?.Object);
        _popup = null;
    }
}
