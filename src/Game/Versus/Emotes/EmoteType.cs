namespace Figwick.Versus;

/// <summary>Other players' games know them by their numbers.</summary>
public enum EmoteType { None, Happy, Welp, Angry, Sad, Lenny, ThumpsUp, Heart, Cat, Lepric, Gumlo }
