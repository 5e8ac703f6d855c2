/*
 * Checks that the story can be played through, on a map of ways, each of which brings a result
 * once its needs are met. CheckProgress fills the map first, since CanBe, Spread and the searches
 * all read it. It then asks whether each thing waited for can come about at all, and lastly
 * compares sets of ways that Reach finds under different limits: all ways, those that can't be
 * missed, and those open before the story ends. Facts are compared without their counts through
 * Plain and IsSame, while Supply is held against the count.
 */
namespace Figwick.Story;

// Whether a player can get through.
public sealed partial class StoryCheck
{
    /// <summary>
    /// CheckProgress adds to this map, so running it twice on one StoryCheck would add everything
    /// twice.
    /// </summary>
    readonly StoryMap _map = new();

    void CheckProgress()
    {
        _map.AddCode();
        Communications.missions.ForEach(_map.Add);
        Communications.mail.ForEach(_map.Add);
        Communications.newsFlashes.ForEach(_map.Add);
        _talks.ForEach(_map.Add);
        _cities.ForEach(_map.Add);

        foreach ((Fact fact, object author) in _map.waits) CheckWait(fact, author);
        // The "!" is taken out before the lookup, so "!SEEN" and "SEEN" both ask for the trigger
        // "SEEN".
        foreach (Tutorial.Tutorial lesson in _lessons)
            foreach (string trigger in lesson.tutorialPrerequisites)
                DemandTrigger(trigger.Replace("!", ""), lesson);
        foreach (TutorialBase lesson in _content.All<TutorialBase>())
            foreach (string trigger in lesson.triggersRequired) DemandTrigger(trigger, lesson);
        // A talk that nobody plays is reported here at whatever hangs on it, and below at the talk
        // itself.
        foreach (Way way in _map.ways)
            if (way.needs.Any(need => need.Kind == FactKind.Talk && !CanBe(need)))
                _content.Report(way.author, $"nobody plays this talk, and this hangs on it: {way.result}");
        foreach (Conversation talk in _talks) Demand(CanBe(Fact.Talk(talk)) || _content.IsNamed(talk), talk, "nobody plays this talk");
        foreach (Mission mission in Communications.missions)
        {
            Demand(CanBe(Fact.Given(mission.uid)), mission, "nothing gives this mission");
            if (WhyIncomplete(mission) is { } reason) _content.Report(mission, $"nothing can complete this mission: {reason}");
            Demand(mission.type != MissionType.Story || _book.endings.Contains(mission) || LeadsOn(mission),
                mission, "this story mission leads nowhere: name the \"next\", or say that it is the \"last\"");
        }
        CheckAccessories();
        foreach (StoryMissionPaths paths in _content.All<StoryMissionPaths>()) CheckPaths(paths);
        // The ways that open up when nothing is ruled out. The three checks below measure against
        // this list.
        List<Way> open = _map.Reach(_ => true);
        CheckCircles(open);
        CheckWhatCanBeMissed(open);
        CheckWhatComesTooLate(open);
    }

    /// <summary>A loaded game that has no story mission gets the one after its last, so none may be left out.</summary>
    void CheckPaths(StoryMissionPaths paths)
    {
        // Each mission is paired with its follower: 3, 5, 8 gives (3, 5) and (5, 8). If mission 3
        // activates 4, the first pair is reported. A mission that activates none is passed over.
        foreach (int[] path in (int[][])[paths.duskeronPath, paths.solandriaPath])
            foreach ((int uid, int follower) in path.Zip(path.Skip(1)))
                if (Communications.GetMission(uid) is { activatesMission: >= 0 and var next } mission && next != follower)
                    _content.Report(paths, $"after {mission.Name} comes {Communications.GetMission(next)?.Name}, which is left out here");
    }

    void CheckAccessories()
    {
        // An accessory that only lies about in a test scene is allowed, too.
        HashSet<int> found = [.. _content.All<CityGlint>().Select(find => find.accessoryUID)];
        foreach (AccessoryItemDefinition accessory in _content.All<AccessoryItemDefinition>())
            Demand(found.Contains(accessory.uid) || CanBe(Fact.Of(FactKind.Item, accessory.uid)), accessory,
                "nobody can get this accessory: no shop sells it, and no find, talk or mission gives it");
    }

