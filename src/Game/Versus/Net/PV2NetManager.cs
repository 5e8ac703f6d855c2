namespace Figwick.Versus;

/// <summary>The way to the other player. Nobody is there yet: every question is answered as outside a room.</summary>
public static class PV2NetManager
{
    /// <summary>With it both machines draw the same.</summary>
    public static int LastSeed => 0;
    /// <summary>The frame's length as both machines count it.</summary>
    public static float DeltaTimeSeconds => 0;

    /// <summary>None when there is nobody to ask.</summary>
    public static PV2NetPlayerAction? SendModChipTriggerTick(int characterUid, ModChipEffectTriggerType triggerType, int seed) => null;
}
