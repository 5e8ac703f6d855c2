/*
 * Resource type of the challenge rules that ChallengeRoulette draws from.
 */
namespace Figwick.Modes;

public sealed class ChallengeModeDatabase : Resource;
