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

    const float ReachableX = -3;
    const float OffScreenX = 10.5f;
    const float BehindChestX = 1.2f;

    public ReachabilityKeeperTests()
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
    }

    static Transform AddBall(float x)
    {
        const float Radius = .3f;
        var ball = new SceneObject(name: "Ball").Add<ReachableBall>();
        ball.Add<SphereCollider>().Radius = Radius;
        ball.Add<PhysicsBody>();
        ball.Transform.Position = new(x, Radius, 0);
        return ball.Transform;
    }

    static void AssertIsReachable(Transform ball)
    {
        var position = Camera.Main!.ToScreen(ball.Position).AsVector2();
        Assert.Equal(ball.Object, Pointers.FindHits(position)[0].Object);
        Assert.InRange(position.X, 0, Screen.Width);
    }

    [Theory]
    [InlineData(OffScreenX)]
    [InlineData(BehindChestX)]
    public void Unreachable_ball_rolls_to_a_reachable_place(float x)
    {
        var ball = AddBall(x);
        World.Simulate(8);
        Assert.True(MathF.Abs(ball.Position.X - x) >= .1f);
        AssertIsReachable(ball);
    }

    [Fact]
    public void Reachable_ball_stays_in_its_place()
    {
        var ball = AddBall(ReachableX);
        World.Simulate(8);
        Assert.True(MathF.Abs(ball.Position.X - ReachableX) < .1f);
        AssertIsReachable(ball);
    }
}
