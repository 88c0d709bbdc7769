using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the giant bath behind the train wash, with foam on its rim, a shower and a signal.</summary>
static class BathSetup
{
    /// <summary>Z coordinate of the bath's front rim.</summary>
    public const float Z = 11.2f;

    const float RimHeight = BathShapes.Height;

    // Number of heaps of foam on each side of the middle one.
    const int HeapsPerSide = 4;

    /// <summary>Creates the giant bathtub, in a colour dark enough for white suds to stand out.</summary>
    public static Toy CreateTub() => Toy.Bath(Palette.Lagoon.Mix(Palette.Sky, .45f), isFull: false);

    /// <summary>Adds the bath, everything on its rim, and the puddles and plants around it.</summary>
    public static void AddBath(this StationGround ground)
    {
        ground.Add(BathShapes.Floor);
        AddTub(ground);
        for (int i = -HeapsPerSide; i <= HeapsPerSide; i++) AddFoam(ground, i);
        ground.Add(Toy.RubberDuck(), new(-1.6f, RimHeight + .9f, Z + .6f), yaw: -25, scale: 2.8f)
            .AddTapResponse(sound: "sfx_tsg_squeaky_toy", movement: "Bounce");
        // The bubble machine blows slightly downwards, because bubbles from this height would otherwise leave the screen.
        ground.AddBubbleMachine(new(-4.7f, RimHeight + .1f, Z + .1f), pitch: 8);
        AddShower(ground);
        ground.AddWashCloth(new(-6.1f, RimHeight - .4f, Z - .3f));
        AddSignal(ground);
        AddSurroundings(ground);
    }

    static void AddTub(StationGround ground)
    {
        // The bath casts no shadow on the train. Its tap is beside the face of the sun.
        var tub = ground.Add(CreateTub(), new(-1.2f, 0, Z + 5), scale: 4.2f);
        foreach (var part in tub.DisableColliders().GetAllInChildren<Renderer>()) part.Role = RenderRole.Backdrop;
    }

    // Adds the puddles and plants around the bath.
    static void AddSurroundings(StationGround ground)
    {
        AddPuddle(ground, x: 3.9f, z: .2f, scale: .9f);
        AddPuddle(ground, x: -2.6f, z: 3.3f, scale: .7f);
        ground.Add(Toy.Tree(), new(18, 0, 12.5f)).AddTapResponse(sound: "sfx_leaves_rustle");
        ground.Add(Toy.Bush(), new(14, 0, 12)).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    /// <summary>Adds a heap of foam on the rim of the bath. It releases bubbles when tapped.</summary>
    /// <param name="index">Index of the heap, from 0 in the middle of the bath. Negative on the left.</param>
    static void AddFoam(StationGround ground, int index)
    {
        const float Spacing = 2;
        // X coordinate of the right end of the rim.
        const float MaxX = 7;
        Vector3 position = new(MathF.Min(Spacing * index, MaxX), RimHeight, Z + .6f);
        var foam = ground.Add(Toy.Foam(), position, yaw: 70 * index, scale: 2.5f + .5f * MathF.Sin(2.3f * index));
        var bubbles = ground.AddIdleParticles(ParticleEffect.Bubbles, position.Add(y: 2));
        foam.AddSprayResponse(SFX.tsg_bubble_spawn, bubbles, count: 9);
    }

    static void AddShower(StationGround ground)
    {
        var drops = ground.AddIdleParticles(ParticleEffect.Rain, new(-7.6f, RimHeight + .6f, Z - 1.4f));
        drops.Shape = EmissionShape.Cone(angle: 22, radius: .5f);
        drops.Speed = (-4, -.5f);
        drops.Size = (.2f, .3f);
        var shower = ground.Add(BathShapes.Shower, new(-9.2f, RimHeight, Z + .2f));
        shower.AddSprayResponse(sound: "sfx_tsg_shower_splash", drops, count: 30);
    }

    static void AddSignal(StationGround ground) =>
        ground.Add(BathShapes.Signal, new(-3, 4.6f, Z - .95f)).Add<Light_TWSH>(light =>
        {
            light.spriteRenderer = light.Object.AddChild("Lamps", new(0, 0, -.32f)).Add<SpriteRenderer>();
            light.spriteRenderer.Texture = BathShapes.Red;
            light.spriteRenderer.Size = new(.95f, 1.75f);
            light.lightsOnTexture = BathShapes.Red;
            light.lightsOffTexture = BathShapes.Green;
        });

    static void AddPuddle(StationGround ground, float x, float z, float scale)
    {
        var puddle = ground.Add(BathShapes.Puddle, new(x, .02f, z), scale: scale);
        var drops = ground.AddIdleParticles(ParticleEffect.Splash, new(x, .1f, z));
        puddle.AddSprayResponse(SFX.tsg_puddle_splash, drops, count: 22, movement: "Pulse");
    }
}
