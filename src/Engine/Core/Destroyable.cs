using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Figwick.Engine;

/// <summary>
/// What a scene can lose while others still hold a reference to it. Once destroyed it equals null, so holders ask
/// <c>if (target)</c> or <c>target != null</c>; <c>is null</c> would miss it.
/// </summary>
public abstract class Destroyable
{
    /// <summary>Destroyed by the game, and gone at the end of this frame: no longer drawn, tapped or hit.</summary>
    public bool IsDoomed { get; internal set; }

    internal bool IsGone { get; set; }

    public static bool operator ==(Destroyable? a, Destroyable? b)
    {
        if (ReferenceEquals(a, b)) return true;
        bool noA = a is null || a.IsGone;
        bool noB = b is null || b.IsGone;
        return noA && noB;
    }

    public static bool operator !=(Destroyable? a, Destroyable? b) => !(a == b);

    public static implicit operator bool([NotNullWhen(true)] Destroyable? one) => one is not null && !one.IsGone;

    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj);
    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
