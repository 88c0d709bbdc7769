namespace Toybox.Engine.Tests;

public sealed class OverlapTests
{
    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Overlap_finds_colliders_in_spheres_and_boxes()
    {
        Collider sphere = scene.AddCollider<SphereCollider>(new(0, 0, 0));
        Collider box = scene.AddCollider<BoxCollider>(new(3, 0, 0));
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
}
