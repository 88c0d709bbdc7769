namespace Toybox.Toys.Animals;

/// <summary>Shape of an animal's skull, including the snout. Lengths are in skull radii.</summary>
readonly record struct AnimalSkull(Shape Shape, Vector3 SnoutCentre)
{
    public static AnimalSkull Create(AnimalHead head)
    {
        var (snout, skull) = (head.SnoutSize, head.SkullSize);
        var snoutCentre = new Vector3(0, -head.SnoutDrop, skull.Z * .86f);
        var shape = Sdf.Ellipsoid(skull.X, skull.Y, skull.Z);
        if (snout.X > 0) shape = shape.UnionWith(blendDistance: .22f, Sdf.Ellipsoid(snout.X, snout.Y, snout.Z).At(snoutCentre));
        if (head.ExtraShape is not null) shape = shape.UnionWith(blendDistance: .25f, head.ExtraShape);
        return new(shape, snoutCentre);
    }

    /// <summary>Casts a ray from the centre of the skull and returns the point where it meets the surface.</summary>
    public Vector3 FindPoint(Vector3 direction) => Shape.FindSurfacePoint(default, direction);

    /// <summary>Casts a ray from the centre of the snout and returns the point where it meets the surface.</summary>
    public Vector3 FindPointOnSnout(Vector3 direction) => Shape.FindSurfacePoint(SnoutCentre, direction);
}
