namespace Figwick.Engine;

/// <summary>How a surface looks: values by name. Shared by renderers until one of them takes its own copy.</summary>
public sealed partial class Material : Resource
{
}
