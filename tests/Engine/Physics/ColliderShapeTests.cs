namespace Toybox.Engine.Tests;

/// <summary>
/// Tests for the dimensions of all collider shapes, measured by ray casts from above, from the side and from the front. The colliders are
/// scaled by 2 and rotated by 90 degrees.
/// </summary>
public sealed class ColliderShapeTests
{
    static readonly Vector3 centre = new(10, 0, 0);

    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Ray_cast_considers_scale_and_rotation_of_a_box()
    {
        AddTransformed<BoxCollider>().Size = new(1, 2, 3);
        Assert.Equal((2, 3, 1), MeasureExtents());
    }

    [Fact]
    public void Ray_cast_considers_scale_of_a_sphere()
    {
        AddTransformed<SphereCollider>();
        Assert.Equal((1, 1, 1), MeasureExtents());
    }

    [Fact]
    public void Ray_cast_considers_scale_and_rotation_of_a_capsule()
    {
        AddTransformed<CapsuleCollider>();
        Assert.Equal((2, 1, 1), MeasureExtents());
    }

    [Fact]
    public void Ray_cast_considers_scale_and_rotation_of_a_convex_hull()
    {
        Vector3[] gableRoof = [new(-1, 0, -1), new(1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(0, 1, -1), new(0, 1, 1)];
        AddTransformed<ConvexHullCollider>().Hull = ConvexHull.FromPoints(gableRoof);

        Assert.Equal((2, 2, 2), MeasureExtents(y: .001f));
        // The roof is lowest at its eaves.
        Assert.Null(Physics.RayCast(new(centre + new Vector3(1, 8, 1.99f), -Vector3.UnitY), maxDistance: 7.9f));
    }

    T AddTransformed<T>() where T : Collider, new()
    {
        var collider = scene.AddCollider<T>(centre);
        collider.Transform.LocalScale = new(2);
        collider.Transform.EulerAngles = new(0, 90, 0);
        return collider;
    }

    static (double Top, double Side, double Front) MeasureExtents(float y = 0) =>
        (MeasureExtent(Vector3.UnitY, y), MeasureExtent(Vector3.UnitX, y), MeasureExtent(Vector3.UnitZ, y));

    // Returns the distance between the centre and the surface of the collider, measured with a ray cast against the given direction.
    static double MeasureExtent(Vector3 direction, float y)
    {
        const float RayStart = 4.5f;
        var hit = Physics.RayCast(new(centre + new Vector3(0, y, 0) + direction * RayStart, -direction));
        return Math.Round(RayStart - hit!.Value.Distance, 2);
    }
}
