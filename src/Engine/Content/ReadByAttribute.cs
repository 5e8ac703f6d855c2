namespace Figwick.Engine;

/// <summary>
/// For a class whose records are of several kinds, each of which reads other fields. It names the kinds that read this field: their records
/// need it, and all others must leave it out. A record's kind is its value of the type that is named here.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadByAttribute(params object[] kinds) : Attribute
{
    /// <summary>These kinds can also do without the field.</summary>
    public bool IsOptional { get; init; }

    internal object KindOf(object record) =>
        Member.Of(record.GetType()).First(member => member.Type == kinds[0].GetType()).Get(record)!;

    internal bool Has(object kind) => kinds.Contains(kind);
}
