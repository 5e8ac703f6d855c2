/*
 * Holds one hero's voice lines, a clip set per occasion, for CityCharacterVODatabase to find by
 * the hero's type.
 */
using AudioClipSet = Figwick.Core.CityCharacterVODatabase.AudioClipSet;

namespace Figwick.Core;

public sealed class CityCharacterVOSet
{
    /// <summary>
    /// GetCharacterVOSet stops at the first match, so of two sets with the same type the later one
    /// is never returned.
    /// </summary>
    [Key(HasAll = true)] public CityCharacterType cityCharacterType { get; init; }
    /// <summary>
    /// Begins as an empty set, not null, like the others below: SayRandom then plays nothing for an
    /// occasion without lines, where null would throw.
    /// </summary>
    public AudioClipSet idleClipSet { get; init; } = new();
    public AudioClipSet enterBeachClipSet { get; init; } = new();
    public AudioClipSet enterMaravelClipSet { get; init; } = new();
    public AudioClipSet enterDuskeronCityClipSet { get; init; } = new();
    public AudioClipSet enterSolandriaClipSet { get; init; } = new();
    public AudioClipSet newDayClipSet { get; init; } = new();
    public AudioClipSet newNightClipSet { get; init; } = new();
    public AudioClipSet enhanceFeedClipSet { get; init; } = new();
    public AudioClipSet enhanceShinyClipSet { get; init; } = new();
    public AudioClipSet storeAddCartClipSet { get; init; } = new();
    public AudioClipSet storeEnterClipSet { get; init; } = new();
    public AudioClipSet storeFigTossClipSet { get; init; } = new();
    public AudioClipSet storeTutorialFirstSwipeClipSet { get; init; } = new();
    public AudioClipSet storeTutorialFigTossClipSet { get; init; } = new();
    public AudioClipSet towerFigsClipSet { get; init; } = new();
    public AudioClipSet towerFigsRareClipSet { get; init; } = new();
    public AudioClipSet enterPrebattleClipSet { get; init; } = new();
}
