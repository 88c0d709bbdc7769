namespace Mobbi.PlayHouse;

/// <summary>Where somebody comes down who is let go in the air.</summary>
static class Landing
{
    /// <summary>Whether a figure is more than a unit above something on a physics layer, counted at the depth of a peg.</summary>
    public static bool IsHighAbove(this Animal figure, int layer, BaseSnapPeg peg)
    {
        var origin = figure.SnapHole!.Transform.Position with { Z = peg.Transform.Position.Z };
        return Toybox.Physics.RayCast(new(origin, -Vector3.UnitY), 10, 1u << layer) is { Distance: > 1 };
    }
}
