namespace Figwick.Battle;

public sealed class BattleArenaDatabase : Resource
{
    int _nextUid;

    public List<BattleArenaData> arenas { get; init; } = [];
    public int nextUid => _nextUid++;

    public BattleArenaData? GetArenaByUID(int uid) => arenas.Find(arena => arena.uid == uid);
    public BattleArenaData? GetRandomArena() => arenas.GetRandomItem();
}
