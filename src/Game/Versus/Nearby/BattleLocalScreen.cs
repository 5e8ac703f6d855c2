/*
 * Lists the players found on the local network and by radio, with a row for each. A change in
 * either source, or a call of Init, makes RefreshPlayerList return the old rows to the pool, build
 * new ones and move the directions below them. A click on a row is passed on through
 * BattleClicked.
 */
namespace Figwick.Versus;

/// <summary>The hub's page of players who are near by.</summary>
public sealed class BattleLocalScreen : Component
{
    /// <summary>Where the directions stand while nobody is found.</summary>
    const float EmptyDirectionsY = -92;

    /// <summary>
    /// The rows on show, from the top down. Their count also gives the place of the next one.
    /// </summary>
    readonly List<PlayerInfoDisplay> allPlayerInfo = [];

    public Label searchingTextMesh;
    /// <summary>Shown while nobody is found.</summary>
    public SceneObject resultsObj;
    /// <summary>How to be found. It stands below the last row.</summary>
    public SceneObject directionsObj;
    public ScrollArea scrollableArea;
    /// <summary>From row to row.</summary>
    public float displaySpacing = 53;
    public float directionsHeight = 40;

    public event Action<FriendData>? BattleClicked;

    public void Init() => RefreshPlayerList();

    protected override void OnEnabled()
    {
        MorvaskController.instance?.networkDiscoveryClient.DiscoveredPlayersUpdated += RefreshPlayerList;
        PV2NetBluetooth.Instance?.DiscoveredPlayersUpdated += RefreshPlayerList;
        StartRoutine(WaitingDots.Grow(searchingTextMesh, Texts.Get("SEARCHINGNEARBY")));
    }

    /// <summary>
    /// The rows go back as well, so the page holds none while it is hidden, and Init has to fill it
    /// anew.
    /// </summary>
    protected override void OnDisabled()
    {
        MorvaskController.instance?.networkDiscoveryClient.DiscoveredPlayersUpdated -= RefreshPlayerList;
        PV2NetBluetooth.Instance?.DiscoveredPlayersUpdated -= RefreshPlayerList;
        ReturnRows();
    }

    void RefreshPlayerList()
    {
        ReturnRows();
        // Whoever is found both ways is one player.
        FriendData[] players =
        [
            .. (MorvaskController.instance?.networkDiscoveryClient.PlayerList ?? []).Union(PV2NetBluetooth.Instance?.PlayerList ?? []),
        ];
        // Union merges by the equality of FriendData, so a change to that decides who gets two
        // rows.
        foreach (FriendData player in players) AddRow(player);
        resultsObj.SetActive(players.Length == 0);
        float end = displaySpacing * players.Length;
        // With 2 players and the default sizes, the rows stand at 0 and -53, and the lower one
        // ends at 26.5 - 106 = -79.5. A gap of 5 and half of the directions' height put their
        // middle at -104.5, and the content is 106 + 40 + 5 = 151 long.
        directionsObj.LocalPosition = directionsObj.LocalPosition with
        {
            Y = players.Length == 0 ? EmptyDirectionsY : displaySpacing / 2 - end - directionsHeight / 2 - 5,
        };
        scrollableArea.ContentLength = players.Length == 0 ? scrollableArea.VisibleLength : end + directionsHeight + 5;
    }

    void AddRow(FriendData player)
    {
        PlayerInfoDisplay row = ObjectPool.GetObjectFromResourceBelow(
            "Prefabs/Morvask/PlayerInfoDisplay", scrollableArea.Content, new(0, -displaySpacing * allPlayerInfo.Count, 0))!
            .GetComponent<PlayerInfoDisplay>()!;
        // The row is added to the list last, because its position was taken from the count before
        // it: 0 for the first, -53 for the second.
        row.Init(player, isBattleLocalResult: true);
        row.BattleClicked += HandleBattleClicked;
        allPlayerInfo.Add(row);
    }

    void ReturnRows()
    {
        foreach (PlayerInfoDisplay row in allPlayerInfo)
        {
            // Rows are used again, so one that kept its handler would report a single click twice
            // the next time.
            row.BattleClicked -= HandleBattleClicked;
            ObjectPool.PoolObject(row.Object);
        }
        allPlayerInfo.Clear();
    }

    void HandleBattleClicked(FriendData player) => BattleClicked?.Invoke(player);
}
