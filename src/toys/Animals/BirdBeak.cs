namespace Toybox.Toys.Animals;

/// <summary>Beak of a bird model. Lengths are in skull radii.</summary>
/// <param name="size">Half extents of the beak.</param>
/// <param name="hook">Downward curve of the beak's tip. 0 for a straight beak.</param>
/// <param name="front">Distance from the centre of the head to the face.</param>
sealed class BirdBeak(Vector3 size, float hook, float front)
{
    /// <summary>Position of the hinge between the two halves of the beak, relative to the centre of the head.</summary>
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

    /// <summary>Creates the lower half of the beak, relative to the hinge.</summary>
    public Shape CreateLowerHalf() => Sdf.Ellipsoid(size.X * .8f, size.Y * .55f, size.Z * .8f).At(0, 0, .16f + size.Z * .25f);
}
