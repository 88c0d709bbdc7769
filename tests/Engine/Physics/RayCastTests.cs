namespace Toybox.Engine.Tests;

public sealed class RayCastTests
{
    const int WallLayer = 20;
    const uint WallMask = 1u << WallLayer;

    static readonly Ray forwardRay = new(Vector3.Zero, Vector3.UnitZ);

    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Ray_cast_returns_the_nearest_collider()
    {
        Collider near = scene.AddCollider<BoxCollider>(new(0, 0, 5));
        scene.AddCollider<SphereCollider>(new(0, 0, 9));

        var hit = Physics.RayCast(forwardRay)!.Value;

        Assert.Equal(near, hit.Collider);
        Assert.Equal(4.5f, hit.Distance);
        Assert.Equal(-Vector3.UnitZ, hit.Normal);
        Assert.Equal(new Vector3(0, 0, 4.5f), hit.Point);
    }

    [Fact]
    public void Ray_that_starts_inside_a_collider_does_not_hit_it()
    {
        scene.AddCollider<CapsuleCollider>(default).Transform.LocalScale = new(2);

        Assert.Null(Physics.RayCast(new(new(0, .9f, 0), Vector3.UnitY)));
    }

    [Fact]
    public void Triggers_and_layers_can_be_ignored()
    {
        var (trigger, wall, behind) = AddTriggerAndWalls();

        Assert.Equal(trigger, Physics.RayCast(forwardRay)?.Collider);
        Assert.Equal(wall, Physics.RayCast(forwardRay, includeTriggers: false)?.Collider);
        Assert.Equal(behind, Physics.RayCast(forwardRay, layers: ~WallMask, includeTriggers: false)?.Collider);
    }

    [Fact]
    public void Line_cast_ends_at_its_second_point()
    {
        var wall = AddTriggerAndWalls().Wall;

        Assert.Equal(wall, Physics.LineCast(default, new(0, 0, 20), WallMask)?.Collider);
        Assert.Null(Physics.LineCast(default, new(0, 0, 5), WallMask));
    }

    [Fact]
    public void All_hits_are_returned_in_the_order_of_their_distance()
    {
        var (trigger, wall, behind) = AddTriggerAndWalls();
        var hits = new List<RayHit>();

        Physics.RayCastAll(forwardRay, hits);

        Assert.Equal([trigger, wall, behind], hits.Select(static hit => hit.Collider));
    }

    // Adds a trigger, a wall on a layer of its own, and another collider behind the wall.
    (Collider Trigger, Collider Wall, Collider Behind) AddTriggerAndWalls()
    {
        var trigger = scene.AddCollider<BoxCollider>(new(0, 0, 3));
        trigger.IsTrigger = true;
        var wall = scene.AddCollider<BoxCollider>(new(0, 0, 6));
        wall.Object.Layer = WallLayer;
        var behind = scene.AddCollider<BoxCollider>(new(0, 0, 9));
        return (trigger, wall, behind);
    }
}
