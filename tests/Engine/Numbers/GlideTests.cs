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
}
