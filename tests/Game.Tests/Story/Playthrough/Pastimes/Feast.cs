using Figwick.Figures;

namespace Figwick.Game.Tests.Story;

/// <summary>Feeds Wubbet until a figure shines as it can. Only when nothing else needs those that are eaten.</summary>
sealed class Feast(StoryPlayer hands) : Pastime
{
    public override IEnumerable<string> Goals => Missing("PV2_SECONDSFORWUBBET")
        .Select(goal => $"{goal} {StoryPlayer.Favourite?.shinyRank} {StoryPlayer.Favourite?.shinyPoints}");

    public override IEnumerable<Errand> Errands
    {
        get
        {
            if (hands.Goals.Except(Goals).Any() || !Goals.Any() || StoryPlayer.Spare is not { } food) yield break;
            yield return new($"feed {food.characterDefinition.characterName} to Wubbet", () => hands.Feed(StoryPlayer.Favourite!, food));
        }
    }
}
