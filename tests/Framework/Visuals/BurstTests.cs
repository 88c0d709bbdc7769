using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class BurstTests
{
    readonly SceneObject mouth;

    public BurstTests()
    {
        World.Start();
        mouth = new(name: "Mouth");
    }

    EatingParticle[] CreateParticles(KeyframeCurve? scaleCurve = null, int poolSize = 20)
    {
        var crumb = new SceneObject(name: "Crumb", isActive: false);
        crumb.Add<EatingParticle>(particle =>
        {
            particle.skinRenderer = crumb.AddChild("Skin").Add<ModelRenderer>();
            particle.pulpRenderer = crumb.AddChild("Pulp").Add<ModelRenderer>();
            particle.scaleCurve = scaleCurve ?? particle.scaleCurve;
        });
        mouth.Add<EatingParticles>(eating =>
        {
            eating.eatingParticlePrefab = crumb;
            eating.poolSize = poolSize;
        });
        World.Step();
        return [.. Scenes.FindAll<EatingParticle>()];
    }

    [Fact]
    public void Particles_fly_up_and_forward_and_disappear()
    {
        mouth.Transform.LocalEulerAngles = new(0, 90, 0);
        var particles = CreateParticles();
        Assert.All(particles, particle => Assert.False(particle.pulpRenderer!.IsEnabled));
        Assert.All(particles, particle => Assert.False(particle.skinRenderer!.IsEnabled));

        mouth.Get<EatingParticles>()!.Burst(15, 5);
        World.Step();
        Assert.Equal(15, particles.Count(particle => particle.pulpRenderer!.IsEnabled));
        Assert.All(particles[..15], particle => Assert.True(particle.Transform.Position is { X: >= -1e-4f, Y: > -.02f }));

        World.Simulate(2.1f);
        Assert.All(particles, particle => Assert.False(particle.pulpRenderer!.IsEnabled));
    }

    [Fact]
    public void Small_particles_show_no_skin_and_a_second_burst_replaces_the_first()
    {
        var particles = CreateParticles(new((0, .4f), (1, .4f)), poolSize: 2);
        var eating = mouth.Get<EatingParticles>()!;

        eating.SetColors((RgbaColour)Palette.Poppy, (RgbaColour)Palette.Milk);
        eating.Burst(3, 1);
        World.Simulate(1);
        eating.Burst(2, 1);
        World.Simulate(1.5f);
        Assert.All(particles, particle => Assert.True(particle.pulpRenderer!.IsEnabled));
        Assert.All(particles, particle => Assert.False(particle.skinRenderer!.IsEnabled));
        Assert.Equal((RgbaColour)Palette.Poppy, particles[1].skinRenderer!.Properties.GetColour(Surface.Colour));

        World.Simulate(.6f);
        Assert.All(particles, particle => Assert.False(particle.pulpRenderer!.IsEnabled));
    }

    [Fact]
    public void Objects_are_emitted_one_after_the_other()
    {
        var bubble = new SceneObject(name: "Bubble", isActive: false);
        mouth.Add<GameObjectParticleBurstEmitter>(emitter => emitter.particlePrefab = bubble).BurstEmit(3);
        int[] counts = new int[3];

        for (int i = 0; i < 3; i++)
        {
            counts[i] = mouth.Transform.Children.Count(child => child.Object.IsActiveInHierarchy);
            World.Simulate(.2f);
        }

        Assert.Equal([1, 2, 3], counts);
    }

    [Fact]
    public void Particles_make_a_sound_when_they_hit_an_object()
    {
        var drum = new SceneObject(name: "Drum") { Transform = { Position = new(0, 0, 3) } };
        drum.Add<BoxCollider>();
        var source = drum.Add<SoundSource>();
        drum.Add<ParticleCollisionAudioHandler>(sound =>
        {
            sound.aSource = source;
            sound.collisionAudio = new("tock", Audio.Silence(1));
        });
        mouth.Add<ParticleSystem>(jet =>
        {
            jet.Speed = 6;
            jet.CollisionLayers = 1;
            jet.Shape = EmissionShape.Cone(angle: 1, radius: .01f);
        });

        World.Simulate(1);
        Assert.True(source.IsPlaying);
    }
}
