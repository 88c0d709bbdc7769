using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class EatingParticleTests
{
    const int PoolSize = 20;
    const float MaxLifetime = 2.1f;

    // Scale at which a particle is too small to show its skin.
    const float SmallScale = .4f;

    readonly SceneObject mouth;

    public EatingParticleTests()
    {
        World.Start();
        mouth = new(name: "Mouth");
    }

    [Fact]
    public void Particles_are_hidden_at_first()
    {
        AddParticles();

        Assert.Equal(0, CountVisible());
        Assert.All(FindParticles(), static particle => Assert.False(particle.skinRenderer!.IsEnabled));
    }

    [Fact]
    public void Particles_fly_up_and_forward()
    {
        mouth.Transform.LocalEulerAngles = new(0, 90, 0);
        var eating = AddParticles();

        eating.Burst(15, 5);
        World.Step();

        Assert.Equal(15, CountVisible());
        Assert.All(FindParticles()[..15], static particle => Assert.True(particle.Transform.Position is { X: >= -1e-4f, Y: > -.02f }));
    }

    [Fact]
    public void Particles_disappear()
    {
        var eating = AddParticles();

        eating.Burst(15, 5);
        World.Simulate(MaxLifetime);

        Assert.Equal(0, CountVisible());
    }

    [Fact]
    public void Small_particles_show_no_skin()
    {
        var eating = AddParticles(SmallScale);

        eating.Burst(PoolSize, 1);
        World.Simulate(1);

        Assert.Equal(PoolSize, CountVisible());
        Assert.All(FindParticles(), static particle => Assert.False(particle.skinRenderer!.IsEnabled));
    }

    [Fact]
    public void Particles_have_the_colours_of_the_food()
    {
        var eating = AddParticles();

        eating.SetColors((RgbaColour)Palette.Poppy, (RgbaColour)Palette.Milk);
        eating.Burst(PoolSize, 1);
        World.Step();

        Assert.All(FindParticles(), static particle =>
        {
            Assert.Equal((RgbaColour)Palette.Poppy, particle.skinRenderer!.Properties.GetColour(Surface.Colour));
            Assert.Equal((RgbaColour)Palette.Milk, particle.pulpRenderer!.Properties.GetColour(Surface.Colour));
        });
    }

    [Fact]
    public void Second_burst_replaces_the_first()
    {
        var eating = AddParticles();
        eating.Burst(PoolSize + 1, 1);
        World.Simulate(1);

        eating.Burst(PoolSize, 1);
        World.Simulate(1.5f);
        Assert.Equal(PoolSize, CountVisible());

        World.Simulate(.6f);
        Assert.Equal(0, CountVisible());
    }

    EatingParticles AddParticles(float? scale = null)
    {
        var crumb = new SceneObject(name: "Crumb", isActive: false);
        crumb.Add<EatingParticle>(particle =>
        {
            particle.skinRenderer = crumb.AddChild("Skin").Add<ModelRenderer>();
            particle.pulpRenderer = crumb.AddChild("Pulp").Add<ModelRenderer>();
            if (scale is { } constant) particle.scaleCurve = new((0, constant), (1, constant));
        });
        var eating = mouth.Add<EatingParticles>(eating =>
        {
            eating.eatingParticlePrefab = crumb;
            eating.poolSize = PoolSize;
        });
        World.Step();
        return eating;
    }

    static List<EatingParticle> FindParticles() => [.. Scenes.FindAll<EatingParticle>()];

    static int CountVisible() => FindParticles().Count(static particle => particle.pulpRenderer!.IsEnabled);
}