    /// <summary>
    /// Counts what all ways bring, whether or not they can be reached: a need of 3 fails if the
    /// ways bring 2. Facts that block each other still pass here, and are left to CheckCircles.
    /// </summary>
    bool CanBe(Fact fact) => StoryMap.Supply(fact, _map.ways) >= fact.Count;

    /// <summary>
    /// For a mission only its existence is asked here, as CheckProgress asks for each mission
    /// whether it can be given and completed. A trigger may also come from the completionKey of a
    /// lesson.
    /// </summary>
    void CheckWait(Fact fact, object author)
    {
        if (fact.Kind is FactKind.Given or FactKind.Done) DemandMission(int.Parse(fact.Id), author);
        else if (fact.Kind == FactKind.Trigger) DemandTrigger(fact.Id, author);
        else Demand(CanBe(fact), author, $"this waits for {fact}, which nothing brings");
    }

    void DemandTrigger(string trigger, object author) =>
        Demand(CanBe(Fact.Of(FactKind.Trigger, trigger)) || _lessons.Exists(lesson => lesson.completionKey == trigger),
            author, $"nothing sets the trigger \"{trigger}\"");

    static string NameOfItem(Fact item) => GameManager.instance.itemDatabase.GetItem(int.Parse(item.Id))?.itemName ?? item.Id;

    /// <summary>
    /// Null means that no obstacle was found. A way by another author, such as a talk that
    /// completes the mission, is enough, and so it is asked first, before the mission's own task.
    /// </summary>
    string? WhyIncomplete(Mission mission)
    {
        if (StoryMap.WaysTo(Fact.Done(mission.uid), _map.ways).Any(way => way.author != mission)) return null;
        if (mission.sideType == MissionSideType.Collect) return "collecting figures never advances it";
        if (StoryMap.TaskOf(mission) is not { } task) return "no talk or event completes it, and it waits for no message";
        // The loop returns at the first need that can't be met, so a mission gets one reason at a
        // time.
        foreach (Fact need in task.Where(need => !CanBe(need)))
        {
            int supply = StoryMap.Supply(need, _map.ways);
            // The order of the cases counts: a message that nothing sends must be caught before
            // the general case for messages, which gives the numbers.
            return need.Kind switch
            {
                FactKind.Message when supply == 0 => $"nothing sends \"{need.Id}\"",
                FactKind.Item or FactKind.Thing =>
                    $"it needs {need.Count} of \"{need.Id}\", and there are {supply} ({NameOfItem(need)})",
                FactKind.Message => $"it needs {need.Count} of \"{need.Id}\", and there are {supply}",
                FactKind.Askable => $"it needs {need.Count} people with two buttons in its city, and there are {supply}",
                FactKind.Opponent => $"\"{need.Id}\" never stands in its city with figures and a battle button",
                FactKind.Tagged => $"nobody tagged \"{need.Id}\" stands in its city with figures and a battle button",
                FactKind.Wares => "no shop that can be entered sells what it asks for",
                FactKind.Mailbox => "there is no mailbox",
                _ => $"it waits until {need}",
            };
        }
        return null;
    }

    /// <summary>Whether another story mission is given once it is done, however many steps lie between.</summary>
    bool LeadsOn(Mission mission)
    {
        // Steps forward, from a fact to the result of each way that needs it, even if that way has
        // other needs which are not met. The mission itself may turn up again through a loop and
        // doesn't count as the next one.
        var reached = Spread(Fact.Done(mission.uid), (way, fact) => way.needs.Any(need => IsSame(need, fact)) ? [way.result] : []);
        return reached.Keys.Any(fact => fact.Kind == FactKind.Given
            && Communications.GetMission(int.Parse(fact.Id)) is { type: MissionType.Story } next && next != mission);
    }

    void CheckCircles(List<Way> open)
    {
        HashSet<Fact> told = [];
        foreach (Way stuck in _map.ways.Except(open))
        {
            Fact start = Plain(stuck.result);
            // A fact that is already part of a reported circle is skipped, and so is one that
            // another, open way brings.
            if (told.Contains(start) || StoryMap.Supply(start, open) > 0) continue;
            // Steps backward, from a fact to those needs of its ways that the open ways don't
            // satisfy.
            Dictionary<Fact, Fact> waitedFor = Spread(start, (way, fact) =>
                IsSame(way.result, fact) ? way.needs.Where(need => StoryMap.Supply(need, open) < need.Count) : []);
            // The start is among the facts reached only if it waits for itself in the end.
            // Otherwise it merely hangs on something that is stuck, and is no circle.
            if (!waitedFor.TryGetValue(start, out Fact step)) continue;
            List<Fact> circle = [start];
            // Walks back from the fact that needs the start. If A waits for B, B for C and C for
            // A, the steps are C, then B; each goes in at index 1, so the list reads A, B, C.
            for (; step != start; step = waitedFor[step]) circle.Insert(1, step);
            told.UnionWith(circle);
            _content.Report(stuck.author, $"these wait for each other in a circle: {string.Join(", ", circle)}");
        }
    }

