namespace Toybox.Engine.Tests;

public sealed class BodyVelocityTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Setting_the_position_of_a_dynamic_body_resets_its_velocity()
    {
        const float Gravity = 20;
        const float FallSeconds = .5f;
        var body = scene.AddBlock(new(0, 30, 0));
        World.Simulate(1);
        Assert.True(body.Velocity.Y < -8);

        for (int i = 0; i < 30; i++)
        {
            var position = new Vector3(i * .1f, 10, 0);
            body.Transform.Position = position;
            World.Step();
            Assert.Equal(position, body.Transform.Position);
        }
        Assert.Equal(0, body.Velocity.Y, .45f);

        World.Simulate(FallSeconds);
        Assert.Equal(10 - .5f * Gravity * FallSeconds * FallSeconds, body.Transform.Position.Y, .3f);
    }

    [Fact]
    public void Velocity_can_be_set_after_the_position()
    {
        var body = scene.AddBlock(new(0, 30, 0));
        World.Simulate(1);

        body.Transform.Position = new(0, 5, 0);
        body.Velocity = new(3, 6, 0);
        World.Simulate(.1f);

        Assert.Equal(.3f, body.Transform.Position.X, .07f);
        Assert.True(body.Transform.Position.Y > 5.3f);
    }

    [Fact]
    public void Flying_body_moves_at_constant_speed_in_every_frame()
    {
        var body = scene.AddWeightlessBlock(new(0, 20, 0));
        body.Velocity = new(6, 0, 0);
        World.Simulate(.2f);

        for (int i = 0; i < 60; i++)
        {
            float previousX = body.Transform.Position.X;
            World.Step();
            Assert.Equal(.1f, body.Transform.Position.X - previousX, .001f);
        }
    }
}
