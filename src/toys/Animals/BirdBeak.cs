namespace Toybox.Toys.Animals;

/// <summary>Beak of a bird model. Lengths are in multiples of the skull's radius.</summary>
/// <param name="size">Half extents of the beak.</param>
/// <param name="hook">Distance by which the tip curves down. 0 for a straight beak.</param>
/// <param name="front">Distance from the centre of the head to the face.</param>
sealed class BirdBeak(Vector3 size, float hook, float front)
{
    /// <summary>Position of the hinge between the upper and the lower half of the beak.</summary>
    public Vector3 Hinge => new(0, -.12f - size.Y * .7f, front * .78f);

    public Shape CreateUpperHalf()
    {
        var straight = Sdf.Ellipsoid(size.X, size.Y, size.Z);
        if (hook == 0) return straight.At(0, -.12f, front * .92f + size.Z * .3f);
        Vector3 bend = new(0, -.1f, front + size.Z * .6f);
        Vector3 tip = new(0, -.1f - hook, front + size.Z * .8f);
        return Sdf.SmoothUnion(blendDistance: .1f,
            straight.At(0, -.1f, front * .9f + size.Z * .2f),
            Sdf.Capsule(bend, tip, size.Y * .75f, size.Y * .35f));
    }

    /// <summary>Creates the shape of the beak's lower half, relative to the hinge.</summary>
    public Shape CreateLowerHalf() => Sdf.Ellipsoid(size.X * .8f, size.Y * .55f, size.Z * .8f).At(0, 0, .16f + size.Z * .25f);
}
