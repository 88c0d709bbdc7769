namespace Toybox.Engine.Tests;

public sealed class ColliderMaterialTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Ball_bounces_as_high_as_its_restitution_allows()
    {
        var bouncyBall = scene.AddBody<SphereCollider>(new(0, 5, 0), static ball => ball.Bounciness = .9f);
        var dullBall = scene.AddBody<SphereCollider>(new(5, 5, 0));
        float maxBouncyHeight = 0;
        float maxDullHeight = 0;
        World.Simulate(1.1f);

        for (int i = 0; i < 60; i++)
        {
            World.Step();
            maxBouncyHeight = MathF.Max(maxBouncyHeight, bouncyBall.Transform.Position.Y);
            maxDullHeight = MathF.Max(maxDullHeight, dullBall.Transform.Position.Y);
        }

        Assert.True(maxBouncyHeight > 3, $"{maxBouncyHeight}");
        Assert.True(maxDullHeight < .7f, $"{maxDullHeight}");
    }

    [Fact]
    public void Friction_stops_a_sliding_block()
    {
        scene.Floor!.Friction = 0;
        var ice = scene.AddBody<BoxCollider>(new(0, .5f, 5), static box => box.Friction = 0);
        var rubber = scene.AddBody<BoxCollider>(new(0, .5f, 9), static box => box.Friction = 1);

        ice.Velocity = new(5, 0, 0);
        rubber.Velocity = new(5, 0, 0);
        World.Simulate(1.5f);

        Assert.True(ice.Transform.Position.X > 6);
        Assert.True(rubber.Transform.Position.X < 4);
    }
}
