namespace Toybox.Engine.Tests;

/// <summary>Tests that ray casts use the current positions of colliders, not those of the last physics step.</summary>
public sealed class RayCastUpdateTests
{
    // Size of the cube in which the spheres are placed.
    const float AreaSize = 20;

    static readonly Vector3 areaCentre = new(AreaSize / 2);

    readonly PhysicsScene scene = new(hasFloor: false);
    readonly Random random = new(5);
    readonly List<SphereCollider> spheres = [];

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

    /// <summary>Compares the result of each ray cast with a brute-force search through all colliders.</summary>
    [Fact]
    public void Ray_cast_finds_the_nearest_of_many_moving_colliders()
    {
        for (int i = 0; i < 300; i++) spheres.Add(scene.AddCollider<SphereCollider>(GetRandomPosition()));
        for (int round = 0; round < 200; round++)
        {
            for (int i = 0; i < 15; i++) PickSphere().Transform.Position = GetRandomPosition();
            PickSphere().IsEnabled = round % 3 > 0;
            var ray = new Ray(GetRandomPosition(), Vector3.Normalize(GetRandomPosition() - areaCentre));

            Assert.Equal(FindNearestDistance(ray), Physics.RayCast(ray)?.Distance ?? float.PositiveInfinity, 1e-3f);
        }
    }

    SphereCollider PickSphere() => spheres[random.Next(spheres.Count)];

    Vector3 GetRandomPosition() =>
        new(random.NextSingle() * AreaSize, random.NextSingle() * AreaSize, random.NextSingle() * AreaSize);

    // Returns the distance at which the ray hits the first active sphere, or infinity.
    float FindNearestDistance(Ray ray) => spheres.Where(static sphere => sphere.IsEnabled).Min(sphere =>
    {
        var origin = ray.Origin - sphere.Transform.Position;
        return RayIntersection.HitSphere(.5f, origin, ray.Direction)?.Distance ?? float.PositiveInfinity;
    });
}
