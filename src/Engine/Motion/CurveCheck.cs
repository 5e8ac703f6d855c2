namespace Figwick.Engine;

/// <summary>
/// Finds curves that move nothing. While the game runs a figure may lack a joint, but what all of them lack is a slip.
/// </summary>
static class CurveCheck
{
    internal static IEnumerable<(Curve Curve, string Mistake)> Run(StateMachine machine, IReadOnlyCollection<Animator> players)
    {
        Slot?[] slots = [.. machine.Places.Select(FindAnywhere)];
        foreach (Channel channel in machine.States.Concat<Clip>(machine.Layers).SelectMany(clip => clip.Channels))
        {
            DrivenPlace place = machine.Places[channel.Place];
            string? mistake = slots[channel.Place] is { } slot
                ? slot.Refusal(channel.Curve)
                : $"nobody who plays it has \"{place.Path}\" with \"{place.Property}\"";
            if (mistake is not null) yield return (channel.Curve, mistake);
        }

        Slot? FindAnywhere(DrivenPlace place) =>
            players.Select(player => Slot.Find(player.Object, place)).FirstOrDefault(static slot => slot is not null);
    }
}
