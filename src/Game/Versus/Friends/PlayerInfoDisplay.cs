namespace Figwick.Versus;

/// <summary>Another player in a list: a friend, or somebody near by.</summary>
public sealed class PlayerInfoDisplay : Component
{
#pragma warning disable CS0067
    public event Action<FriendData>? BattleClicked;
#pragma warning restore CS0067

    public void Init(FriendData friendData, bool isBattleLocalResult) { }
}
