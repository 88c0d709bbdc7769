using Mobbi;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

public sealed class ReachabilityKeeperTests
{
    sealed class Loose : Component
    {
        protected override void OnPhysicsStep() => this.Require<PhysicsBody>().KeepReachable(.5f);
    }

    sealed class Chest : AbstractTappable
    {
        protected override void HandleTap() { }
    }

    [Theory]
    // Off the screen, behind an object that cannot be moved, and freely accessible.
    [InlineData(10.5f, false)]
    [InlineData(1.2f, false)]
    [InlineData(-3, true)]
    public void Whatever_lies_where_no_finger_gets_at_it_rolls_out(float x, bool stays)
    {
        World.Start();
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0, 1, -20);
        new SceneObject("Floor").Add<BoxCollider>(floor => (floor.Centre, floor.Size) = (new(0, -1, 0), new(40, 2, 10)));
        var chest = new SceneObject("Chest").Add<Chest>();
        chest.Add<BoxCollider>().Size = new(3, 4, 1);
        chest.Transform.Position = new(1, 0, -3);
        var ball = new SceneObject("Ball").Add<Loose>();
        ball.Add<SphereCollider>().Radius = .3f;
        ball.Add<PhysicsBody>();
        ball.Transform.Position = new(x, .3f, 0);
        World.Simulate(8);
        Assert.Equal(stays, MathF.Abs(ball.Transform.Position.X - x) < .1f);
        var position = Camera.Main!.ToScreen(ball.Transform.Position).AsVector2();
        Assert.Equal(ball.Object, Pointers.FindHits(position)[0].Object);
        Assert.InRange(position.X, 0, Screen.Width);
    }
}
