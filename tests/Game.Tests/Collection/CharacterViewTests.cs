using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Collection;

public sealed class CharacterViewTests : TowerTest
{
    static CharacterView View => Tower.characterView;
    static PopupDialog Popup => SceneObject.FindComponents<PopupDialog>().Single(popup => popup.IsActiveAndEnabled);

    [Fact]
    public void A_raised_stat_is_yellow_a_lowered_one_red_and_the_bar_fills_towards_the_kinds_most()
    {
        Character figure = AddFigure(AddToyKind());
        figure.attackBonus = 5;
        OpenPageOf(figure);
        Assert.Equal(("30", new Color(1, 235 / 255f, 4 / 255f)), (View.attackStat.textMesh.Text, View.attackStat.textMesh.Color));
        Assert.Equal(0.47f, View.attackStat.fillSprite.Clip.Width, 3);

        figure.attackBonus = -1;
        Assert.Equal(new Color(1, 0, 0), View.attackStat.textMesh.Color);
        figure.attackBonus = 100;
        Game.Run(0.3f);
        Assert.Equal(0.73f, View.attackStat.fillSprite.Clip.Width, 3);
    }

    [Fact]
    public void The_arrows_wrap_with_one_toy_at_a_time_and_skip_who_has_left()
    {
        AddFigures(4);
        OpenPageOf(Player.characters[0]);
        List<Character> listed = [.. Grid.masterListCharacters];
        Tower.HandleCharacterSelected(listed[0]);
        Player.RemoveCharacterFromAll(listed[1]);

        foreach ((string arrow, int place) in new[] { ("PreviousFigure", 3), ("NextFigure", 0), ("NextFigure", 2), ("PreviousFigure", 0) })
        {
            Game.Tap(arrow);
            Assert.Equal(listed[place].characterDefinition.displayName, View.nameText.Text);
            Assert.Equal(listed[place], Assert.Single(Tower.modelViewer.Object.Children).GetComponent<ShopFigureModel>()!.character);
        }
    }

    [Fact]
    public void From_the_bar_under_an_empty_tab_it_pages_and_pawns_through_the_whole_collection()
    {
        List<Character> figures = AddFigures(3);
        Player.AddToParty(figures[0]);
        Open("Toybox");
        Game.Tap("FavoritesTab");
        Game.Tap("Party1");
        Game.Tap("NextFigure");
        Assert.Equal(figures[1], View.character);
        Pawn();
        Assert.Equal(figures[2], View.character);
    }

    [Fact]
    public void The_second_half_of_a_double_click_on_a_portrait_presses_nothing_on_its_page()
    {
        Character[] figures = [.. Kinds.Take(9).Select(kind => AddFigure(kind, 5))];
        Open("Toybox");
        Game.DoubleTap(PointOf(PortraitOf(figures[7])) - new Vector2(0, 20));
        Assert.Equal(VorlanTowerController.CHARACTER_VIEW, Tower.CurPage);
    }

    [Theory]
    [InlineData(4, "Enhance\nAt level 5", VorlanTowerController.CHARACTER_VIEW)]
    [InlineData(5, "Enhance", VorlanTowerController.COMBINE_SCREEN)]
    public void Enhancing_opens_at_level_5(int level, string words, string page)
    {
        OpenPageOf(AddFigure(Kinds[0], level));
        // A lesson that gives the page back mustn't unlock it.
        new Loan("lesson").LockFigurePageBut(View.modChipButton).Dispose();
        Assert.Equal(words, View.combineButton.textMesh.Text);
        Game.Tap(PointOf(View.combineButton));
        Assert.Equal(page, Tower.CurPage);
    }

    [Theory]
    [InlineData(5, 6, null, 6)]
    [InlineData(6, 6, "SQUADFULL", 6)]
    [InlineData(2, 0, null, 1)]
    [InlineData(1, 0, "ATLEASTONE", 1)]
    public void A_party_holds_one_to_six(int members, int shown, string? refusal, int membersAfter)
    {
        List<Character> figures = AddFigures(7);
        foreach (Character figure in figures) Player.RemoveFromParty(figure);
        figures[..members].ForEach(Player.AddToParty);
        OpenPageOf(figures[shown]);
        Game.Tap("Equip");
        if (refusal is not null)
        {
            Assert.Equal(Texts.Get(refusal), Popup.descriptionText.Text);
            Answer("Confirm");
        }
        Assert.False(AwaitsAnswer.Any);
        Assert.Equal(membersAfter, Player.activeParty.Count);
        Assert.Equal(Player.IsCharacterInParty(figures[shown]) ? "UNEQUIP" : "EQUIP", View.equipButton.equipText.Key);
    }

    [Theory]
    [InlineData(3, new[] { 100, 150, 0, 0 }, 75)]
    [InlineData(1, new[] { 101, 150 }, 50)]
    [InlineData(9, new[] { 100, 9000 }, 1500)]
    [InlineData(1, new[] { 0, 0 }, 1)]
    public void Pawning_pays_half_the_price(int level, int[] prices, int paid)
    {
        Character other = AddFigure(Kinds[0]), figure = AddFigure(AddToyKind(prices), level);
        Player.AddMission(AddMission(new() { uid = 9900, targetMsg = "ScrapFig", amountNeeded = 2 }).uid);
        int coins = Player.currency;
        OpenPageOf(figure);
        Pawn();
        Assert.Equal((other, 1), (View.character, Player.GetMissionData(9900)!.currentAmount));

        Restart();
        Assert.Equal(coins + paid, Player.currency);
        Assert.Equal(other.uid, Assert.Single(Player.characters).uid);
    }

