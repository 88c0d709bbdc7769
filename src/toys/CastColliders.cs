namespace Toybox.Toys;

/// <summary>Creates the colliders of people and animals from the bounds of their models.</summary>
static class CastColliders
{
    /// <summary>Returns whether an animal is long for its height, such as a dog or a crocodile.</summary>
    public static bool IsLong(RiggedModel model)
    {
        const float MinLengthPerHeight = .8f;
        var bounds = model.RestBounds;
        return bounds.Max.Z - bounds.Min.Z > bounds.Max.Y * MinLengthPerHeight;
    }

    public static CollisionShape CreateBox(Bounds bounds) => CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre);

    /// <summary>
    /// Creates the colliders of a standing figure: a capsule around the body, without the arms. If the head is far in front of the body, it
    /// has an additional box.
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
