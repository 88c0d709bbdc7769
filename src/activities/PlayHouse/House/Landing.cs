namespace Mobbi.PlayHouse;

/// <summary>Extension methods for characters that the player drops from a height.</summary>
static class Landing
{
    /// <summary>
    /// Whether a character is more than one unit above a collider on a physics layer, such as the mattress. The height is measured at the z
    /// coordinate of the given peg, because a dragged character can be in front of the furniture.
    /// </summary>
    public static bool IsHighAbove(this Animal figure, int layer, BaseSnapPeg peg)
    {
        var origin = figure.SnapHole!.Transform.Position with { Z = peg.Transform.Position.Z };
        return Toybox.Physics.RayCast(new(origin, -Vector3.UnitY), maxDistance: 10, 1u << layer) is { Distance: > 1 };
    }
}
