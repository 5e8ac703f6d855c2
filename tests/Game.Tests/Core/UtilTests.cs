/*
 * Exercises the small helpers that the rest of the game leans on: ranges, dice, lists, ids, named
 * events, shuffling, nested dictionaries and singletons. Each test stands alone and gets a fresh
 * game driver, which is disposed after it. Random results are checked by drawing often enough that
 * every possible value turns up.
 */
using Figwick.Core;
using Figwick.Spare;

namespace Figwick.Game.Tests.Core;

public sealed class UtilTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Ranges_draw_both_ends_and_clamp_what_they_are_asked()
    {
        var range = new RangedInt(3, 5);
        // With three equally likely values, the chance that a hundred draws miss one is
        // negligible, so the set must be exactly 3, 4 and 5.
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 100).Select(_ => range.GetRandomValue()).Distinct().Order());
        // A quarter of the way from 3 to 5 is 3.5; 1.5 is cut to 1 and gives the upper end.
        Assert.Equal((3.5f, 5), (range.GetInterpolatedValue(0.25f), range.GetInterpolatedValue(1.5f)));
        Assert.Equal((0, 0.5f, 1), (range.GetPosition(1), range.GetPosition(4), range.GetPosition(9)));
        Assert.Equal((2, 0.25f), (new RangedFloat(2, 4).GetInterpolatedValue(-1), new RangedFloat(2, 4).GetPosition(2.5f)));
    }

    /// <summary>
    /// The throws 1, 2 and 3 less 2 come to -1, 0 and 1; the lowest is raised to 0, which leaves
    /// two distinct results.
    /// </summary>
    [Fact]
    public void Dice_never_fall_below_nothing() =>
        Assert.Equal([0, 1], Enumerable.Range(0, 100).Select(_ => new Roll(1, 3, -2).RollDie()).Distinct().Order());

    [Fact]
    public void Only_inclusive_ranges_hold_their_ends()
    {
        Assert.True(MathUtils.IsInRange(5, 5, 10, inclusive: true) && !MathUtils.IsInRange(5, 5, 10, inclusive: false));
        Assert.True(MathUtils.IsInRange(0.5f, 0, 0.5f, inclusive: true) && !MathUtils.IsInRange(0.5f, 0, 0.5f, inclusive: false));
        Assert.Equal(-0.75f, MathUtils.GetDecimalPart(-2.75f));
    }

    [Fact]
    public void A_list_is_pushed_in_and_taken_out_at_either_end()
    {
        List<int> queue = [2, 3];
        // The tuple is evaluated from left to right: Unshift answers with the new count 3, Shift
        // then takes the 1 from the front and Pop the 3 from the back.
        Assert.Equal((3, 1, 3), (queue.Unshift(1), queue.Shift(), queue.Pop()));
        Assert.Equal([2], queue);
    }

    [Fact]
    public void An_object_has_an_id_of_its_own_under_which_the_first_number_stays()
    {
        string id = new SceneObject("One").AddComponent<GUID>().ID;
        Assert.NotEqual(id, new SceneObject("Other").AddComponent<GUID>().ID);
        UniqueIdRegistry.Register(id, 1);
        // A second number under a known id is ignored; once the id is deregistered, the answer is
        // -1.
        UniqueIdRegistry.Register(id, 2);
        Assert.Equal(1, UniqueIdRegistry.GetInstanceId(id));
        UniqueIdRegistry.Deregister(id);
        Assert.Equal(-1, UniqueIdRegistry.GetInstanceId(id));
    }

    [Fact]
    public void Only_who_still_listens_to_a_name_hears_it()
    {
        int heard = 0;
        EventManager.AddListener("Bell", Ring);
        EventManager.TriggerEvent("Bell");
        EventManager.TriggerEvent("Gong");
        EventManager.RemoveListener("Bell", Ring);
        EventManager.TriggerEvent("Bell");
        Assert.Equal(1, heard);

        void Ring() => heard++;
    }

    [Fact]
    public void Shuffling_leaves_the_shared_dice_alone()
    {
        ulong before = Random.State;
        List<int> numbers = [.. Enumerable.Range(0, 50)];
        numbers.Shuffle();

        Assert.Equal(before, Random.State);
        // That a shuffle of fifty numbers returns them in their old order is possible in
        // principle, but its chance is 1 in 50!.
        Assert.NotEqual(Enumerable.Range(0, 50), numbers);
        Assert.Equal(Enumerable.Range(0, 50), numbers.Order());
    }

    [Fact]
    public void Only_reading_makes_room_for_a_first_key()
    {
        var days = new MultiKeyDictionary<string, int, string>();
        Assert.False(days.ContainsKey("May", 1));
        Assert.Empty(days);

        // Reading the outer key creates the inner dictionary into which the value goes, whereas
        // ContainsKey above had to leave the outer one empty.
        days["May"][1] = "holiday";
        Assert.True(days.ContainsKey("May", 1));
    }

    sealed class Landlord : MonoSingleton<Landlord>
    {
        internal int Moves;

        protected override void OnSingletonInstantiated() => Moves++;
    }

    [Fact]
    public void A_singleton_is_sought_again_after_its_end()
    {
        Assert.Null(Landlord.Instance);
        var sleeping = new SceneObject("asleep").AddComponent<Landlord>();
        // Made inactive so that the search has to pass over it for the one that is awake, although
        // it was created first.
        sleeping.Object.SetActive(false);
        var awake = new SceneObject("awake").AddComponent<Landlord>();

        Landlord.TouchInstance();
        Assert.Same(awake, Landlord.Instance);
        Assert.Equal(1, Landlord.Instance!.Moves);

        awake.Object.Destroy();
        _game.Step();
        Assert.False(Landlord.isSingletonAvailable);
        // With no active one left, the new search falls back on the inactive object.
        Assert.Same(sleeping, Landlord.Instance);
    }
}
