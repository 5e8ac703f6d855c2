namespace Figwick.City;

// Many files put people and things into one street, and their authors can't see from one file what the others put there.
public sealed partial class CityCheck
{
    /// <summary>The least distance on the ground between two people or things: a little over one unit of the kit.</summary>
    const float Elbowroom = 0.17f;
    /// <summary>The part of the taps on a thing that may go to another one in front of it.</summary>
    const float MostTapsLost = 0.2f;
    /// <summary>How many points are tapped along each edge of a box.</summary>
    const int TapsPerEdge = 5;
    /// <summary>No box is large enough to cover anything from farther away.</summary>
    const float Reach = 3;

    static IEnumerable<(Component Author, string Mistake)> Crowding(CityController city, IReadOnlyList<SceneObject> scene)
    {
        Quaternion view = Maths.FromEuler(city.cameraAngles.ElementAtOrDefault(city.initialAngleIndex));
        var sight = Vector3.Transform(Vector3.UnitZ, view);
        List<Stand> stands = [.. Stands(scene, view)];
        for (int i = 0; i < stands.Count; i++)
            for (int j = 0; j < i; j++)
                if (Clash(stands[i], stands[j], sight) is { } clash)
                    yield return (clash.Author, clash.Mistake + RoomFor(stands[i], stands, sight) + RoomFor(stands[j], stands, sight));
    }

    /// <summary>For whoever or whatever stands on a road or its pavement, the nearest place there where nobody is in the way.</summary>
    static string RoomFor(Stand thing, List<Stand> stands, Vector3 sight)
    {
        if (thing.Author is not Spot { site: { IsLot: false } site, on: { } address }) return "";
        if (site.Depth > 0 && address.Side is null) return "";
        string side = site.Depth > 0 ? $" {address.Side}".ToLower() : "";
        IEnumerable<Site> places = Enumerable.Range(0, (int)site.Route.Length).Select(distance => site with { Distance = distance })
            .OrderBy(place => MathF.Abs(place.Distance - site.Distance));
        foreach (Site place in places)
        {
            Stand moved = thing.MovedTo(thing.Position + Town.ToWorld(place.Point) - Town.ToWorld(site.Point));
            if (stands.TrueForAll(other => other.Place == thing.Place || Clash(moved, other, sight) is null))
                return $"; {thing} has room at \"{site.Route.Street.name} {place.Distance}{side}\"";
        }
        return "";
    }

    static (Component Author, string Mistake)? Clash(Stand one, Stand other, Vector3 sight)
    {
        float distance = (one.Position - other.Position with { Y = one.Position.Y }).Length();
        if (distance > Reach || one.Thing == other.Thing || !one.CanMeet(other)) return null;
        // Something to tap may well lie on an ornament, but nobody stands in one.
        bool needRoom = one.IsPerson || other.IsPerson || (one.Box is not null && other.Box is not null);
        if (needRoom && distance < Elbowroom) return (one.Author, $"{one} and {other} stand on one spot");
        return Covering(one, other, sight) ?? Covering(other, one, sight);
    }

    static (Component, string)? Covering(Stand thing, Stand cover, Vector3 sight)
    {
        if (thing.Box is not { } box || cover.Box is not { } coverBox) return null;
        Ray[] taps = [.. box.Points().Select(point => new Ray(point - sight * 2 * Reach, sight))];
        float lost = (float)taps.Count(tap => coverBox.DistanceOf(tap) < box.DistanceOf(tap)) / taps.Length;
        return lost > MostTapsLost ? (thing.Author, $"{lost * 100:0}% of the taps on {thing} go to {cover}") : null;
    }

    static IEnumerable<Stand> Stands(IReadOnlyList<SceneObject> scene, Quaternion view)
    {
        List<NPCSpawnManager> managers = AllOf<NPCSpawnManager>(scene);
        foreach (SolidCollider collider in AllOf<SolidCollider>(scene).Where(static one => one.GetComponent<InterfaceItem>()))
        {
            SceneObject thing = collider.Object;
            // A star, a bubble or a mat belongs to somebody or something else, and a click on it means them.
            if (thing.Parent?.GetComponentAbove<InterfaceItem>() || thing.GetComponentAbove<CityNPCNew>()) continue;
            IEnumerable<(SceneObject, Occasion[])> places = [(thing, Occasion.AllOf(thing))];
            if (thing.GetComponent<CityEntityNPC>() is { } person && managers.Find(one => one.npcEntities.Contains(person)) is { } manager)
                places = SpawnPlaces(person, manager);
            foreach ((SceneObject place, Occasion[] occasions) in places)
            {
                Matrix4x4 toWorld = thing.GetComponent<TransformLink>() ? Matrix4x4.CreateFromQuaternion(view) : thing.ToWorld;
                toWorld.Translation = place.Position;
                yield return new(thing, place, occasions, new(BoundsOf(collider), toWorld));
            }
        }
        foreach (SceneObject ornament in AllOf<Spot>(scene).Select(static spot => spot.Object).Where(IsOrnament))
            yield return new(ornament, ornament, [Occasion.Always], Box: null);
    }

