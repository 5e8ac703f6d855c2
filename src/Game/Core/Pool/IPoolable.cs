namespace Figwick.Core;

/// <summary>A component that must be put in order before its object can be lent out again.</summary>
public interface IPoolable
{
    /// <summary>Makes it like a fresh copy of its template. The <see cref="ObjectPool"/> calls it when the object comes back.</summary>
    void ResetObject();
}
