using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class BurstTests
{
    readonly SceneObject mouth;

    public BurstTests()
    {
        World.Start();
        mouth = new("Mouth");
    }

    EatingParticle[] CreateParticles(KeyframeCurve? sizes = null, int poolSize = 20)
    {
        var crumb = new SceneObject("Crumb", isActive: false);
        crumb.Add<EatingParticle>(bit =>
        {
            (bit.skinRenderer, bit.pulpRenderer) =
                (crumb.AddChild("Skin").Add<ModelRenderer>(), crumb.AddChild("Pulp").Add<ModelRenderer>());
            bit.scaleCurve = sizes ?? bit.scaleCurve;
        });
        mouth.Add<EatingParticles>(eating => (eating.eatingParticlePrefab, eating.poolSize) = (crumb, poolSize));
        World.Step();
        return [.. Scenes.FindAll<EatingParticle>()];
    }

    [Fact]
    public void Bits_fly_up_and_forward_and_vanish()
    {
        mouth.Transform.LocalEulerAngles = new(0, 90, 0);
        var bits = CreateParticles();
        Assert.All(bits, bit => Assert.False(bit.pulpRenderer!.IsEnabled || bit.skinRenderer!.IsEnabled));
        mouth.Get<EatingParticles>()!.Burst(15, 5);
        World.Step();
        Assert.Equal(15, bits.Count(bit => bit.pulpRenderer!.IsEnabled));
        Assert.All(bits[..15], bit => Assert.True(bit.Transform.Position is { X: >= -1e-4f, Y: > -.02f }));
        World.Simulate(2.1f);
        Assert.All(bits, bit => Assert.False(bit.pulpRenderer!.IsEnabled));
    }

    [Fact]
    public void Small_bits_show_no_skin_and_a_second_throw_replaces_the_first()
    {
        var bits = CreateParticles(new((0, .4f), (1, .4f)), poolSize: 2);
        var eating = mouth.Get<EatingParticles>()!;
        eating.SetColors((RgbaColour)Palette.Poppy, (RgbaColour)Palette.Milk);
        eating.Burst(3, 1);
        World.Simulate(1);
        eating.Burst(2, 1);
        World.Simulate(1.5f);
        Assert.All(bits, bit => Assert.True(bit.pulpRenderer!.IsEnabled && !bit.skinRenderer!.IsEnabled));
        Assert.Equal((RgbaColour)Palette.Poppy, bits[1].skinRenderer!.Properties.GetColour(Surface.Colour));
        World.Simulate(.6f);
        Assert.All(bits, bit => Assert.False(bit.pulpRenderer!.IsEnabled));
    }

    [Fact]
    public void Whole_objects_come_out_one_after_the_other()
    {
        var bubble = new SceneObject("Bubble", isActive: false);
        mouth.Add<GameObjectParticleBurstEmitter>(emitter => emitter.particlePrefab = bubble).BurstEmit(3);
        int[] counts = new int[3];
        for (int i = 0; i < 3; i++, World.Simulate(.2f)) counts[i] =
            mouth.Transform.Children.Count(child => child.Object.IsActiveInHierarchy);
        Assert.Equal([1, 2, 3], counts);
    }

    [Fact]
    public void Drops_that_hit_something_are_heard()
    {
        var drum = new SceneObject("Drum") { Transform = { Position = new(0, 0, 3) } };
        drum.Add<BoxCollider>();
        var source = drum.Add<SoundSource>();
        drum.Add<ParticleCollisionAudioHandler>(sound => (sound.aSource, sound.collisionAudio) = (source, new("tock", Audio.Silence(1))));
        mouth.Add<ParticleSystem>(jet => (jet.Speed, jet.CollisionLayers, jet.Shape) = (6, 1, EmissionShape.Cone(1, .01f)));
        World.Simulate(1);
        Assert.True(source.IsPlaying);
    }
}
