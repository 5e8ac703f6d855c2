using Figwick.Core;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>Something that a player does beside the missions, wherever there is a chance to.</summary>
abstract class Pastime
{
    protected static Player Player => Player.instance;

    /// <summary>What is still to be done, and how far it has come.</summary>
    public abstract IEnumerable<string> Goals { get; }
    /// <summary>Steps towards them, from the street where the player is.</summary>
    public abstract IEnumerable<Errand> Errands { get; }

    /// <summary>Those that haven't been earned yet.</summary>
    protected static IEnumerable<string> Missing(params string[] achievements) =>
        achievements.Where(id => !AchievementsDatabase.IsAchievementUnlocked(id))
            .Select(id => $"{id} {SaveUtility.GetInt(id + "_PROGRESS")}");
}
