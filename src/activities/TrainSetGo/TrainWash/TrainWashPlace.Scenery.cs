using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// What stands around the train, and how it answers fingers.
static partial class TrainWashPlace
{
    const float WallAt = 11.2f;

    static void AddHall(StationGround ground)
    {
        const float Roof = WashHall.High + .85f, Under = WallAt - WashHall.Reach;
        ground.Add(WashYard.Floor);
        ground.Add(WashHall.Wall, new(0, 0, WallAt));
        ground.Add(WashHall.Roof, new(0, 0, WallAt));
        foreach (float side in stackalloc[] { -1f, 1 })
        {
            var roller = ground.Add(WashHall.Roller, new(side * 8, 0, Under));
            Sprays(roller, SFX.tsg_cloth_movement, Bubbles(ground, new(side * 8, 4, Under - 1)), "Spin");
        }
        ground.AddWashCloth(new(-5, WashHall.High - .5f, WallAt - .1f), WashHall.Pale);
        var drops = Burst(ground, Spray.Rain, new(0, WashHall.High - 1.2f, Under), 30);
        (drops.Shape, drops.Speed, drops.Size) = (ParticleShape.Cone(22, .5f), (-4, -.5f), (.2f, .3f));
        Sprays(ground.Add(WashHall.Shower, new(0, WashHall.High, Under)), "sfx_tsg_shower_splash", drops);
        Sprays(ground.Add(WashHall.Foam, new(-1.2f, Roof, Under)), SFX.tsg_bubble_spawn, Bubbles(ground, new(-1.2f, Roof + 1, Under)));
        ground.Add(Toy.RubberDuck(), new(1.2f, Roof, Under), -25, 1.8f).Answers("sfx_tsg_squeaky_toy", "Bounce");
    }

    static void AddGate(StationGround ground)
    {
        const int Strips = 6;
        const float Each = 2 * (WashGate.Half - .45f) / Strips, Long = 4.7f;
        Colour[] colours = [WashHall.Aqua, WashHall.Pale];
        // The gate stands askew to be seen, and each cloth is turned back to the sun.
        var gate = ground.Add(WashGate.Arch, new(-11, 0, Railway.Rails), -48);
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
        var signal = ground.Add(WashGate.Signal, new(5.6f, 6, WallAt - .4f));
        var lamps = signal.Child("Lamps", WashGate.Lamps)
            .With<SpriteRenderer>(look => (look.Picture, look.Size) = (WashGate.Red, new(.95f, 1.75f)));
        signal.With<Light_TWSH>(light =>
            (light.spriteRenderer, light.lightsOnTexture, light.lightsOffTexture) = (lamps, WashGate.Red, WashGate.Green));
    }

    static void AddYard(StationGround ground)
    {
        foreach (var (x, z, size) in new[] { (3.2f, -.2f, .8f), (-2.4f, 3.4f, .8f) })
            Sprays(ground.Add(WashYard.Puddle, new(x, .02f, z), 0, size), SFX.tsg_puddle_splash,
                Burst(ground, Spray.Splash, new(x, .1f, z), 22), "Pulse");
        (Toy Plant, float X, float Z)[] green = [(Toy.Tree(), -16.5f, 15), (Toy.Tree(), 18, 12.5f), (Toy.Bush(), 14, 12)];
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
