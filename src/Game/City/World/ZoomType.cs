namespace Figwick.City;

/// <summary>Who has the camera of the city.</summary>
public enum ZoomType { Normal, Tunnel, FlashSale, TitleScreen }
