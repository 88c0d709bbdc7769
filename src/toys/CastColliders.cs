namespace Toybox.Toys;

/// <summary>Creates colliders for people and animals from the bounds of their models.</summary>
static class CastColliders
{
    /// <summary>Returns whether an animal is long in relation to its height, like a dog or a crocodile.</summary>
    public static bool IsLong(RiggedModel model)
    {
        const float MinLengthPerHeight = .8f;
        var bounds = model.RestBounds;
        return bounds.Max.Z - bounds.Min.Z > bounds.Max.Y * MinLengthPerHeight;
    }

    public static CollisionShape CreateBox(Bounds bounds) => CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre);

    /// <summary>
    /// Creates the colliders of an upright character: a capsule around the body without the arms, and a box for a head that juts out in
    /// front.
    /// </summary>
    public static CollisionShape[] CreateUpright(RiggedModel model)
    {
        const float MaxRadiusPerWidth = .42f, MaxRadiusPerHeight = .4f;
        Bounds bounds = model.RestBounds;
        Bounds head = model.GetJointBounds(Joint.Head);
        float height = bounds.Max.Y;
        float radius = MathF.Min((bounds.Max.X - bounds.Min.X) * MaxRadiusPerWidth, height * MaxRadiusPerHeight);
        var capsule = CollisionShape.Capsule(radius, height, new(0, height / 2, 0));
        bool coversHead = head.Centre.Z < radius / 2;
        return coversHead ? [capsule] : [capsule, CreateBox(head)];
    }
}
