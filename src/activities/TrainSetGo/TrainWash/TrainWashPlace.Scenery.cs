using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// What stands around the train, and how it answers fingers.
static partial class TrainWashPlace
{
    const float WallAt = 11.2f;

    static void AddHall(StationGround ground)
    {
        ground.Add(WashYard.Floor);
        ground.Add(WashHall.Wall, new(0, 0, WallAt));
        ground.Add(WashHall.Roof, new(0, 0, WallAt));
        // With the gate, where the train comes in.
        foreach (float x in stackalloc[] { -9.9f, -15.5f })
        {
            var at = new Vector3(x, 0, WallAt - 1.2f);
            Sprays(ground.Add(WashHall.Roller, at), SFX.tsg_cloth_movement, Bubbles(ground, at.Add(y: 4, z: -1)), "Spin");
        }
        ground.AddWashCloth(new(-6.1f, WashHall.High - .4f, WallAt - .3f), Palette.Blossom);
        var drops = Burst(ground, Spray.Rain, new(-7.6f, WashHall.High + .6f, WallAt - 1.4f), 30);
        (drops.Shape, drops.Speed, drops.Size) = (ParticleShape.Cone(22, .5f), (-4, -.5f), (.2f, .3f));
        Sprays(ground.Add(WashHall.Shower, new(-7.6f, WashHall.High + 2.1f, WallAt - 1.4f)), "sfx_tsg_shower_splash", drops);
        Sprays(ground.Add(WashHall.Foam, new(0, WashHall.High, WallAt + .6f)), SFX.tsg_bubble_spawn,
            Bubbles(ground, new(-1.2f, WashHall.High + 2, WallAt)));
        ground.Add(Toy.RubberDuck(), new(-1.6f, WashHall.High + .9f, WallAt + .6f), -25, 2.8f).Answers("sfx_tsg_squeaky_toy", "Bounce");
    }

    static void AddGate(StationGround ground)
    {
        const int Strips = 6;
        const float Each = 2 * (WashGate.Half - .45f) / Strips, Long = 4.7f;
        Colour[] colours = [Palette.Blossom, Palette.Milk];
        // The gate stands askew to be seen, and each cloth is turned back to the sun.
        var gate = ground.Add(WashGate.Arch, new(-12, 0, Railway.Rails + .4f), -48);
        var stop = gate.With<WashingStopController_TWSH>();
        for (int i = 0; i < Strips; i++)
        {
            var strip = gate.Child("Cloth", new((i - (Strips - 1) / 2f) * Each, WashGate.High, 0), new(0, 52, 0));
            strip.With<MeshRenderer>(look => (look.IsLit, look.Colour) = (true, colours[i % colours.Length]));
            stop.cloths.Add(strip.With<Cloth>(cloth => (cloth.Size, cloth.Fineness) = (new(Each - .14f, Long), .36f)));
        }
        // Above the seats: a train that stands in the gate is touched for itself.
        gate.Child("Cloths", new(0, WashGate.High - 1.4f, 0)).With<BoxCollider>(box => box.Size = new(Strips * Each, 3.4f, .2f)).Object
            .Answers(SFX.tsg_cloth_movement).Touched += stop.Stir;
        ground.Trigger.OnTrainEnterStation += stop.OnTrainEntered;
        // The engine is through the cloths long before it is at the station.
        var near = gate.With<IncidentalTrigger_TSG>(trigger => trigger.radius = 22);
        near.OnTrainEnter += stop.OnTrainEntered;
        near.OnTrainExit += stop.OnTrainLeft;
    }

    static void AddSignal(StationGround ground)
    {
        var signal = ground.Add(WashGate.Signal, new(-3, 4.6f, WallAt - .95f));
        var lamps = signal.Child("Lamps", WashGate.Lamps)
            .With<SpriteRenderer>(look => (look.Picture, look.Size) = (WashGate.Red, new(.95f, 1.75f)));
        signal.With<Light_TWSH>(light =>
            (light.spriteRenderer, light.lightsOnTexture, light.lightsOffTexture) = (lamps, WashGate.Red, WashGate.Green));
    }

    static void AddYard(StationGround ground)
    {
        foreach (var (x, z, size) in new[] { (3.9f, .2f, .9f), (-2.6f, 3.3f, .7f) })
            Sprays(ground.Add(WashYard.Puddle, new(x, .02f, z), 0, size), SFX.tsg_puddle_splash,
                Burst(ground, Spray.Splash, new(x, .1f, z), 22), "Pulse");
        (Toy Plant, float X, float Z)[] green = [(Toy.Tree(), 18, 12.5f), (Toy.Bush(), 14, 12)];
        foreach (var (plant, x, z) in green) ground.Add(plant, new(x, 0, z), x * 20).Answers("sfx_leaves_rustle");
    }

    static void Sprays(SceneObject thing, string sound, ParticleSystem spray, string? movement = null) =>
        thing.Answers(sound, movement).Touched += () => spray.Play();

    static ParticleSystem Bubbles(StationGround ground, Vector3 at) => Burst(ground, Spray.Bubbles, at, 9);

    /// <summary>So many at once, each time that it is told to play.</summary>
    static ParticleSystem Burst(StationGround ground, Spray kind, Vector3 at, int count)
    {
        var spray = ground.Add(kind, at).The<ParticleSystem>();
        (spray.Loops, spray.PlaysOnStart, spray.Rate, spray.Duration) = (false, false, 0, .5f);
        spray.Bursts.Clear();
        spray.Bursts.Add(new(0, count));
        return spray;
    }
}
