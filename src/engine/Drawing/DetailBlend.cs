namespace Toybox;

/// <summary>Level of detail (LOD) of a model, with a cross-fade to the next lower level.</summary>
/// <param name="Fade">Progress of the cross-fade, from 0 (inclusive) to 1 (exclusive).</param>
public readonly record struct DetailBlend(DetailLevel Level, float Fade)
{
    /// <summary>
    /// Level of detail that is drawn fully opaque during the cross-fade, while the other one fades in or out on top of it.
    /// </summary>
    internal DetailLevel DominantLevel => Fade < .5f ? Level : Level + 1;

    /// <summary>Level of detail that fades in or out on top of the dominant one, with <see cref="SecondaryOpacity"/>.</summary>
    internal DetailLevel SecondaryLevel => Fade < .5f ? Level + 1 : Level;

    internal float SecondaryOpacity => 1 - MathF.Abs(1 - 2 * Fade);
}
