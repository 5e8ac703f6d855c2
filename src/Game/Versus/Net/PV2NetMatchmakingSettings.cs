namespace Figwick.Versus;

public sealed class PV2NetMatchmakingSettings : Resource;
