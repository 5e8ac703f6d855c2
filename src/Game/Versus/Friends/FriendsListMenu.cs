namespace Figwick.Versus;

/// <summary>The hub's page of friends. It fills itself when it is shown.</summary>
public sealed class FriendsListMenu : Component
{
#pragma warning disable CS0067
    public event Action<FriendData>? BattleClicked;
#pragma warning restore CS0067

    public void InitForNoInternet() { }
}
