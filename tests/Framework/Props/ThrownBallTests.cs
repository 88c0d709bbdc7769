using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class ThrownBallTests : PropFixture
{
    readonly BaseProp ball;
    readonly PhysicsBody body;

    public ThrownBallTests()
    {
        ball = TestFigures.CreateProp<Mobbi.Props.Physics>("Ball", x: -2,
            configure: static ball => ball.Add<PhysicsBody>(static body => body.IsDynamic = false));
        body = ball.Require<PhysicsBody>();
    }

    [Fact]
    public void Thrown_ball_keeps_the_speed_of_the_finger()
    {
        var finger = play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(0, 1), seconds: .5f);
        Assert.False(body.IsDynamic);
        Assert.False(ball.returnToOrigin);

        finger.Lift();
        Assert.True(body.IsDynamic);
        Assert.True(Vector3.Distance(new(4, 2, 0), body.Velocity) < 1);

        play.Wait(.2f);
        Assert.True(ball.Transform.Position.X > .5f);
    }

    [Fact]
    public void Reset_ball_stands_still()
    {
        play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(0, 1), seconds: .5f).Lift().Wait(.2f);

        ball.Require<Mobbi.Props.Physics>().ResetPhysics();

        Assert.Equal(default, body.Velocity);
    }

    [Fact]
    public void Speed_of_a_thrown_ball_is_limited()
    {
        play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(5, 3), seconds: .1f).Lift();

        Assert.InRange(body.Velocity.Length(), 9, 10.1f);
    }

    [Fact]
    public void Attached_ball_does_not_fall()
    {
        body.IsDynamic = true;

        ball.AttachToPoint(AddAttachPoint("shelf", 0));
        play.Wait(.5f);

        Assert.False(body.IsDynamic);
        Assert.Equal(default, ball.Transform.Position);
    }
}