    static bool IsOrnament(SceneObject placed)
    {
        List<Component> parts = placed.GetComponentsBelow<Component>(inactiveToo: true);
        return parts.Exists(static part => part is Renderer or LayeredAnimator) && !parts.Exists(static part => part is InterfaceItem);
    }

    static IEnumerable<(SceneObject, Occasion[])> SpawnPlaces(CityEntityNPC person, NPCSpawnManager manager)
    {
        foreach ((int index, NPCSpawnGroup group) in manager.spawnGroups.Index())
        {
            if (group.GetSpawnPointForNPCEntity(person) is not { isActive: true } point) continue;
            List<Occasion> occasions = [];
            foreach (CityEntityStateNPC state in person.states.Where(static state => state.isActive))
            {
                var own = Occasion.Of(state);
                TimeOfDay time = own.Time == TimeOfDay.Both ? group.timeOfDay : own.Time;
                if (!state.npcSpawnGroupConfig.overrideSpawnManager) occasions.Add(own with { SpawnGroup = index, Time = time });
                else if (state.npcSpawnGroupConfig.spawnGroupOverrideIndex == index) occasions.Add(own);
            }
            yield return (point.place, [.. occasions]);
        }
    }

    // People get their size only when the scene wakes.
    static Bounds BoundsOf(SolidCollider collider)
    {
        if (collider.GetComponent<CityNPC>()?.npcDef is { } bystander)
            return Bounds.Around(bystander.colliderCenter, bystander.colliderSize);
        if (collider.GetComponent<CityEntityNPC>() is { npcGuid: not "", npcDefinition.prefabPath: { Length: > 0 } look })
            collider = Resources.Load<SceneObject>(look)?.GetComponent<SolidCollider>() ?? collider;
        return Bounds.Around(collider.Offset, collider.Size);
    }

    /// <summary>Somebody or something at one place. An ornament has no box.</summary>
    sealed record Stand(SceneObject Thing, SceneObject Place, Occasion[] Occasions, TapBox? Box)
    {
        public Vector3 Position { get; private init; } = Place.Position;
        public bool IsPerson => Thing.GetComponent<CityEntityNPC>() || Thing.GetComponent<CityNPC>();
        /// <summary>The component whose author decided on this place, and who is told of a clash.</summary>
        public Component Author => (Component?)Place.GetComponentAbove<Spot>() ?? Thing.GetComponentBelow<Component>(inactiveToo: true)!;

        public bool CanMeet(Stand other) => Occasions.Any(occasion => other.Occasions.Any(occasion.CanMeet));

        public Stand MovedTo(Vector3 position) => this with { Position = position, Box = Box?.MovedBy(position - Position) };

        public override string ToString() => Place == Thing ? $"\"{Author.Object.Name}\"" : $"\"{Thing.Name}\" (at \"{Place.Name}\")";
    }

    sealed record TapBox(Bounds Bounds, Matrix4x4 ToWorld)
    {
        public TapBox MovedBy(Vector3 way) => this with { ToWorld = ToWorld * Matrix4x4.CreateTranslation(way) };

        public IEnumerable<Vector3> Points() =>
            from x in Enumerable.Range(0, TapsPerEdge)
            from y in Enumerable.Range(0, TapsPerEdge)
            from z in Enumerable.Range(0, TapsPerEdge)
            select Vector3.Transform(Bounds.Min + Bounds.Size * new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) / TapsPerEdge, ToWorld);

        /// <summary>Infinite for a tap that misses it.</summary>
        public float DistanceOf(Ray tap)
        {
            Matrix4x4.Invert(ToWorld, out Matrix4x4 toLocal);
            Ray local = new(Vector3.Transform(tap.Origin, toLocal), Vector3.TransformNormal(tap.Direction, toLocal));
            return Bounds.IsEnteredBy(local, out float distance, out _) ? distance : float.PositiveInfinity;
        }
    }
}
