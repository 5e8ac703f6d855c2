namespace Figwick.Animation;

/// <summary>Each slot's parent exists in its rig, and each controller has the clip with which it begins.</summary>
public sealed class LayeredCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (LayeredRig rig in content.All<LayeredRig>())
            foreach (LayeredSlot slot in rig.slots)
                if (slot.parent != "" && !rig.slots.Exists(other => other.name == slot.parent))
                    content.Report(slot, $"there is no slot \"{slot.parent}\"");
        // A prefab may leave the clips to those who use it.
        foreach (LayeredController player in content.All<LayeredController>())
            if (player is { defaultClipName: not "", clips.Count: > 0, defaultClip: null })
                content.Report(player, $"it has no clip \"{player.defaultClipName}\"");
    }
}
