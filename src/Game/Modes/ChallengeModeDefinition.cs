/*
 * Carries the ChallengeModeType by which ChallengeModeManager selects a rule component.
 */
namespace Figwick.Modes;

public sealed class ChallengeModeDefinition
{
    public ChallengeModeType challengeModeType { get; init; }
}
