namespace Toybox;

/// <summary>Level of detail of a model, which may be fading to the next lower level.</summary>
/// <param name="Fade">Progress of the fade, from 0 up to, but not including, 1.</param>
public readonly record struct DetailBlend(DetailLevel Level, float Fade)
{
    /// <summary>Level that is drawn as opaque.</summary>
    internal DetailLevel DominantLevel => Fade < .5f ? Level : Level + 1;

    /// <summary>Level that is drawn over the dominant one, as long as <see cref="SecondaryOpacity"/> is not 0.</summary>
    internal DetailLevel SecondaryLevel => Fade < .5f ? Level + 1 : Level;

    internal float SecondaryOpacity => 1 - MathF.Abs(1 - 2 * Fade);
}
