namespace Toybox.Engine.Tests;

public sealed class GlideTests
{
    readonly Transform ball = new VisibilityScene().AddBall(default).Transform;
    readonly Transform hand = new SceneObject().Transform;

    [Theory]
    [InlineData(true, 0, .5f)]
    [InlineData(false, 2, 2)]
    public void Visible_object_glides_from_its_previous_place(bool isVisible, float minX, float maxX)
    {
        hand.Position = new(2, 0, 0);
        if (isVisible) World.Step();
        ball.SetParent(hand, keepWorld: false);
        ball.GlideFrom(default, Quaternion.Identity);

        World.Step();
        Assert.InRange(ball.Position.X, minX, maxX);
        World.Simulate(.3f);
        Assert.Equal(2, ball.Position.X);
    }

    [Fact]
    public void Gliding_object_that_moves_on_does_not_jump()
    {
        World.Step();
        for (int x = 0; x < 5; x++)
        {
            ball.Position = new(x + 1, 0, 0);
            ball.GlideFrom(new(x, 0, 0), Quaternion.Identity);
        }

        World.Step();
        Assert.InRange(ball.Position.X, 0, .5f);
        World.Simulate(.3f);
        Assert.Equal(5, ball.Position.X);
    }

    [Fact]
    public void Gliding_object_that_other_code_moves_does_not_jump()
    {
        World.Step();
        ball.Position = new(2, 0, 0);
        ball.GlideFrom(default, Quaternion.Identity);
        ball.Position = default;
        World.Step();
        Assert.Equal(0, ball.Position.X);

        ball.Position = new(2, 0, 0);
        World.Step();
        Assert.InRange(ball.Position.X, 0, .5f);
    }

    [Fact]
    public void Gliding_object_keeps_its_direction_of_rotation()
    {
        World.Step();
        ball.Rotation = Angle.Euler(0, 179, 0);
        ball.GlideFrom(default, Quaternion.Identity);
        World.Simulate(.1f);
        var displayed = ball.Rotation;

        ball.Rotation = Angle.Euler(0, 181, 0);
        World.Step();
        Assert.InRange(Angle.Between(displayed, ball.Rotation), 0, 30);
    }

    [Fact]
    public void Object_that_glides_into_a_gliding_hand_does_not_jump()
    {
        World.Step();
        ball.SetParent(hand, keepWorld: false);
        hand.Position = new(2, 0, 0);
        ball.GlideFrom(default, Quaternion.Identity);
        hand.GlideFrom(default, Quaternion.Identity);

        World.Step();
        Assert.InRange(ball.Position.X, 0, .5f);
    }

    [Fact]
    public void Finger_grabs_a_gliding_object_where_it_is_displayed()
    {
        ball.Object.Add<SphereCollider>();
        ball.Object.Add<PointerEventRecorder>();
        World.Step();
        ball.Position = new(2, 0, 0);
        ball.GlideFrom(default, Quaternion.Identity);

        Pointers.Press(0, Screen.Size / 2);
        World.Step();

        var pointer = Assert.Single(Pointers.Fingers);
        Assert.Equal(ball.Object, pointer.Dragged);
        Assert.Equal(0, pointer.GrabOffset.Length(), tolerance: 1);
    }
}
