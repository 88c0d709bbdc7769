namespace Mobbi.WorldAnimals;

/// <summary>Builds the road behind the beach, with an ice cream van and a surfer's van.</summary>
sealed class BeachVans(SubScene scene, TransitionData viewSettings)
{
    /// <summary>Adds the road for the vans.</summary>
    public void AddRoad() => scene.Add("Road", new(0, .02f, 3.9f)).WithModel(BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = new Colour(0xB9B3C4).WithGloss(.1f);
        mesh.AddStandingBox(new(60, .03f, 2.5f), edgeRadius: .01f, steps: 1);
        mesh.Paint = Palette.Milk;
        for (int i = -15; i <= 15; i++) mesh.AddStandingBox(2 * i, .03f, 0, new(.9f, .02f, .12f), edgeRadius: .01f);
    }));

    /// <summary>Adds the two vans to the road.</summary>
    public void Build()
    {
        AddIceCreamVan();
        AddSurferVan();
    }

    void AddIceCreamVan()
    {
        var crossing = scene.Add("Crossing van", new(0, .03f, 4.5f));
        var body = scene.Add(Toy.IceCreamVan(), scale: 1.15f, parent: crossing.Transform).DisableColliders();
        crossing.AddTouchArea(new Vector3(1.7f, 2.2f, 3.4f), new(0, 1.1f, 0));
        var van = crossing.Add<ScreenCrossingVan>();
        van.hopper = body.Transform;
        van.transitionData = viewSettings;
        van.timeBetweenAppearances = 14;
        van.direction = ScreenCrosser.Direction.RIGHT;
        van.dirtParticles = scene.Add(ParticleEffect.RoadDust, new(0, .3f, -1.2f), parent: crossing.Transform).Require<ParticleSystem>();
        van.engineLoopAudio = crossing.AddSoundLoop(scene.FindSound("van_engine_loop"));
        van.oneShotAudio = crossing.Add<SoundSource>();
        van.hornSoundWithMusic = scene.FindSound("jingles");
        van.hornSound = scene.FindSound("honk");
    }

    void AddSurferVan()
    {
        var camper = scene.Add("Surfer van", new(9, .03f, 3.2f), new(0, 270, 0));
        scene.Add(Toy.CamperVan(Palette.Lagoon, Palette.Milk), scale: 1.1f, parent: camper.Transform).DisableColliders();
        camper.AddTouchArea(new Vector3(1.7f, 2.3f, 3.2f), new(0, 1.1f, 0));
        var surfer = camper.Add<SurferVan>();
        surfer.transitionData = viewSettings;
        surfer.vanStartPoint = scene.AddMarker("Surfer entry point", new(10, .03f, 3.2f));
        surfer.vanArrivePoint = scene.AddMarker("Surfer parking position", new(-3.1f, .03f, 3.2f));
        surfer.vanDepartPoint = scene.AddMarker("Surfer exit point", new(-11, .03f, 3.2f));
        surfer.aSourceLoop = camper.Add<SoundSource>();
        surfer.aSourceOneShot = camper.Add<SoundSource>();
        surfer.engineLoopClip = scene.FindSound("van_engine_loop");
        surfer.arrivedClip = scene.FindSound("uke_strum");
        surfer.beepBeepClip = scene.FindSound("beep");
    }
}
