namespace Toybox.Engine.Tests;

public sealed class ParticleTests
{
    public ParticleTests() => World.Start();

    static ParticleSystem CreateParticleSystem(Action<ParticleSystem> configure) => new SceneObject(name: "Spray").Add(configure);

    static ParticleSystem CreateBurst(int count) => CreateParticleSystem(system =>
    {
        system.Rate = 0;
        system.Loops = false;
        system.Duration = .5f;
        system.Lifetime = 1;
        system.Bursts.Add(new(0, count));
    });

    [Fact]
    public void Rate_and_lifetime_determine_the_number_of_particles()
    {
        var system = CreateParticleSystem(system =>
        {
            system.Rate = 20;
            system.Lifetime = 1;
        });
        World.Simulate(3);
        Assert.InRange(system.Count, 19, 21);

        system.Stop();
        Assert.True(system.IsPlaying);
        Assert.False(system.IsEmitting);

        World.Simulate(1.1f);
        Assert.Equal(0, system.Count);
        Assert.False(system.IsPlaying);

        system.Play();
        World.Simulate(.5f);
        system.Stop(clear: true);
        Assert.Equal(0, system.Count);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void Burst_repeats_only_if_the_system_loops()
    {
        var once = CreateBurst(7);
        var looping = CreateBurst(7);
        looping.Loops = true;

        World.Simulate(.3f);
        Assert.Equal(7, once.Count);
        Assert.Equal(7, looping.Count);

        World.Simulate(.4f);
        Assert.Equal(7, once.Count);
        Assert.Equal(14, looping.Count);

        World.Simulate(1);
        Assert.False(once.IsPlaying);
    }

    [Fact]
    public void Short_stream_emits_at_least_one_particle()
    {
        var system = CreateParticleSystem(system =>
        {
            system.Rate = 3;
            system.Loops = false;
            system.Duration = .1f;
        });
        World.Simulate(.2f);

        Assert.Equal(1, system.Count);
        Assert.False(system.IsEmitting);
    }

    [Fact]
    public void Same_seed_gives_the_same_particles()
    {
        List<Vector3> Simulate()
        {
            World.Start();
            var system = CreateParticleSystem(system =>
            {
                system.Speed = (1, 5);
                system.Wander = 1;
                system.Gravity = 4;
            });
            World.Simulate(1.5f);
            return [.. system.Particles.ToArray().Select(particle => particle.Position)];
        }
        Assert.Equal(Simulate(), Simulate());
    }

    [Fact]
    public void Prewarmed_system_starts_with_all_its_particles()
    {
        var system = CreateParticleSystem(system =>
        {
            system.Rate = 30;
            system.Lifetime = 1;
            system.Prewarms = true;
        });

        World.Step();

        Assert.InRange(system.Count, 28, 32);
    }

    [Fact]
    public void Moving_system_emits_particles_along_its_path()
    {
        var wake = CreateParticleSystem(system =>
        {
            system.Rate = 0;
            system.RateOverDistance = 5;
        });
        World.Step();

        wake.Transform.Position = new(4, 0, 0);
        World.Step();

        Assert.Equal(20, wake.Count);
        Assert.True(wake.Particles[0].Position.X < 1);
    }

    [Fact]
    public void Play_and_stop_include_child_systems_by_default()
    {
        var parent = CreateParticleSystem(static system => system.PlaysOnStart = false);
        var child = parent.Object.AddChild("Below").Add<ParticleSystem>(static system => system.PlaysOnStart = false);
        parent.Play(withChildren: false);
        Assert.False(child.IsPlaying);

        parent.Play();
        Assert.True(child.IsEmitting);

        parent.Stop();
        Assert.False(child.IsEmitting);
    }

    [Fact]
    public void System_can_destroy_its_object_at_the_end()
    {
        var puff = CreateBurst(3);
        puff.DestroysObject = true;

        World.Simulate(1.2f);

        Assert.False(puff.Object.IsAlive);
    }

    [Fact]
    public void Mesh_emits_in_proportion_to_the_area_of_its_triangles()
    {
        // The mesh consists of a large triangle and a triangle with a ninth of its area.
        var shape = new SceneObject(name: "Shape").Add<MeshRenderer>();
        shape.Mesh.Vertices.AddRange([new(0, 0, 0), new(0, 3, 0), new(3, 0, 0), new(10, 0, 0), new(10, 1, 0), new(11, 0, 0)]);
        shape.Mesh.Triangles.AddRange([0, 1, 2, 3, 4, 5]);
        shape.Mesh.ApplyChanges();
        var system = CreateParticleSystem(system =>
        {
            system.Shape = EmissionShape.Surface(shape);
            system.Speed = 0;
            system.Rate = 0;
        });

        system.Emit(1000);

        int fromSmallTriangle = system.Particles.ToArray().Count(static particle => particle.Position.X > 5);
        Assert.InRange(fromSmallTriangle, 70, 130);
    }

    [Fact]
    public void Collision_is_reported_and_destroys_the_particle()
    {
        var wall = new SceneObject(name: "Wall");
        wall.Transform.Position = new(0, 0, 3);
        wall.Add<BoxCollider>(box => box.Size = new(4, 4, 1));
        var system = CreateParticleSystem(system =>
        {
            system.Rate = 0;
            system.Shape = EmissionShape.Point;
            system.Speed = 5;
            system.CollisionLayers = uint.MaxValue;
        });
        SceneObject? hitObject = null;
        system.Hit += (sceneObject, _) => hitObject = sceneObject;

        system.Emit(1);
        World.Simulate(1);

        Assert.Same(wall, hitObject);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Particles_can_be_set_directly()
    {
        var position = new Vector3(1, 2, 3);
        var system = CreateParticleSystem(system => system.Rate = 0);

        system.SetParticles([new() { Position = position, Size = 1, Lifetime = 5, Colour = RgbaColour.White }, new() { Lifetime = 1 }]);

        Assert.Equal(2, system.Count);
        Assert.Equal(position, system.Particles[0].Position);
        Assert.Equal(0, system.Bounds.DistanceTo(position));
    }
}
