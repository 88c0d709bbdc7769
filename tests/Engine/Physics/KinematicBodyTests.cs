namespace Toybox.Engine.Tests;

/// <summary>Tests for kinematic bodies that game code moves and releases, such as a toy that is dragged and dropped.</summary>
public sealed class KinematicBodyTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Kinematic_body_carries_a_dynamic_one()
    {
        var lift = scene.AddBlock(new(0, .5f, 0), body => body.IsDynamic = false);
        lift.Transform.LocalScale = new(3, 1, 3);
        var rider = scene.AddBlock(new(0, 1.5f, 0));

        World.Simulate(.5f);
        for (int i = 0; i < 120; i++)
        {
            lift.Transform.Position += new Vector3(0, .02f, 0);
            World.Step();
        }

        Assert.Equal(lift.Transform.Position.Y + 1, rider.Transform.Position.Y, .08f);
    }

    [Fact]
    public void Velocity_of_a_kinematic_body_applies_when_it_becomes_dynamic()
    {
        var body = scene.AddBlock(new(0, 20, 0), body => body.IsDynamic = false);
        World.Simulate(.2f);
        body.Velocity = new(4, 0, 0);
        World.Simulate(.2f);
        Assert.Equal(0, body.Transform.Position.X);

        body.IsDynamic = true;
        World.Simulate(1);
        Assert.Equal(4, body.Transform.Position.X, .4f);

        body.IsDynamic = false;
        Assert.Equal(default, body.Velocity);
    }
}
