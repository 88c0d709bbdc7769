namespace Toybox.Engine.Tests;

public sealed class ColliderShapeTests
{
    readonly PhysicsScene scene = new(hasFloor: false);

    /// <summary>
    /// Measures colliders of all shapes with rays from above, from the side and from the front. The colliders are scaled by 2 and rotated
    /// by 90 degrees.
    /// </summary>
    [Fact]
    public void Ray_cast_considers_scale_and_rotation_of_all_shapes()
    {
        var box = scene.AddCollider<BoxCollider>(default);
        box.Size = new(1, 2, 3);
        var sphere = scene.AddCollider<SphereCollider>(new(10, 0, 0));
        var capsule = scene.AddCollider<CapsuleCollider>(new(20, 0, 0));
        var hull = scene.AddCollider<ConvexHullCollider>(new(30, 0, 0));
        // The hull has the shape of a gable roof.
        hull.Hull = ConvexHull.FromPoints([new(-1, 0, -1), new(1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(0, 1, -1), new(0, 1, 1)]);
        foreach (var collider in new Collider[] { box, sphere, capsule, hull })
        {
            collider.Transform.LocalScale = new(2);
            collider.Transform.EulerAngles = new(0, 90, 0);
        }

        Assert.Equal((2, 3, 1), MeasureExtents(0));
        Assert.Equal((1, 1, 1), MeasureExtents(10));
        Assert.Equal((2, 1, 1), MeasureExtents(20));
        Assert.Equal((2, 2, 2), MeasureExtents(30, y: .001f));
        Assert.Null(Physics.RayCast(new(new(31, 8, 1.99f), -Vector3.UnitY), maxDistance: 7.9f));

        static (double Top, double Side, double Front) MeasureExtents(float x, float y = 0) =>
            (MeasureExtent(Vector3.UnitY, x, y), MeasureExtent(Vector3.UnitX, x, y), MeasureExtent(Vector3.UnitZ, x, y));

        // Returns the distance between the position and the surface of the collider, measured with a ray cast against the given direction.
        static double MeasureExtent(Vector3 direction, float x, float y)
        {
            const float RayStart = 4.5f;
            var hit = Physics.RayCast(new(new Vector3(x, y, 0) + direction * RayStart, -direction));
            return Math.Round(RayStart - hit!.Value.Distance, 2);
        }
    }
}
