namespace Toybox.Engine.Tests;

public sealed class PhysicsDeterminismTests
{
    [Fact]
    public void Simulation_is_deterministic()
    {
        Assert.Equal(Simulate(), Simulate());

        static List<Vector3> Simulate()
        {
            var scene = new PhysicsScene();
            var bodies = new List<PhysicsBody>();
            for (int i = 0; i < 60; i++) bodies.Add(scene.AddBlock(new(i % 4 * .9f, 2 + i / 4 * 1.1f, i % 3 * .3f)));
            World.Simulate(.8f);

            bodies[3].Object.Destroy();
            World.Simulate(.5f);

            bodies[9].IsDynamic = false;
            World.Simulate(.2f);

            bodies[9].Transform.Position += Vector3.UnitY * .3f;
            World.Simulate(.5f);

            bodies[9].IsDynamic = true;
            World.Simulate(1.3f);
            return [.. bodies.Select(static body => body.Transform.Position)];
        }
    }
}
