namespace Toybox.Engine.Tests;

public sealed class OverlapTests
{
    static readonly Vector3 betweenColliders = new(1.5f, 0, 0);

    readonly List<Collider> found = [];
    readonly Collider sphere;
    readonly Collider box;

    public OverlapTests()
    {
        var scene = new PhysicsScene(hasFloor: false);
        sphere = scene.AddCollider<SphereCollider>(default);
        box = scene.AddCollider<BoxCollider>(new(3, 0, 0));
    }

    [Fact]
    public void Overlap_with_a_sphere_finds_colliders_within_its_radius()
    {
        Physics.FindOverlaps(betweenColliders, radius: .8f, found);
        Assert.Empty(found);

        Physics.FindOverlaps(new(1.4f, 0, 0), radius: 1, found);
        Assert.Equal([sphere], found);

        Physics.FindOverlaps(betweenColliders, radius: 1.1f, found);
        Assert.Equal([sphere, box], found.OrderBy(static collider => collider.Transform.Position.X));
    }

    [Fact]
    public void Overlap_with_a_box_considers_its_rotation()
    {
        Vector3 size = new(2.2f, .1f, .1f);

        Physics.FindOverlaps(betweenColliders, size, Quaternion.Identity, found);
        Assert.Equal([sphere, box], found.OrderBy(static collider => collider.Transform.Position.X));

        Physics.FindOverlaps(betweenColliders, size, Angle.Euler(0, 90, 0), found);
        Assert.Empty(found);
    }
}
