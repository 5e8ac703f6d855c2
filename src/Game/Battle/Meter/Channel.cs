namespace Figwick.Battle;

/// <summary>A channeled ability while it goes on.</summary>
sealed class Channel(AbilityUse use, AbilityScript_Channeling? script)
{
    readonly List<ChannelingData.ChannelingStep> _steps = use.ability.channelingData.channelingSteps;
    int _stepIndex;

    public AbilityUse use { get; } = use;
    /// <summary>None when the ability names a script that can't tick.</summary>
    public AbilityScript_Channeling? script { get; } = script;
    public bool canTick => script is not null && _steps.Count > 0;

    public ChannelingData.ChannelingStep step => _steps[_stepIndex];
    public bool isAtLastStep => _stepIndex >= _steps.Count - 1;

    public Progress progress;
    /// <summary>What the other player hasn't answered yet.</summary>
    public readonly HashSet<PV2NetPlayerAction.ActionType> asked = [];

    public void NextStep()
    {
        if (!isAtLastStep) _stepIndex++;
    }

    /// <summary>Seconds since the last tick and within the step, and what is left of the bar, in its units.</summary>
    public struct Progress
    {
        public float TickTime, StepTime, Width;
    }
}