    [Fact]
    public void Pawning_the_only_favourite_goes_on_with_all_and_the_last_figure_is_refused()
    {
        List<Character> figures = AddFigures(2);
        figures[1].isFavorite = true;
        Open("Toybox");
        Game.Tap("FavoritesTab");
        Game.Run(0.6f);
        Game.Tap(PointOf(PortraitOf(figures[1])));
        Game.Tap("Pawn");
        Answer("Cancel");
        Assert.Equal(figures, Player.characters);
        Pawn();
        Assert.Equal((figures[0], CharacterSelect.Tab.All), (View.character, Toybox.tab));

        Game.Tap("Pawn");
        Game.Run(0.5f);
        Assert.Equal(Texts.Get("PAWNLASTFIG"), Popup.descriptionText.Text);
        Game.Tap(PointOf(Popup.confirmButton));
        Answer("Cancel");
        Assert.Equal([figures[0]], Player.characters);
    }

    [Fact]
    public void Only_owned_colours_and_free_repaints_can_be_put_on_and_leaving_saves_them()
    {
        Character figure = AddFigure(Kinds[0]);
        int color = figure.characterDefinition.repaintSlots[0].id;
        Player.AddFreeRepaintSlot(color);
        OpenPageOf(figure);
        Model body = View.shopFigure!.GetComponent<Model>()!;
        Game.Tap("Favorite");
        Game.Tap("Repaint");
        Assert.False(Game.CanTap("Color2"));

        foreach (string button in new[] { "Color1", "OwnColor", "Color1" })
        {
            Game.Tap(button);
            Assert.Equal(button == "OwnColor", body.Material.MainTexture == body.SharedMaterial.MainTexture);
            Assert.Equal(button, View.repaintWindow.colorButtons.Single(one => one.Object.IsActive && one.isHighlighted).Object.Name);
            Assert.False(Player.HasFreeRepaint(color));
            Assert.NotNull(View.repaintWindow.colorButtons[1].colorWheelSprite.Sprite);
        }
        for (int i = 0; i < 3; i++) Exit();
        Restart();
        Assert.Equal((color, true), (Player.characters[0].repaintColorID, Player.characters[0].isFavorite));
    }

    [Fact]
    public void One_bubble_explains_what_was_tapped_until_the_next_tap()
    {
        OpenPageOf(AddFigure(Kinds[0]));
        (string Tapped, string? Explained)[] taps =
        [
            ("Health", "HEALTH"), ("Luck", "LUCK"), ("Luck", null), ("Dodge", "DODGE"), ("Ability1", "Bonk"), ("Ability1", null),
            ("Ability1", "Bonk"), ("Ability3", null), ("Ability1", "Bonk"), ("Class", "class"), ("ToyArea", null),
        ];
        foreach ((string tapped, string? explained) in taps)
        {
            Game.Run(0.5f);
            Game.Tap(tapped);
            string?[] open =
            [
                View.characterStatInfoBox?.headerTextMesh.Text, View.abilities.infoBox?.nameText.Text,
                View.classBonusBox.Object.IsActive ? "class" : null,
            ];
            Assert.Equal(explained, open.SingleOrDefault(one => one is not null));
        }
    }

    [Fact]
    public void Unlocked_slots_keep_their_places_and_the_figures_own_order_fills_them()
    {
        Character figure = AddFigure(Kinds[0]);
        AbilityData[] all = [.. figure.orderedSlots.Select(slot => GameManager.instance.abilityDatabase.GetAbility(slot.abilityId)!)];
        OpenPageOf(figure);
        figure.shinyRank = 1;
        figure.SetNewAbilityOrder([all[2], all[0]]);
        Assert.Equal([all[2], null, all[0]], View.abilities.buttons.Select(button => button.ability));
        Assert.Equal([false, false, true], View.abilities.buttons.Select(button => button.backingSprite.SpriteName.Contains("gold")));
    }

    static CharacterDefinition AddToyKind(params int[] prices)
    {
        CharacterDefinition like = Kinds[0], kind = new()
        {
            uid = 900, baseAttack = 25, maxAttack = 60, shopFigureCosts = prices,
            levelTable = like.levelTable, shopFigurePath = like.shopFigurePath, portraitSprite = like.portraitSprite,
        };
        GameManager.instance.characterDatabase.characters.Add(kind);
        return kind;
    }

    void OpenPageOf(Character figure)
    {
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figure)));
        Game.Run(0.3f);
    }

    void Pawn()
    {
        Game.Tap("Pawn");
        Answer("Confirm");
    }

    void Answer(string button)
    {
        Game.Run(0.5f);
        Game.Tap(button);
        Game.Run(0.5f);
    }
}
