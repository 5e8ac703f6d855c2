namespace Figwick.Battle;

public sealed class ChannelingData
{
    /// <summary>How fast the channel bar drains. Only above 0 is the ability channeled at all.</summary>
    [Needed] public float speed { get; init; }
    public List<ChannelingStep> channelingSteps { get; init; } = [];

    public sealed class ChannelingStep
    {
        [Needed] public float valueModifier { get; init; }
        /// <summary>Seconds from one effect to the next.</summary>
        [Needed] public float abilityEffectTickRate { get; init; }
        /// <summary>In seconds.</summary>
        public float duration { get; init; }
    }
}
