namespace Toybox.Engine.Tests;

public sealed class RayCastTests
{
    static readonly Ray forwardRay = new(Vector3.Zero, Vector3.UnitZ);

    public RayCastTests() => World.Start();

    static T AddCollider<T>(Vector3 position, string name = "Collider") where T : Collider, new()
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        return sceneObject.Add<T>();
    }

    [Fact]
    public void Ray_cast_returns_the_nearest_collider()
    {
        Collider near = AddCollider<BoxCollider>(new(0, 0, 5));
        AddCollider<SphereCollider>(new(0, 0, 9));

        var hit = Physics.RayCast(forwardRay)!.Value;

        Assert.Equal(near, hit.Collider);
        Assert.Equal(4.5f, hit.Distance);
        Assert.Equal(-Vector3.UnitZ, hit.Normal);
        Assert.Equal(new Vector3(0, 0, 4.5f), hit.Point);
    }

    [Fact]
    public void Ray_cast_considers_changes_before_the_next_physics_step()
    {
        Collider near = AddCollider<BoxCollider>(new(0, 0, 5));
        Collider far = AddCollider<SphereCollider>(new(0, 0, 9));
        var cart = new SceneObject(name: "Cart").Transform;
        near.Transform.Parent = cart;

        cart.Position = new(2, 0, 0);
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);
        Assert.Null(Physics.RayCast(forwardRay, maxDistance: 8.4f));

        cart.Position = default;
        near.IsEnabled = false;
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);

        near.IsEnabled = true;
        Assert.Equal(near, Physics.RayCast(forwardRay)?.Collider);

        near.Object.DestroyNow();
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);
    }

    [Fact]
    public void Ray_cast_can_filter_layers_and_triggers_and_return_all_hits()
    {
        const int WallLayer = 20;
        const uint WallMask = 1u << WallLayer;
        var trigger = AddCollider<BoxCollider>(new(0, 0, 3));
        trigger.IsTrigger = true;
        var wall = AddCollider<BoxCollider>(new(0, 0, 6));
        wall.Object.Layer = WallLayer;
        var behind = AddCollider<BoxCollider>(new(0, 0, 9));

        Assert.Equal(trigger, Physics.RayCast(forwardRay)?.Collider);
        Assert.Equal(wall, Physics.RayCast(forwardRay, includeTriggers: false)?.Collider);
        Assert.Equal(behind, Physics.RayCast(forwardRay, layers: ~WallMask, includeTriggers: false)?.Collider);
        Assert.Equal(wall, Physics.LineCast(default, new(0, 0, 20), WallMask)?.Collider);
        Assert.Null(Physics.LineCast(default, new(0, 0, 5), WallMask));

        var hits = new List<RayHit>();
        Physics.RayCastAll(forwardRay, hits);
        Assert.Equal([trigger, wall, behind], hits.Select(static hit => hit.Collider));
    }

    /// <summary>
    /// Measures colliders of all shapes with rays from above, from the side and from the front. The colliders are scaled by 2 and rotated
    /// by 90 degrees.
    /// </summary>
    [Fact]
    public void Ray_cast_considers_scale_and_rotation_of_all_shapes()
    {
        var box = AddCollider<BoxCollider>(default);
        box.Size = new(1, 2, 3);
        var sphere = AddCollider<SphereCollider>(new(10, 0, 0));
        var capsule = AddCollider<CapsuleCollider>(new(20, 0, 0));
        var hull = AddCollider<ConvexHullCollider>(new(30, 0, 0));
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

    [Fact]
    public void Ray_that_starts_inside_a_collider_does_not_hit_it()
    {
        AddCollider<CapsuleCollider>(default).Transform.LocalScale = new(2);

        Assert.Null(Physics.RayCast(new(new(0, .9f, 0), Vector3.UnitY)));
    }

    [Fact]
    public void Overlap_finds_colliders_in_spheres_and_boxes()
    {
        Collider sphere = AddCollider<SphereCollider>(new(0, 0, 0));
        Collider box = AddCollider<BoxCollider>(new(3, 0, 0));
        var found = new List<Collider>();

        Physics.FindOverlaps(new(1.4f, 0, 0), radius: .8f, found);
        Assert.Equal([], found);

        Physics.FindOverlaps(new(1.4f, 0, 0), radius: 1, found);
        Assert.Equal([sphere], found);

        Physics.FindOverlaps(new(1.5f, 0, 0), new(2.2f, .1f, .1f), Quaternion.Identity, found);
        Assert.Equal([sphere, box], found.OrderBy(static collider => collider.Transform.Position.X));

        Physics.FindOverlaps(new(1.5f, 0, 0), new(2.2f, .1f, .1f), Angle.Euler(0, 90, 0), found);
        Assert.Equal([], found);
    }

    /// <summary>Compares each ray cast with a search through all colliders.</summary>
    [Fact]
    public void Ray_cast_finds_the_nearest_of_many_moving_colliders()
    {
        var random = new Random(5);
        Vector3 RandomPosition() => new(random.NextSingle() * 20, random.NextSingle() * 20, random.NextSingle() * 20);
        var spheres = Enumerable.Range(0, 300).Select(_ => AddCollider<SphereCollider>(RandomPosition())).ToList();
        for (int round = 0; round < 200; round++)
        {
            for (int i = 0; i < 15; i++) spheres[random.Next(spheres.Count)].Transform.Position = RandomPosition();
            spheres[random.Next(spheres.Count)].IsEnabled = round % 3 > 0;
            var ray = new Ray(RandomPosition(), Vector3.Normalize(RandomPosition() - new Vector3(10)));
            float expected = spheres.Where(static sphere => sphere.IsEnabled).Select(sphere => Distance(sphere, ray)).Min();
            Assert.Equal(expected, Physics.RayCast(ray)?.Distance ?? float.PositiveInfinity, 1e-3f);
        }

        static float Distance(SphereCollider sphere, Ray ray)
        {
            var origin = ray.Origin - sphere.Transform.Position;
            bool isHit = RayIntersection.TryHitSphere(.5f, origin, ray.Direction, out float distance, out _);
            return isHit ? distance : float.PositiveInfinity;
        }
    }
}
