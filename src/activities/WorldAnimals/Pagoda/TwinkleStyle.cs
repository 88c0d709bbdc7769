namespace Mobbi.WorldAnimals;

/// <summary>Settings for a star's scale changes and rotation, which differ while the star is spinning.</summary>
/// <param name="MaxChange">Maximum size of a single scale change.</param>
/// <param name="Drag">Deceleration of the rotation.</param>
readonly record struct TwinkleStyle(float MaxChange, float MinScale, float MaxScale, float Drag)
{
    /// <summary>Picks a random next scale within the allowed range, larger or smaller than the current one.</summary>
    public float PickNextScale(float scale)
    {
        float change = GameRandom.Range(MaxChange / 3, MaxChange) * (GameRandom.NextValue < .5f ? -1 : 1);
        float next = scale + change;
        if (next < MinScale || next > MaxScale) next = scale - change;
        // After a spin, both possible scales may be outside the range. Without the clamp, the star would grow forever.
        return Math.Clamp(next, MinScale, MaxScale);
    }
}
