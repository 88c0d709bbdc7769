namespace Toybox.Engine.Tests;

public sealed class FrozenAxesTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Frozen_axes_do_not_change_in_a_collision()
    {
        const float UpperZ = .4f;
        var lower = scene.AddBlock(new(0, .6f, 0), static body => body.FrozenAxes = Axes.OutOfPlane);
        var upper = scene.AddBlock(new(.3f, 4, UpperZ), static body => body.FrozenAxes = Axes.OutOfPlane);

        upper.AngularVelocity = new(300, 300, 0);
        World.Simulate(2);

        AssertStaysInPlane(lower.Transform, 0);
        AssertStaysInPlane(upper.Transform, UpperZ);

        static void AssertStaysInPlane(Transform body, float z)
        {
            Assert.Equal(z, body.Position.Z, 1e-4f);
            Assert.Equal(0, body.Forward.X, 1e-3f);
            Assert.Equal(0, body.Forward.Y, 1e-3f);
        }
    }

    [Fact]
    public void Pushing_a_body_along_its_frozen_axis_does_not_throw_it_away()
    {
        var ball = new SceneObject(name: "Ball");
        ball.Transform.Position = new(0, .5f, 0);
        ball.Add<SphereCollider>();
        var body = ball.Add<PhysicsBody>(body => body.FrozenAxes = Axes.MoveZ);
        var hand = new SceneObject(name: "Hand").Transform;
        hand.Add<BoxCollider>();
        for (int i = 0; i < 200; i++)
        {
            hand.Position = ball.Transform.Position + GetHandOffset(i);
            World.Step();
            Assert.True(body.Velocity.Length() < 20, $"{i}: {body.Velocity}");
        }
    }

    [Fact]
    public void Rounding_errors_along_a_frozen_axis_do_not_stop_a_pushed_body()
    {
        const float RoundingError = 1e-23f;
        var toy = scene.AddBlock(new(0, .5f, 0), static body => body.FrozenAxes = Axes.OutOfPlane);
        var hand = scene.AddBlock(new(-3, .6f, 0), static body => body.IsDynamic = false).Transform;
        for (int i = 0; i < 60; i++)
        {
            hand.Position += new Vector3(.1f, .01f, RoundingError);
            World.Step();
            Assert.True(float.IsFinite(toy.Velocity.X), $"{i}: {toy.Velocity}");
        }
    }

    // Returns the position of the trembling hand relative to the ball. Every 40 frames, the hand moves into the ball from behind.
    static Vector3 GetHandOffset(int frame)
    {
        float trembleX = .002f * (frame % 7);
        float trembleY = .003f * (frame % 5);
        return new(trembleX, trembleY, .9f - frame % 40 * .02f);
    }
}
