namespace Figwick.Collection;

// Joining and leaving the party, and leaving the collection for coins.
public sealed partial class CharacterView
{
    /// <summary>The routine that waits for it ends with the page, which then gives it back itself.</summary>
    PopupDialog? _popup;

    public EquipButton equipButton;
    public InterfaceItem scrapButton;

    public IEnumerator<Wait> DoEquip()
    {
        bool isInParty = player!.IsCharacterInParty(character!);
        string? refusal =
            !character!.characterDefinition.canUseInBattle ? Texts.Get("NOTFORBATTLE")
            : !isInParty && player.isActivePartyFull ? Texts.Get("SQUADFULL")
            : isInParty && player.activeParty.Count == 1 ? Texts.Get("ATLEASTONE")
            : null;
        if (refusal is null)
        {
            if (isInParty) player.RemoveFromParty(character);
            else player.AddToParty(character);
            WXAudioManager.PlaySound(isInParty ? "Audio/SFX/sfx_menus_tower_unequipchar" : "Audio/SFX/sfx_menus_tower_equipcharacter");
            yield break;
        }

        _popup = PopupDialog.Show(refusal, Layer.UI3);
        _popup.LayoutOnlyConfirmButton();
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
