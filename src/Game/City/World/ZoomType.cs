namespace Figwick.City;

/// <summary>What the city's camera is used for at present.</summary>
public enum ZoomType { Normal, Tunnel, FlashSale, TitleScreen }
