namespace Toybox.Engine.Tests;

/// <summary>Tests that ray casts use the current positions of colliders instead of their positions in the last physics step.</summary>
public sealed class RayCastUpdateTests
{
    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Ray_cast_considers_changes_before_the_next_physics_step()
    {
        var forwardRay = new Ray(Vector3.Zero, Vector3.UnitZ);
        Collider near = scene.AddCollider<BoxCollider>(new(0, 0, 5));
        Collider far = scene.AddCollider<SphereCollider>(new(0, 0, 9));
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

    /// <summary>Compares each ray cast with a search through all colliders.</summary>
    [Fact]
    public void Ray_cast_finds_the_nearest_of_many_moving_colliders()
    {
        var random = new Random(5);
        Vector3 RandomPosition() => new(random.NextSingle() * 20, random.NextSingle() * 20, random.NextSingle() * 20);
        var spheres = Enumerable.Range(0, 300).Select(_ => scene.AddCollider<SphereCollider>(RandomPosition())).ToList();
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
            return RayIntersection.HitSphere(.5f, origin, ray.Direction)?.Distance ?? float.PositiveInfinity;
        }
    }
}
