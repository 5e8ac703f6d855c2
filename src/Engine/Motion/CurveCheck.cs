namespace Figwick.Engine;

/// <summary>
/// Finds curves that move nothing, or perhaps something else than was meant. While the game runs a figure may lack a joint, but what all of
/// them lack is a slip.
/// </summary>
static class CurveCheck
{
    internal static IEnumerable<(Curve Curve, string Mistake)> Run(StateMachine machine, IReadOnlyCollection<Animator> players)
    {
        Slot?[] slots = [.. machine.Places.Select(FindAnywhere)];
        ILookup<string, SceneObject>[] below = [.. players.Select(player => MovedBy(player.Object).ToLookup(static o => o.Name))];
        foreach (Channel channel in machine.States.Concat<Clip>(machine.Layers).SelectMany(clip => clip.Channels))
        {
            DrivenPlace place = machine.Places[channel.Place];
            string? mistake = slots[channel.Place] is { } slot
                ? slot.Refusal(channel.Curve) ?? Doubt(place)
                : $"nobody who plays it has \"{place.Path}\" with \"{place.Property}\"";
            if (mistake is not null) yield return (channel.Curve, mistake);
        }

        Slot? FindAnywhere(DrivenPlace place) =>
            players.Select(player => Slot.Find(player.Object, place)).FirstOrDefault(static slot => slot is not null);

        string? Doubt(DrivenPlace place)
        {
            string name = place.Path.Split('/')[0];
            foreach ((Animator player, ILookup<string, SceneObject> named) in players.Zip(below))
            {
                if (named[name].Count() < 2 || player.Object.FindChild(place.Path) is not null) continue;
                string paths = string.Join(", ", named[name].Select(static o => o.Path));
                return $"several objects are called \"{name}\" ({paths}): write which, like \"Parent/{name}\"";
            }
            return null;
        }

        // Leaves out what is below an animator with the same states, such as a prop: it plays them by itself, so its names may be there
        // twice.
        IEnumerable<SceneObject> MovedBy(SceneObject from) => from.Children
            .Where(child => child.GetComponent<Animator>()?.States != machine).SelectMany(child => MovedBy(child).Prepend(child));
    }

    /// <summary>Objects whose names are nearly those of joints that the animator above them moves, and lacks.</summary>
    internal static IEnumerable<(SceneObject Object, string Meant)> FindMisspelt(Animator animator)
    {
        if (animator.States is not { } machine) yield break;
        List<SceneObject> below = [.. AllBelow(animator.Object)];
        List<string> lacking = [.. JointsOf(machine).Except(below.Select(static o => o.Name))];
        HashSet<string> moved = [.. animator.Object.GetComponentsBelow<Animator>(inactiveToo: true)
            .Select(static one => one.States).OfType<StateMachine>().Distinct().SelectMany(JointsOf)];
        foreach (SceneObject o in below)
            if (!moved.Contains(o.Name) && lacking.Find(joint => Nearest.IsSlip(joint, o.Name)) is { } meant) yield return (o, meant);
    }

    static IEnumerable<string> JointsOf(StateMachine machine) => machine.Places.SelectMany(static place => place.Path.Split('/'));

    static IEnumerable<SceneObject> AllBelow(SceneObject from) => from.Children.SelectMany(static child => AllBelow(child).Prepend(child));
}
