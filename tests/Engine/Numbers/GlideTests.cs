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
