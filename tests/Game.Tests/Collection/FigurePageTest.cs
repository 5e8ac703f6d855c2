using Figwick.Battle;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Collection;

/// <summary>For the pages that a figure's own page leads to.</summary>
public abstract class FigurePageTest : TowerTest
{
    protected static PopupDialog? Dialog => SceneObject.FindComponents<PopupDialog>().Find(dialog => dialog.IsActiveAndEnabled);

    /// <summary>Adds a figure with all that its levels unlock. If the party is empty, the figure joins it.</summary>
    protected static Character AddRolled(CharacterDefinition kind, int level)
    {
        Character figure = AddRolledFigure(kind, level);
        if (Player.activeParty.Count == 0) Player.AddToParty(figure);
        return figure;
    }

    /// <summary>Opens a page by its button on the page of the party's first figure.</summary>
    protected void OpenBehindFigure(string button)
    {
        Open("Toybox");
        Game.Tap(PointOf(Tower.mySquad.slots[0]));
        Game.Run(0.5f);
        Game.Tap($"CharacterView/{button}");
        Game.Run(0.6f);
    }

    protected void Answer(string button)
    {
        Game.Run(0.5f);
        Game.Tap(button);
        Game.RunUntil(() => Dialog is null);
        Game.Step();
    }

    protected BattleController StartBattle()
    {
        Player.activeTeam.Add(Player.activeParty[0]);
        BattleController.battleDefinition = new(BattleType.Normal) { enemyTeam = [new(new CharacterData { characterUID = 2 })] };
        Game.Load("Battle");
        Game.RunUntil(() => BattleController.instance!.battleStarted, atMost: 30);
        return BattleController.instance!;
    }
}
