namespace Figwick.Engine;

/// <summary>A sound that sources can play. Its samples are made in the background when they are first needed.</summary>
public sealed class AudioClip : Resource
{
    readonly SoundRecipe _recipe;
    Task<short[]>? _samples;

    internal AudioClip(SoundRecipe recipe) => _recipe = recipe;

    /// <summary>Seconds.</summary>
    public float Length => _recipe.Length;

    internal bool IsMusic => _recipe is MusicRecipe;

    /// <inheritdoc cref="SoundRecipe.Varies"/>
    internal bool Varies => _recipe.Varies;

    internal Task<short[]> Samples => _samples ??= Task.Run(_recipe.Render);

    /// <summary>Lets go of the samples; they are made again when needed.</summary>
    public void Release() => _samples = null;
}