    /// <summary>All facts that follow from one by any number of steps, each with the fact from which it was first reached.</summary>
    Dictionary<Fact, Fact> Spread(Fact start, Func<Way, Fact, IEnumerable<Fact>> step)
    {
        // The start is left out, so that finding it here later proves a loop. TryAdd lets each
        // fact into the queue once after it is first reached, which ends the search even in a
        // circle.
        Dictionary<Fact, Fact> reached = [];
        var left = new Queue<Fact>([start]);
        while (left.TryDequeue(out Fact fact))
            foreach (Fact next in _map.ways.SelectMany(way => step(way, fact)).Select(Plain))
                if (reached.TryAdd(next, fact)) left.Enqueue(next);
        return reached;
    }

    /// <summary>
    /// Goes through the story without anything that a player can miss. Where the story can't go on without such a thing, that is reported,
    /// and the thing then counts as found, so that the rest is checked as well.
    /// </summary>
    void CheckWhatCanBeMissed(List<Way> open)
    {
        HashSet<Way> forgiven = [];
        while (true)
        {
            List<Way> safe = _map.Reach(way => way.missable is null || forgiven.Contains(way));
            // The first story step that is open in the full story but that nothing brings without
            // the risks. If there is none, the story holds.
            if (open.Find(way => IsStoryStep(way.result) && StoryMap.Supply(way.result, safe) == 0) is not { } step) return;
            var before = Spread(Plain(step.result), (way, fact) =>
                IsSame(way.result, fact) ? way.needs.Where(need => StoryMap.Supply(need, safe) < need.Count) : []);
            // Of the ways lost by leaving out the risks, those that bring the step itself or
            // something it waits for.
            Way[] risks = [.. open.Except(safe).Where(way =>
                way.missable is not null && (IsSame(way.result, step.result) || before.ContainsKey(Plain(way.result))))];
            _content.Report(Communications.GetMission(int.Parse(step.result.Id))!,
                $"whether {step.result} hangs on {string.Join(" or ", risks.Select(way => way.missable).Distinct())}");
            // Without a new way to forgive, the next round would find the same step again and
            // never end. Otherwise the forgiven set grows each round, and the ways are finite.
            if (!risks.Any(way => !forgiven.Contains(way))) return;
            forgiven.UnionWith(risks);
        }
    }

    /// <summary>The last mission ends the story, so a story mission that comes after it is never played.</summary>
    void CheckWhatComesTooLate(List<Way> open)
    {
        // Leaves out the ways that complete the last mission, and with them all that opens only
        // through it. A story mission that is never given even in the full list is passed over
        // here.
        List<Way> inTime = _map.Reach(way => !IsSame(way.result, Fact.Done(Mission.LastOfStory)));
        foreach (Mission mission in Communications.missions.Where(mission => mission.type == MissionType.Story))
            Demand(StoryMap.Supply(Fact.Given(mission.uid), open) == 0 || StoryMap.Supply(Fact.Given(mission.uid), inTime) > 0, mission,
                $"nobody gets to play this story mission: the story ends with mission {Mission.LastOfStory}, which comes before it");
    }

    /// <summary>
    /// The kind is tested first, because the id of another kind, such as a trigger, need not be a
    /// number and would make the parsing throw.
    /// </summary>
    bool IsStoryStep(Fact fact) =>
        fact.Kind is FactKind.Given or FactKind.Done && Communications.GetMission(int.Parse(fact.Id))?.type == MissionType.Story;

    /// <summary>
    /// Drops the count, so that a need for three of a thing and a way that brings one are taken as
    /// the same fact.
    /// </summary>
    static Fact Plain(Fact fact) => new(fact.Kind, fact.Id);

    static bool IsSame(Fact a, Fact b) => Plain(a) == Plain(b);
}
