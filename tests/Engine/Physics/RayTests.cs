namespace Toybox.Engine.Tests;

public class RayTests
{
    public RayTests() => World.Start();

    [Fact]
    public void A_ray_meets_the_nearest_collider_where_it_is_now()
    {
        var near = new SceneObject("Near").With<BoxCollider>();
        var far = new SceneObject("Far").With<BallCollider>();
        (near.Transform.Position, far.Transform.Position) = (new(0, 0, 5), new(0, 0, 9));
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);

        var hit = Physics.RayCast(ray)!.Value;
        Assert.Equal((near, 4.5f, -Vector3.UnitZ), (hit.Collider, hit.Distance, hit.Normal));

        near.Transform.Position += Vector3.UnitX * 2;
        Assert.Equal(far, Physics.RayCast(ray)?.Collider);
        Assert.Null(Physics.RayCast(ray, length: 8.4f));
    }
}
