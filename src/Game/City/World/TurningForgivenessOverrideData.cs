namespace Figwick.City;

public sealed class TurningForgivenessOverrideData;
