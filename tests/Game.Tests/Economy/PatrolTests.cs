/*
 * Checks the order in which a Patrol visits its nodes, one short path per case, where a letter
 * stands for a node.
 */
using Figwick.City;
using Figwick.Economy;
using Figwick.Game.Tests.Save;

namespace Figwick.Game.Tests.Economy;

public sealed class PatrolTests : PlayerTest
{
    [Theory]
    [InlineData("abc", 'b', false, PatrolLoopType.Loop, "cbabc")]
    [InlineData("abc", 'a', true, PatrolLoopType.PingPong, "bcbab")]
    [InlineData("abc", 'c', false, PatrolLoopType.PingPong, "babcb")]
    [InlineData("abca", 'a', false, PatrolLoopType.Loop, "bcabc")]
    [InlineData("abca", 'b', true, PatrolLoopType.Loop, "acbac")]
    [InlineData("abca", 'b', false, PatrolLoopType.PingPong, "cacba")]
    public void A_patrol_turns_back_at_the_ends_unless_its_path_is_a_loop(string path, char from, bool goesBack, PatrolLoopType type, string stops)
    {
        // There is one node per letter, so both ends of "abca" are the same node, which closes the
        // path: backwards from b, a loop then runs a, c, b, a, c.
        Dictionary<char, PathNode> nodes =
            "abc".ToDictionary(letter => letter, letter => new SceneObject($"{letter}").AddComponent<PathNode>());
        var patrol = new Patrol([.. path.Select(letter => nodes[letter])], nodes[from], goesBack, type, speed: 1);
        Assert.Equal(stops, string.Concat(patrol.Stops().Take(stops.Length).Select(node => node.Object.Name)));
    }
}
