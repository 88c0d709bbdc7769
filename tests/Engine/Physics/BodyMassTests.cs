namespace Toybox.Engine.Tests;

public sealed class BodyMassTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Sign_with_a_heavy_foot_stands()
    {
        var sign = AddSignWithFoot();

        World.Simulate(2);

        Assert.Equal(0, sign.Transform.Position.Y, .02f);
        Assert.True(sign.Transform.Up.Y > .999f);
    }

    [Fact]
    public void Sign_falls_over_without_its_foot()
    {
        var sign = AddSignWithFoot();
        World.Simulate(2);

        sign.Object.Find("Foot")!.IsActive = false;
        World.Simulate(.1f);
        sign.AddImpulse(new(.5f, 0, 0), sign.Transform.Position + new Vector3(0, 3, 0));
        World.Simulate(3);

        Assert.True(sign.Transform.Up.Y < .3f, $"{sign.Transform.Up}");
    }

    [Fact]
    public void Impulse_on_a_new_body_considers_its_mass_and_colliders()
    {
        var existing = AddHeavyBlock(0);
        World.Simulate(.1f);
        var added = AddHeavyBlock(5);

        AddImpulse(existing);
        AddImpulse(added);
        Assert.Equal(2, added.Velocity.Z, .001f);
        Assert.Equal(existing.AngularVelocity.X, added.AngularVelocity.X, .1f);

        World.Simulate(.1f);
        Assert.Equal(existing.Transform.Position.Z, added.Transform.Position.Z, .001f);

        PhysicsBody AddHeavyBlock(float x) => scene.AddBlock(new(x, 5, 0), static body =>
        {
            body.Mass = 3;
            body.UsesGravity = false;
        });

        static void AddImpulse(PhysicsBody body) => body.AddImpulse(new(0, 0, 6), body.Transform.Position + new Vector3(0, .1f, 0));
    }

    // Adds a pole on a wide foot, which lowers the centre of mass.
    static PhysicsBody AddSignWithFoot()
    {
        var sign = new SceneObject(name: "Sign", isActive: false);
        sign.Transform.Position = new(0, .05f, 0);
        sign.Transform.LocalScale = new(2);
        sign.AddChild("Foot", new(0, .25f, 0)).Add<BoxCollider>().Size = new(1, .5f, 1);
        sign.AddChild("Pole", new(0, 1, 0)).Add<BoxCollider>().Size = new(.1f, 1, .1f);
        var body = sign.Add<PhysicsBody>();
        sign.IsActive = true;
        return body;
    }
}
