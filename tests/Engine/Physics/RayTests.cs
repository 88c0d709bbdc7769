namespace Toybox.Engine.Tests;

public class RayTests
{
    static readonly Ray forwardRay = new(Vector3.Zero, Vector3.UnitZ);

    public RayTests() => World.Start();

    static T AddCollider<T>(Vector3 position, string name = "Thing") where T : Collider, new()
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        return sceneObject.Add<T>();
    }

    [Fact]
    public void A_ray_meets_the_nearest_collider_where_it_is_now()
    {
        Collider near = AddCollider<BoxCollider>(new(0, 0, 5));
        Collider far = AddCollider<SphereCollider>(new(0, 0, 9));
        var hit = Physics.RayCast(forwardRay)!.Value;
        Assert.Equal(near, hit.Collider);
        Assert.Equal(4.5f, hit.Distance);
        Assert.Equal(-Vector3.UnitZ, hit.Normal);
        Assert.Equal(new Vector3(0, 0, 4.5f), hit.Point);

        // Its parent carries it away within the frame.
        near.Transform.Parent = new SceneObject("Cart").Transform;
        near.Transform.Parent.Position += Vector3.UnitX * 2;
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);
        Assert.Null(Physics.RayCast(forwardRay, length: 8.4f));
        near.Transform.Parent.Position -= Vector3.UnitX * 2;
        near.IsEnabled = false;
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);
        near.IsEnabled = true;
        Assert.Equal(near, Physics.RayCast(forwardRay)?.Collider);
        near.Object.DestroyNow();
        Assert.Equal(far, Physics.RayCast(forwardRay)?.Collider);
    }

    [Fact]
    public void Rays_choose_by_layer_and_may_pass_triggers_and_count_all()
    {
        var trigger = AddCollider<BoxCollider>(new(0, 0, 3));
        trigger.IsTrigger = true;
        var wall = AddCollider<BoxCollider>(new(0, 0, 6));
        wall.Object.Layer = 20;
        var behind = AddCollider<BoxCollider>(new(0, 0, 9));
        Assert.Equal(trigger, Physics.RayCast(forwardRay)?.Collider);
        Assert.Equal(wall, Physics.RayCast(forwardRay, triggers: false)?.Collider);
        Assert.Equal(behind, Physics.RayCast(forwardRay, layers: ~(1u << 20), triggers: false)?.Collider);
        Assert.Equal(wall, Physics.LineCast(default, new(0, 0, 20), 1u << 20)?.Collider);
        Assert.Null(Physics.LineCast(default, new(0, 0, 5), 1u << 20));
        var hits = new List<RayHit>();
        Physics.RayCastAll(forwardRay, hits);
        Assert.Equal([trigger, wall, behind], hits.Select(hit => hit.Collider));
    }

    /// <summary>Shapes of every kind, twice as large and turned, hit from the side and from above.</summary>
    [Fact]
    public void Every_shape_is_met_at_its_scaled_and_turned_skin()
    {
        var box = AddCollider<BoxCollider>(default);
        box.Size = new(1, 2, 3);
        var ball = AddCollider<SphereCollider>(new(10, 0, 0));
        var rod = AddCollider<CapsuleCollider>(new(20, 0, 0));
        var hull = AddCollider<ConvexHullCollider>(new(30, 0, 0));
        // A roof.
        hull.Hull = ConvexHull.FromPoints([new(-1, 0, -1), new(1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(0, 1, -1), new(0, 1, 1)]);
        foreach (var collider in new Collider[] { box, ball, rod, hull })
        {
            collider.Transform.LocalScale = new(2);
            collider.Transform.EulerAngles = new(0, 90, 0);
        }
        Assert.Equal((2, 3, 1), Sizes(0));
        Assert.Equal((1, 1, 1), Sizes(10));
        Assert.Equal((2, 1, 1), Sizes(20));
        Assert.Equal((2, 2, 2), Sizes(30, .001f));
        Assert.Null(Physics.RayCast(new(new(31, 8, 1.99f), -Vector3.UnitY), 7.9f));
        // From inside, nothing.
        Assert.Null(Physics.RayCast(new(new(20, .9f, 0), Vector3.UnitY)));

        (double Top, double Side, double Front) Sizes(float x, float low = 0)
        {
            float Reach(Vector3 direction) =>
                Physics.RayCast(new(new Vector3(x, low, 0) + direction * 4.5f, -direction)) is { } hit ? 4.5f - hit.Distance : float.NaN;
            return (Math.Round(Reach(Vector3.UnitY), 2), Math.Round(Reach(Vector3.UnitX), 2), Math.Round(Reach(Vector3.UnitZ), 2));
        }
    }

    [Fact]
    public void Balls_and_boxes_find_what_reaches_into_them()
    {
        Collider one = AddCollider<SphereCollider>(new(0, 0, 0));
        Collider two = AddCollider<BoxCollider>(new(3, 0, 0));
        var found = new List<Collider>();
        Physics.FindOverlaps(new(1.4f, 0, 0), .8f, found);
        Assert.Equal([], found);
        Physics.FindOverlaps(new(1.4f, 0, 0), 1, found);
        Assert.Equal([one], found);
        Physics.FindOverlaps(new(1.5f, 0, 0), new(2.2f, .1f, .1f), Quaternion.Identity, found);
        Assert.Equal([one, two], found.OrderBy(collider => collider.Transform.Position.X));
        Physics.FindOverlaps(new(1.5f, 0, 0), new(2.2f, .1f, .1f), Angle.Euler(0, 90, 0), found);
        Assert.Equal([], found);
    }

    /// <summary>Whatever comes, goes and moves, the answer is the one that looking at each collider gives.</summary>
    [Fact]
    public void A_crowd_that_moves_is_searched_without_a_miss()
    {
        var random = new Random(5);
        Vector3 Somewhere() => new(random.NextSingle() * 20, random.NextSingle() * 20, random.NextSingle() * 20);
        var crowd = Enumerable.Range(0, 300).Select(_ => AddCollider<SphereCollider>(Somewhere())).ToList();
        for (int round = 0; round < 200; round++)
        {
            for (int i = 0; i < 15; i++) crowd[random.Next(crowd.Count)].Transform.Position = Somewhere();
            crowd[random.Next(crowd.Count)].IsEnabled = round % 3 > 0;
            var ray = new Ray(Somewhere(), Vector3.Normalize(Somewhere() - new Vector3(10)));
            float expected = crowd.Where(ball => ball.IsEnabled).Select(ball => Distance(ball, ray)).Min();
            Assert.Equal(expected, Physics.RayCast(ray)?.Distance ?? float.PositiveInfinity, 1e-3f);
        }

        static float Distance(SphereCollider ball, Ray ray) =>
            RayIntersection.Sphere(.5f, ray.Origin - ball.Transform.Position, ray.Direction, out float distance, out _)
                ? distance : float.PositiveInfinity;
    }
}
