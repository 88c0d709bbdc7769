namespace Toybox.Engine.Tests;

public sealed class BodyMassTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Child_colliders_determine_the_centre_of_mass()
    {
        // The sign stands because its foot is heavy, which lowers the centre of mass.
        var sign = new SceneObject(name: "Sign", isActive: false);
        sign.Transform.Position = new(0, .05f, 0);
        sign.Transform.LocalScale = new(2);
        sign.AddChild("Foot", new(0, .25f, 0)).Add<BoxCollider>().Size = new(1, .5f, 1);
        sign.AddChild("Pole", new(0, 1, 0)).Add<BoxCollider>().Size = new(.1f, 1, .1f);
        var body = sign.Add<PhysicsBody>();
        sign.IsActive = true;
        World.Simulate(2);
        Assert.Equal(0, body.Transform.Position.Y, .02f);
        Assert.True(body.Transform.Up.Y > .999f);

        // Without the foot, the sign falls over.
        sign.Find("Foot")!.IsActive = false;
        World.Simulate(.1f);
        body.AddImpulse(new(.5f, 0, 0), body.Transform.Position + new Vector3(0, 3, 0));
        World.Simulate(3);
        Assert.True(body.Transform.Up.Y < .3f, $"{body.Transform.Up}");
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
}
