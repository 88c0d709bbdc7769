using Mobbi;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

public sealed class ReachabilityKeeperTests
{
    sealed class ReachableBall : Component
    {
        protected override void OnPhysicsStep() => this.Require<PhysicsBody>().KeepReachable(.5f);
    }

    sealed class Chest : AbstractTappable
    {
        protected override void HandleTap() { }
    }

    [Theory]
    [InlineData("off the screen", 10.5f, false)]
    [InlineData("behind the chest", 1.2f, false)]
    [InlineData("within reach", -3, true)]
    public void Ball_rolls_to_a_reachable_place(string place, float x, bool stays)
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 1, -20);
        new SceneObject(name: "Floor").Add<BoxCollider>(floor =>
        {
            floor.Centre = new(0, -1, 0);
            floor.Size = new(40, 2, 10);
        });
        var chest = new SceneObject(name: "Chest").Add<Chest>();
        chest.Add<BoxCollider>().Size = new(3, 4, 1);
        chest.Transform.Position = new(1, 0, -3);
        var ball = new SceneObject(name: "Ball").Add<ReachableBall>();
        ball.Add<SphereCollider>().Radius = .3f;
        ball.Add<PhysicsBody>();
        ball.Transform.Position = new(x, .3f, 0);

        World.Simulate(8);

        bool hasStayed = MathF.Abs(ball.Transform.Position.X - x) < .1f;
        Assert.True(stays == hasStayed, place);

        var position = Camera.Main!.ToScreen(ball.Transform.Position).AsVector2();
        Assert.Equal(ball.Object, Pointers.FindHits(position)[0].Object);
        Assert.InRange(position.X, 0, Screen.Width);
    }
}
