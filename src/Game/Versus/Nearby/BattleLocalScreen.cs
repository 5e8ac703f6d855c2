namespace Figwick.Versus;

/// <summary>The hub's page of players who are near by.</summary>
public sealed class BattleLocalScreen : Component
{
#pragma warning disable CS0067
    public event Action<FriendData>? BattleClicked;
#pragma warning restore CS0067

    public void Init() { }
}
