using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Holds every kind of figure and every shot, also those still to come, against the cameras.</summary>
public sealed class FramingTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(540, 960), InlineData(720, 960), InlineData(420, 960)]
    public void Every_figure_stands_whole_in_its_half(int width, int height)
    {
        using GameDriver game = StartBattle(width, height);
        BattleController battle = BattleController.instance!;
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters)
            foreach (BattleSide side in new[] { battle.playerSide, battle.enemySide })
            {
                Stand(game, side, kind);
                Bounds body = side.character.model.GetComponentBelow<Model>()!.Bounds;
                Vector3 feet = side.character.model.Position, crown = feet with { Y = body.Max.Y }, ear = new(0.5f, 0, 0);
                foreach (Vector3 point in new[] { feet - ear, feet + ear, crown - ear, crown + ear })
                    Assert.True(IsInHalf(side, point, battle.splitCameras), $"{kind.characterName} is cut off at {point}");
            }
    }

    [Theory]
    [InlineData("Wispella", 540), InlineData("Gnarbo", 720)]
    public void No_shot_loses_its_figures_face(string name, int width)
    {
        using GameDriver game = StartBattle(width, 960);
        BattleController battle = BattleController.instance!;
        var lost = new SortedSet<string>();
        foreach (BattleSide side in new[] { battle.playerSide, battle.enemySide })
        {
            Stand(game, side, GameManager.instance.characterDatabase.characters.Find(kind => kind.characterName == name)!);
            SceneObject eyes = side.character.model.FindDescendant("Eyes")!;
            foreach (State shot in side.character.cameraController.States)
            {
                // That one leaves the picture on purpose.
                if (shot.Name == "fetch" || !side.character.Play(shot.Name, isAbilityAnimation: false)) continue;
                side.camera.Play(shot.Name, isAbilityAnimation: false);
                game.RunUntil(() =>
                {
                    Vector3 forehead = eyes.Position + 0.4f * Vector3.UnitY;
                    if (!IsInHalf(side, forehead, battle.splitCameras)) lost.Add($"{shot.Name} ({side.camera.Object.Tag})");
                    return !side.camera.isPlaying;
                });
            }
        }
        Assert.True(lost.Count == 0, string.Join(", ", lost));
    }

    [Fact]
    public void No_shot_ends_before_its_figure_has_struck()
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        StateMachine figure = Resources.Load<StateMachine>("Animations/Figure")!;
        Assert.All(Resources.Load<StateMachine>("Animations/BattleShots")!.States, shot =>
        {
            if (figure.Find(shot.Name)?.Events.FindLast(one => one.Text == "hit") is not { } hit) return;
            Assert.True(shot.Events.FindLast(one => one.Call == "BattleCamera.Complete")!.At > hit.At, shot.Name);
        });
    }

    GameDriver StartBattle(int width, int height)
    {
        var settings = new WorldSettings { Game = [typeof(Character).Assembly], DataFolder = _folder, Width = width, Height = height };
        var game = new GameDriver(settings);
        game.Load("Battle");
        game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        BattleController.instance!.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
        return game;
    }

    static void Stand(GameDriver game, BattleSide side, CharacterDefinition kind)
    {
        BattleController.instance!.SwapBattleCharacter(side.TakeModel(new Character(-1, kind)), side.isPlayer);
        side.camera.UpdateCameraOffsetPosition(0, force: true);
        game.Step(2);
    }

    static bool IsInHalf(BattleSide side, Vector3 point, SplitCameras split)
    {
        Camera lineCamera = split.Object.GetComponentBelow<Camera>()!;
        SceneObject divider = split.divider.Object;
        Vector3 from = lineCamera.WorldToScreen(divider.Position);
        Vector3 along = lineCamera.WorldToScreen(divider.Position + divider.Right) - from;
        Vector3 seen = side.camera.camera.WorldToScreen(point);
        bool isBelowLine = seen.Y < from.Y + (seen.X - from.X) * along.Y / along.X;
        return isBelowLine == side.isPlayer && new Rect(0, 0, Screen.Width, Screen.Height).Contains(new(seen.X, seen.Y));
    }
}
