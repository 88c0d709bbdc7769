namespace Toybox.Engine.Tests;

public sealed class DragPreviewTests
{
    const float Slip = .4f;

    readonly TouchScene scene = new();
    readonly SceneObject ball;

    public DragPreviewTests()
    {
        ball = scene.AddBox("ball");
        ball.Add<Ball>();
    }

    sealed class Ball : PointerEventRecorder, IFollowsPointer
    {
        Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) => position with { Y = MathF.Max(position.Y, 0) };
    }

    [Fact]
    public void Object_follows_a_slipping_tap_on_the_screen_and_springs_back()
    {
        Finger.Press(0);
        Finger.Move(Slip);
        Assert.Equal(Slip, ball.Transform.Position.X, 1e-3f);

        Finger.Release();
        Assert.Equal(["ball down", "ball up", "ball click"], scene.TakeEvents());
        World.Simulate(.2f);
        Assert.Equal(0, ball.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Object_that_follows_a_finger_does_not_sink_into_the_floor()
    {
        Finger.Press(0);
        Pointers.Move(1, TouchScene.PixelAt(Slip, -Slip));
        World.Step();

        Assert.Equal(Slip, ball.Transform.Position.X, 1e-3f);
        Assert.Equal(0, ball.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void Object_below_the_floor_follows_a_finger_upwards()
    {
        ball.Transform.Position = new(0, -Slip / 2, 0);
        Finger.Press(0);
        Pointers.Move(1, TouchScene.PixelAt(0, Slip));
        World.Step();

        Assert.Equal(Slip / 2, ball.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void Passenger_that_does_not_leave_its_seat_returns_to_it_smoothly()
    {
        var vehicle = new SceneObject(name: "vehicle").Transform;
        ball.Transform.Parent = vehicle;
        Finger.Press(0);
        foreach (float x in new[] { Slip, 1, 1 })
        {
            vehicle.Position += new Vector3(.1f, 0, 0);
            Finger.Move(x);
        }

        Assert.Equal(1.2f, ball.Transform.Position.X, .01f);
        World.Simulate(.2f);
        Assert.Equal(.3f, ball.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Drag_begins_after_a_fingertip_and_includes_the_whole_movement()
    {
        var movement = Vector2.Zero;
        ball.Get<Ball>()!.onDragged = pointer => movement += pointer.Delta;

        Finger.Touch(0, .2f, Slip, 1, 2);

        Assert.Equal(["ball down", "ball begin (drag)", "ball drag (drag)", "ball drag (drag)", "ball up (drag)", "ball end (drag)"],
            scene.TakeEvents());
        Assert.Equal(200, movement.X, .1f);
    }

    [Theory]
    [InlineData(.2f, "click")]
    [InlineData(.25f, "end (drag)")]
    public void Long_press_becomes_a_drag_if_the_finger_has_slipped_by_a_third_of_a_fingertip(float slip, string expected)
    {
        Finger.Press(0);
        Finger.Move(slip);
        World.Simulate(1);
        Finger.Release();

        Assert.Equal($"ball {expected}", scene.TakeEvents()[^1]);
    }
}
