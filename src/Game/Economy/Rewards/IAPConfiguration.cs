namespace Figwick.Economy;

/// <summary>What reward eggs may hold.</summary>
public sealed class IAPConfiguration : Resource;
