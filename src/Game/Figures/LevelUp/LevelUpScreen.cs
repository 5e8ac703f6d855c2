namespace Figwick.Figures;

/// <summary>Lets the player choose a reward for each level that a figure has gained. It goes to sleep when all have chosen.</summary>
public sealed class LevelUpScreen : Component
{
    public void QueueUpCharacter(Character character) => throw new NotSupportedException("comes with the level-up screen");

    /// <summary>Begins with the first figure in the queue, if there is any.</summary>
    public void CheckQueue() => throw new NotSupportedException("comes with the level-up screen");
}
