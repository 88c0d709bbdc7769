namespace Mobbi.FireRescue;

/// <summary>Pool guest's shadow, with an adjustable height so that it can fall on the pool floor.</summary>
public sealed class PoolPartyShadow : Shadow
{
    // Height of the shadow above the ground, which would otherwise hide it, in units.
    const float GroundClearance = .02f;

    /// <summary>Sets the height of the ground on which the shadow falls, in world space.</summary>
    public void SetYPosition(float newValue) => yPosition = newValue + GroundClearance;
}
