namespace Toybox.Engine.Tests;

public sealed class ParticleTests
{
    public ParticleTests() => World.Start();

    static ParticleSystem CreateParticleSystem(Action<ParticleSystem> set) => new SceneObject("Spray").Add(set);

    static ParticleSystem Burst(int count) => CreateParticleSystem(system =>
    {
        system.Rate = 0;
        system.Loops = false;
        system.Duration = .5f;
        system.Lifetime = 1;
        system.Bursts.Add(new(0, count));
    });

    [Fact]
    public void Rate_and_lifetime_give_an_even_stream_that_ends_after_a_stop()
    {
        var system = CreateParticleSystem(system => (system.Rate, system.Lifetime) = (20, 1));
        World.Simulate(3);
        Assert.InRange(system.Count, 19, 21);
        system.Stop();
        Assert.True(system.IsPlaying && !system.IsEmitting);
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
    public void Bursts_come_once_a_round()
    {
        var once = Burst(7);
        var again = Burst(7);
        again.Loops = true;
        World.Simulate(.3f);
        Assert.Equal(7, once.Count);
        Assert.Equal(7, again.Count);
        World.Simulate(.4f);
        Assert.Equal(7, once.Count);
        Assert.Equal(14, again.Count);
        World.Simulate(1);
        Assert.False(once.IsPlaying);
    }

    [Fact]
    public void However_soon_a_stream_ends_it_has_been_seen()
    {
        var system = CreateParticleSystem(system => (system.Rate, system.Loops, system.Duration) = (3, false, .1f));
        World.Simulate(.2f);
        Assert.Equal(1, system.Count);
        Assert.False(system.IsEmitting);
    }

    [Fact]
    public void Same_seed_same_flight()
    {
        List<Vector3> Fly()
        {
            World.Start();
            var system = CreateParticleSystem(system => (system.Speed, system.Wander, system.Gravity) = ((1, 5), 1, 4));
            World.Simulate(1.5f);
            return [.. system.Particles.ToArray().Select(particle => particle.Position)];
        }
        Assert.Equal(Fly(), Fly());
    }

    [Fact]
    public void A_prewarmed_one_is_full_at_once_and_distance_makes_particles_too()
    {
        var warm = CreateParticleSystem(system => (system.Rate, system.Lifetime, system.Prewarms) = (30, 1, true));
        World.Step();
        Assert.InRange(warm.Count, 28, 32);
        var wake = CreateParticleSystem(system => (system.Rate, system.RateOverDistance) = (0, 5));
        World.Step();
        wake.Transform.Position = new(4, 0, 0);
        World.Step();
        Assert.Equal(20, wake.Count);
        Assert.True(wake.Particles[0].Position.X < 1);
    }

    [Fact]
    public void Children_play_and_stop_along_unless_told_otherwise()
    {
        var above = CreateParticleSystem(system => system.PlaysOnStart = false);
        var below = above.Object.AddChild("Below").Add<ParticleSystem>(system => system.PlaysOnStart = false);
        above.Play(withChildren: false);
        Assert.False(below.IsPlaying);
        above.Play();
        Assert.True(below.IsEmitting);
        above.Stop();
        Assert.False(below.IsEmitting);
    }

    [Fact]
    public void A_burst_can_remove_its_object()
    {
        var puff = Burst(3);
        puff.DestroysObject = true;
        World.Simulate(1.2f);
        Assert.False(puff.Object.IsAlive);
    }

    [Fact]
    public void Skins_throw_in_proportion_to_their_size()
    {
        // A large side and one that is a ninth of it.
        var shape = new SceneObject("Shape").Add<MeshRenderer>();
        shape.Mesh.Vertices.AddRange([new(0, 0, 0), new(0, 3, 0), new(3, 0, 0), new(10, 0, 0), new(10, 1, 0), new(11, 0, 0)]);
        shape.Mesh.Triangles.AddRange([0, 1, 2, 3, 4, 5]);
        shape.Mesh.Upload();
        var system = CreateParticleSystem(system => (system.Shape, system.Speed, system.Rate) = (EmissionShape.Surface(shape), 0, 0));
        system.Emit(1000);
        int small = 0;
        foreach (var particle in system.Particles) small += particle.Position.X > 5 ? 1 : 0;
        Assert.InRange(small, 70, 130);
    }

    [Fact]
    public void What_is_hit_hears_of_it_and_ends_the_particle()
    {
        var wall = new SceneObject("Wall");
        wall.Transform.Position = new(0, 0, 3);
        wall.Add<BoxCollider>(box => box.Size = new(4, 4, 1));
        SceneObject? hit = null;
        var system =
            CreateParticleSystem(system => (system.Rate, system.Shape, system.Speed, system.CollisionLayers) = (0, EmissionShape.Point, 5,
            uint.MaxValue));
        system.Hit += (sceneObject, _) => hit = sceneObject;
        system.Emit(1);
        World.Simulate(1);
        Assert.Same(wall, hit);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void A_written_buffer_is_taken_as_it_is()
    {
        var system = CreateParticleSystem(system => system.Rate = 0);
        Particle[] buffer = [new() { Position = new(1, 2, 3), Size = 1, Lifetime = 5, Colour = RgbaColour.White }, new() { Lifetime = 1 }];
        system.SetParticles(buffer);
        Assert.Equal(2, system.Count);
        Assert.Equal(new Vector3(1, 2, 3), system.Particles[0].Position);
        Assert.True(system.Bounds.Distance(new(1, 2, 3)) == 0);
    }
}
