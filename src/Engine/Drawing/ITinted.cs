namespace Figwick.Engine;

/// <summary>What can be coloured and faded as a whole: sprites, labels.</summary>
public interface ITinted
{
    Color Color { get; set; }
}
