/*
 * Describes what a state changes on a PathNode, as settings that can be laid over the node.
 * CityEntityPathNode takes a full copy with Of when it starts; on entering a state it applies that
 * copy first and the state's settings second, so nothing of the last state stays behind. Of and
 * ApplyTo must therefore cover the same fields: one that ApplyTo writes and Of leaves out would
 * not be put back.
 */
namespace Figwick.City;

public sealed class CityEntityStatePathNode : CityEntityState
{
    public PathNodeOverrideSettings overrideSettings { get; init; } = new();

    /// <summary>
    /// New values for a node. What isn't written stays as it is, and the fields below a switch count only if the switch is written.
    /// </summary>
    public sealed class PathNodeOverrideSettings
    {
        /// <summary>
        /// Has three values: null leaves the node alone, while true and false both overwrite it. So
        /// false bars a node that is otherwise active.
        /// </summary>
        public bool? isActiveOverride { get; init; }
        public bool? forceStopOverride { get; init; }

        public bool? teleportToNodeOverride { get; init; }
        public PathNode? teleportNodeOverride { get; init; }

        public bool? loadSceneOverride { get; init; }
        public string loadSceneNameOverride { get; init; } = "";
        public string startAtNodeNamedOverride { get; init; } = "";
        public bool startFacingRightOverride { get; init; }

        public bool? setTriggerOverride { get; init; }
        public string triggerNameOverride { get; init; } = "";

        public bool? adjustCameraFOVOverride { get; init; }
        public float targetCameraFOVOverride { get; init; }

        // If one of these switches is on and no talk or music is named below it, the node loses its own.
        public bool overrideTriggersConvo { get; init; }
        /// <summary>
        /// Null is a value of its own here, meaning no talk, so it can't also mean "not written".
        /// That is why the talk and both kinds of music have a separate bool.
        /// </summary>
        public Conversation? triggersConvoOverride { get; init; }

        public bool overrideTriggersMusic { get; init; }
        public AudioClip? triggersMusicOverride { get; init; }

        public bool overrideTriggersMusicNighttime { get; init; }
        public AudioClip? triggersMusicNighttimeOverride { get; init; }

        /// <summary>Settings that put all of a node back as it is now.</summary>
        public static PathNodeOverrideSettings Of(PathNode node) => new()
        {
            isActiveOverride = node.isActive,
            forceStopOverride = node.forceStop,
            teleportToNodeOverride = node.teleportToNode,
            teleportNodeOverride = node.teleportNode,
            loadSceneOverride = node.loadScene,
            loadSceneNameOverride = node.loadSceneName,
            startAtNodeNamedOverride = node.startAtNodeNamed,
            startFacingRightOverride = node.startFacingRight,
            setTriggerOverride = node.setTrigger,
            triggerNameOverride = node.triggerName,
            adjustCameraFOVOverride = node.adjustCameraFOV,
            targetCameraFOVOverride = node.targetCameraFOV,
            overrideTriggersConvo = true,
            triggersConvoOverride = node.triggersConvo,
            overrideTriggersMusic = true,
            triggersMusicOverride = node.triggersMusic,
            overrideTriggersMusicNighttime = true,
            triggersMusicNighttimeOverride = node.triggersMusicNighttime,
        };

        /// <summary>
        /// Writes straight to the node and remembers nothing, so undoing it takes settings made
        /// earlier by Of. The groups don't touch each other's fields, and their order doesn't
        /// matter.
        /// </summary>
        public void ApplyTo(PathNode node)
        {
            if (isActiveOverride is { } isActive) node.isActive = isActive;
            if (forceStopOverride is { } stops) node.forceStop = stops;
            // The switch counts as written even when it is false, and the target goes along with
            // it: a switch without a teleportNodeOverride sets the node's target to null.
            if (teleportToNodeOverride is { } teleports)
            {
                node.teleportToNode = teleports;
                node.teleportNode = teleportNodeOverride;
            }
            // All four fields change together. With only the switch written, the node gets an
            // empty scene name, an empty start node and startFacingRight false, not a mix with its
            // old values.
            if (loadSceneOverride is { } loads)
            {
                node.loadScene = loads;
                node.loadSceneName = loadSceneNameOverride;
                node.startAtNodeNamed = startAtNodeNamedOverride;
                node.startFacingRight = startFacingRightOverride;
            }
            if (setTriggerOverride is { } triggers)
            {
                node.setTrigger = triggers;
                node.triggerName = triggerNameOverride;
            }
            // With the switch written and no target beside it, the node's target becomes 0, the
            // default of the field.
            if (adjustCameraFOVOverride is { } adjusts)
            {
                node.adjustCameraFOV = adjusts;
                node.targetCameraFOV = targetCameraFOVOverride;
            }
            // Of turns these three switches on, so a node that had no talk or music gets its null
            // back after a state gave it some.
            if (overrideTriggersConvo) node.triggersConvo = triggersConvoOverride;
            if (overrideTriggersMusic) node.triggersMusic = triggersMusicOverride;
            // Day and night music are switched separately, so a state can replace one and keep the
            // other.
            if (overrideTriggersMusicNighttime) node.triggersMusicNighttime = triggersMusicNighttimeOverride;
        }
    }
}
