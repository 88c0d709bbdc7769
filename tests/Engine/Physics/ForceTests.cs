namespace Toybox.Engine.Tests;

public sealed class ForceTests
{
    readonly PhysicsBody body;

    public ForceTests()
    {
        body = new PhysicsScene().AddWeightlessBlock(new(0, 20, 0));
        body.Mass = 2;
    }

    [Fact]
    public void Constant_force_wakes_a_body()
    {
        World.Simulate(3);
        Assert.True(body.IsAsleep);

        body.Force = new(10, 0, 0);
        World.Simulate(1);
        body.Force = default;
        World.Simulate(.5f);

        Assert.Equal(5, body.Velocity.X, .15f);
    }

    [Fact]
    public void Added_force_lasts_one_physics_step()
    {
        body.AddForce(new(0, 100, 0));
        World.Simulate(.5f);

        Assert.Equal(1, body.Velocity.Y, .01f);
    }

    [Fact]
    public void Torque_accelerates_a_body_up_to_its_maximum_angular_velocity()
    {
        body.MaxAngularVelocity = 400;

        body.Torque = new(0, 0, 1);
        World.Simulate(1);
        Assert.Equal(172, body.AngularVelocity.Z, 8f);

        World.Simulate(4);
        Assert.Equal(400, body.AngularVelocity.Z, 5f);
    }
}
