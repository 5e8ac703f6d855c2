/*
 * Judges each finished record and component by the demands of its class, and reports what is
 * missing, out of place or used twice. Run fetches the demands, cached by class, lets MistakeIn
 * judge each value, and has CheckKey collect the keys. LookForAll must come after that loop, since
 * it reads the keys and classes gathered there.
 */
using System.Collections;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>Looks at finished records and components for what their classes demand of each value by its type and its attributes.</summary>
sealed class MemberCheck(CheckedContent content)
{
    readonly Dictionary<Type, Demand[]> _demands = [];
    /// <summary>What has been reported already. A mistake in a prefab is told once, however many files use that prefab.</summary>
    readonly HashSet<(ContentPlace?, Member)> _told = [];
    /// <summary>
    /// The first owner of each key. Member lists an inherited member from the class that declares
    /// it, so subclasses share one set of keys.
    /// </summary>
    readonly Dictionary<(MemberInfo, object), object> _keys = [];

    internal void Run()
    {
        foreach (object owner in content.Finished)
            foreach (Demand demand in DemandsOf(owner.GetType()))
            {
                object? value = demand.Member.Get(owner);
                if (MistakeIn(owner, demand, value) is { } mistake && _told.Add((content.PlaceOf(owner), demand.Member)))
                    content.Report(owner, mistake);
                // Null, "" and negative ints count as no key, so many records may have them; 0 is
                // a key like any other.
                if (demand.Key is not null && value is not (null or "" or < 0)) CheckKey(owner, demand.Member, value);
            }
        foreach (Demand demand in _demands.Values.SelectMany(static all => all))
            if (demand.Key is { HasAll: true }) LookForAll(demand.Member);
    }

    Demand[] DemandsOf(Type type)
    {
        if (_demands.TryGetValue(type, out Demand[]? known)) return known;
        return _demands[type] =
        [
            .. from member in Member.Of(type)
               let readers = member.Info.GetCustomAttribute<ReadByAttribute>()
               let key = member.Info.GetCustomAttribute<KeyAttribute>()
               where member.IsRequired || readers is not null || key is not null
               select new Demand(member, readers, key),
        ];
    }

    /// <summary>
    /// Null means no mistake. A value is also wrong when it is set although the owner's kind
    /// doesn't read it.
    /// </summary>
    string? MistakeIn(object owner, Demand demand, object? value)
    {
        string name = demand.Member.ContentName;
        bool isEmpty = IsEmpty(demand.Member, value);
        if (demand.Member.IsRequired && isEmpty)
            return $"{owner.GetType().Name} needs \"{name}\""
                + (content.UseOf(owner) is { } use ? $", and {use}, which uses it, gives none" : "");
        if (demand.ReadBy is not { } readers) return null;
        object kind = readers.KindOf(owner);
        if (!readers.Has(kind)) return isEmpty ? null : $"{owner.GetType().Name} reads no \"{name}\" with {kind}";
        return isEmpty && !readers.IsOptional ? $"{owner.GetType().Name} needs \"{name}\" with {kind}" : null;
    }

    /// <summary>
    /// The order matters, as enums and ints are value types too: an enum is empty only when it
    /// reads "None", even if it is 0. For an int that stands for a name, -1 is empty and 0 is not;
    /// for a plain int, 0 is empty.
    /// </summary>
    static bool IsEmpty(Member member, object? value) => value switch
    {
        null or "" or ICollection { Count: 0 } => true,
        Enum choice => IsNone(choice),
        int number when member.Content.IsName => number < 0,
        ValueType => value.Equals(Activator.CreateInstance(value.GetType())),
        _ => false,
    };

    static bool IsNone(object choice) => choice.ToString() == "None";

    void CheckKey(object owner, Member member, object value)
    {
        // Names that differ only in case collide: "Door" and "door" are one key.
        var key = (member.Info, value is string name ? name.ToLowerInvariant() : value);
        if (_keys.TryAdd(key, owner)) return;
        // One above the highest, not the first gap: 3 and 12 give 13.
        string free = FreeNumber.Hint(_keys.Keys.Where(other => other.Item1 == member.Info).Select(static other => other.Item2));
        content.Report(owner, $"{content.PlaceOf(_keys[key])} has the {member.ContentName} \"{value}\" too{free}");
    }

    /// <summary>
    /// The member's type must be an enum, or GetValues throws.
    /// </summary>
    void LookForAll(Member member)
    {
        object first = _keys.First(one => one.Key.Item1 == member.Info).Value;
        foreach (object name in Enum.GetValues(member.Type))
            if (!IsNone(name) && !_keys.ContainsKey((member.Info, name)))
                content.Report(first, $"there is no {first.GetType().Name} with the {member.ContentName} {name}");
    }

    sealed record Demand(Member Member, ReadByAttribute? ReadBy, KeyAttribute? Key);
}
