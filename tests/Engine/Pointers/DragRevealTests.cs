namespace Toybox.Engine.Tests;

public sealed class DragRevealTests
{
    static readonly Vector3 behindWall = new(3, 0, 0);

    readonly TouchScene scene = new();

    sealed class Ball : PointerEventRecorder, IFollowsPointer
    {
        public bool IsAttached { get; set; }
    }

    [Fact]
    public void Dragged_object_is_drawn_in_front_of_a_wall_that_hides_it_unless_it_is_attached()
    {
        var camera = Camera.Main!;
        camera.OrthographicSize = null;
        var wall = AddBox("wall", behindWall with { Z = -1 }, size: 3);
        var ball = AddBox("ball", Vector3.Zero, size: .5f);
        var follower = ball.Object.Add<Ball>();
        follower.onDragged = _ => ball.Transform.Position = behindWall;
        var pixel = camera.ToScreen(behindWall).AsVector2();

        Finger.Press(0);
        Finger.Move(3);
        World.Simulate(.5f);
        Assert.True(ball.Bounds.Max.Z < wall.Bounds.Min.Z);
        Assert.Equal(0, Vector2.Distance(pixel, camera.ToScreen(ball.Transform.Position).AsVector2()), .1f);

        follower.IsAttached = true;
        World.Simulate(.5f);
        Assert.Equal(behindWall, ball.Transform.Position);

        follower.IsAttached = false;
        World.Simulate(.5f);
        Assert.NotEqual(behindWall, ball.Transform.Position);
        Finger.Release();
        World.Simulate(.5f);
        Assert.Equal((behindWall, Vector3.One), (ball.Transform.Position, ball.Transform.LocalScale));
    }

    ModelRenderer AddBox(string name, Vector3 position, float size)
    {
        var box = scene.AddBox(name);
        box.Transform.Position = position;
        box.Get<BoxCollider>()!.Size = new(size);
        var renderer = box.Add<ModelRenderer>();
        renderer.Model = Model.Create(mesh => mesh.AddBox(new(size), edgeRadius: .02f));
        return renderer;
    }
}
