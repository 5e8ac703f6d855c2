/*
 * Finds an arena by uid, the first if several share it, or draws one.
 */
namespace Figwick.Battle;

public sealed class BattleArenaDatabase : Resource
{
    public List<BattleArenaData> arenas { get; init; } = [];

    public BattleArenaData? GetArenaByUID(int uid) => arenas.Find(arena => arena.uid == uid);
    public BattleArenaData? GetRandomArena() => arenas.GetRandomItem();
}
