using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class ThrownBallTests : PropFixture
{
    const double StartTime = 10;

    (BaseProp Ball, PhysicsBody Body) AddBall()
    {
        var ball = TestFigures.CreateProp<Mobbi.Props.Physics>("Ball", x: -2,
            configure: ball => ball.Add<PhysicsBody>(body => body.IsDynamic = false));
        return (ball, ball.Get<PhysicsBody>()!);
    }

    [Fact]
    public void Thrown_ball_keeps_the_speed_of_the_finger()
    {
        var (ball, body) = AddBall();

        var finger = play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(0, 1), seconds: .5f);
        Assert.False(body.IsDynamic);
        Assert.False(ball.returnToOrigin);

        finger.Lift();
        Assert.True(body.IsDynamic);
        Assert.True(Vector3.Distance(new(4, 2, 0), body.Velocity) < 1);

        play.Wait(.2f);
        Assert.True(ball.Transform.Position.X > .5f);

        ball.Get<Mobbi.Props.Physics>()!.ResetPhysics();
        Assert.Equal(default, body.Velocity);
    }

    [Fact]
    public void Speed_of_a_thrown_ball_is_limited()
    {
        var (_, body) = AddBall();

        play.Touch("Ball").MoveTo(FlatTestScene.PixelAt(5, 3), seconds: .1f).Lift();

        Assert.InRange(body.Velocity.Length(), 9, 10.1f);
    }

    [Fact]
    public void Attached_ball_does_not_fall()
    {
        var (ball, body) = AddBall();
        body.IsDynamic = true;

        ball.AttachToPoint(AddAttachPoint("shelf", 0));
        play.Wait(.5f);

        Assert.False(body.IsDynamic);
        Assert.Equal(default, ball.Transform.Position);
    }

    [Fact]
    public void Toss_velocity_is_updated_only_after_a_minimum_interval()
    {
        var toss = StartToss();
        Assert.Equal(default, toss.Velocity);
        Assert.False(toss.IsThrown);

        toss.Stamp(new(2, 2, 0), StartTime + .04, isInitalPosition: false);
        Assert.Equal(default, toss.Velocity);

        toss.Stamp(new(1, 1.2f, 0), StartTime + .06, isInitalPosition: false);
        Assert.Equal(4, toss.Velocity.Y, .001f);
        Assert.True(toss.IsThrown);
        Assert.False(toss.IsTossed);
    }

    [Fact]
    public void Toss_velocity_is_limited()
    {
        var toss = StartToss();
        toss.Stamp(new(1, 1.2f, 0), StartTime + .06, isInitalPosition: false);
        Assert.True(toss.IsThrown);

        toss.Stamp(new(1, -9, 5), StartTime + .2, isInitalPosition: false);

        Assert.Equal(10, toss.Velocity.Length(), .001f);
        Assert.False(toss.IsThrown);
    }

    static Mobbi.ZeltPhysics.Toss StartToss()
    {
        var toss = new Mobbi.ZeltPhysics.Toss();
        toss.Stamp(new(1, 1, 0), StartTime, isInitalPosition: true);
        return toss;
    }
}
