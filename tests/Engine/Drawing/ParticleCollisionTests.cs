namespace Toybox.Engine.Tests;

public sealed class ParticleCollisionTests
{
    public ParticleCollisionTests() => World.Start();

    [Fact]
    public void Collision_is_reported_and_destroys_the_particle()
    {
        var wall = AddWall();
        var system = CreateJet();
        SceneObject? hitObject = null;
        system.Hit += (sceneObject, _) => hitObject = sceneObject;

        system.Emit(1);
        World.Simulate(1);

        Assert.Same(wall, hitObject);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Listener_of_a_collision_can_remove_all_particles()
    {
        AddWall();
        var system = CreateJet();
        system.Hit += (_, _) => system.Clear();
        // The second particle reaches the wall first.
        system.Emit(new Particle { Lifetime = 5, Velocity = Vector3.UnitZ });
        system.Emit(new Particle { Lifetime = 5, Velocity = 5 * Vector3.UnitZ });

        World.Simulate(1);

        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Particles_can_be_set_directly()
    {
        var position = new Vector3(1, 2, 3);
        var system = TestParticles.Create(system => system.Rate = 0);

        system.SetParticles([new() { Position = position, Size = 1, Lifetime = 5, Colour = RgbaColour.White }, new() { Lifetime = 1 }]);

        Assert.Equal(2, system.Count);
        Assert.Equal(position, system.Particles[0].Position);
        Assert.Equal(0, system.Bounds.DistanceTo(position));
    }

    static SceneObject AddWall()
    {
        var wall = new SceneObject(name: "Wall");
        wall.Transform.Position = new(0, 0, 3);
        wall.Add<BoxCollider>(box => box.Size = new(4, 4, 1));
        return wall;
    }

    static ParticleSystem CreateJet() => TestParticles.Create(system =>
    {
        system.Rate = 0;
        system.Shape = EmissionShape.Point;
        system.Speed = 5;
        system.CollisionLayers = uint.MaxValue;
    });
}
