using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Save;

/// <summary>A new player on a machine whose disk outlives the run. Kinds, items and missions are put into the real tables.</summary>
public abstract class PlayerTest : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;

    protected PlayerTest() => Game = Start();

    protected GameDriver Game { get; private set; }
    protected static Player Player => Player.instance;
    protected static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;

    public virtual void Dispose()
    {
        Game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    protected void Restart()
    {
        Game.Dispose();
        Game = Start();
    }

    /// <summary>Nothing is told that the game ends: the next one has what had reached the disk.</summary>
    protected void RestartAfterKill()
    {
        string file = Path.Combine(_folder, "saves", "PV2.sav");
        byte[] save = File.ReadAllBytes(file);
        Game.Dispose();
        File.WriteAllBytes(file, save);
        Game = Start();
    }

    GameDriver Start() => new(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = _folder });

    protected static CharacterDefinition AddKind(int uid, bool isSecret = false, params List<string> tags)
    {
        var levels = new LevelTable { levelData = [.. Enumerable.Range(1, 15).Select(level => new LevelData { level = level })] };
        var kind = new CharacterDefinition { uid = uid, levelTable = levels, isSecret = isSecret, tags = tags };
        GameManager.instance.characterDatabase.characters.Add(kind);
        return kind;
    }

    protected static Character AddFigure(CharacterDefinition kind, int level = 1)
    {
        Player.AddCharacter(kind, level);
        return Player.characters[^1];
    }

    /// <summary>Adds a figure with all that its levels have unlocked.</summary>
    protected static Character AddRolledFigure(CharacterDefinition kind, int level)
    {
        Player.AddCharacter(CharacterRoller.RollCharacterData(kind, 0, kind.uid, level));
        return Player.characters[^1];
    }

    protected static T AddItem<T>(T item) where T : ItemDefinition
    {
        GameManager.instance.itemDatabase.items.Add(item);
        return item;
    }

    protected static Mission AddMission(Mission mission)
    {
        Communications.missions.Add(mission);
        return mission;
    }
}
