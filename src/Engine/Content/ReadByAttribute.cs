namespace Figwick.Engine;

/// <summary>
/// In a record of which each kind reads fields of its own: the kinds that read this one. They need it, and content can't give it to others.
/// The kind is the record's own value of the type that is named here.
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
