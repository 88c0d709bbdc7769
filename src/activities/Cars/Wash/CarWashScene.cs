using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Mobbi.Cars;

/// <summary>Sub-scene of the car wash: a tiled bay at noon, where the player cleans dirty cars.</summary>
sealed class CarWashScene : SubScene
{
    CarWashController controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Noon);
        ViewSettings.musicLoop = WashSounds.Music;
        ViewSettings.ambientLoop = WashSounds.Ambience;
        ViewSettings.cameraRef.Position = new(0, 4.3f, -15);
        ViewSettings.gyroPivotRef.Position = new(0, 2.6f, 2);
        controller = AddController<CarWashController>();
        controller.carStopPostion = new(.7f, 0, 1.4f);
        AddBay();
        AddTools();
        AddAttendant();
        AddFurniture();
        AddPuddles();
        LoadCarModels();
    }

    void AddBay()
    {
        const float BackWallZ = 5.5f;
        const float SillHeight = 5;
        var floorPattern = Pattern.Tiles(WashModels.Aqua) with { Gloss = 1 };
        var wallPattern = Pattern.Tiles(WashModels.Cream, WashModels.Cream.Mix(WashModels.Pink, .3f));
        var bay = Add(new RoomBackdrop(floorPattern, wallPattern)
        {
            WallZ = BackWallZ,
            LowerPattern = Pattern.Tiles(WashModels.Pink),
            LowerHeight = 1.6f,
            Windows = [new(-.9f, Width: 7.4f, Height: 2.5f, SillHeight) { Panes = (3, 1) }],
            View = Skyline.Hills(new(0xB9DFA0), new(0xCFEBC6)) with { Height = 1.6f },
        });
        Add(Toy.Cloud(), new(.4f, 7.2f, 9), scale: .6f).AddTapResponse(sound: "cloud");
        // Rubber ducks on the window sill.
        foreach (var (x, scale) in new[] { (-1.5f, 1.4f), (-2.55f, .9f), (-3.25f, .8f), (-3.9f, .7f) })
            Add(Toy.RubberDuck(), new(x, SillHeight - .1f, BackWallZ - .55f), yaw: -50, scale).AddTapResponse(sound: "squeaky_toy");
        bay.Add<CarWashFloor>().controller = controller;
        bay.Add<CarWashParticleCollisionHandler>();
        AddGate();
    }

    void AddGate()
    {
        const int StripCount = 8;
        const float StripSpacing = .48f;
        var gate = Add(WashModels.Gate, new(6.3f, 0, 4.9f));
        var building = gate.Add<CarWashBuilding>();
        for (int i = 0; i < StripCount; i++)
        {
            float x = (i - (StripCount - 1) / 2f) * StripSpacing;
            var strip = gate.AddChild("Strip", new(x, WashModels.CurtainHeight, 0));
            strip.Add<ModelRenderer>().Model = WashModels.GetCurtainStrip(i);
            building.curtainPieces.Add(strip.Transform);
        }
    }

    void AddPuddles()
    {
        foreach (var (x, z, scale) in new[] { (-1.6f, -2.4f, 1), (2.9f, -3.2f, .8f), (1.2f, 3.6f, 1.1f), (-4.6f, 1.6f, .7f) })
            Add(WashModels.Puddle, new(x, .01f, z), scale: scale);
    }

    /// <summary>Loads the models of all cars that may arrive later in the car wash.</summary>
    void LoadCarModels()
    {
        foreach (var car in CarSelector.DreamCars)
            Add(new DirtyCar(CarSelector.GetDriverByTop(car.Top), car.Base, car.Top)).IsActive = false;
    }

    void AddTools()
    {
        var bucket = Add(Toy.MopBucket(Palette.Honey), new(4.6f, 0, -1.6f), scale: 1.25f);
        controller.bucket = bucket.Add<CarWashBucket>();
        controller.bucket.tapParticle = AddFoam(bucket, new(0, 1, 0));

        var brush = Add(WashModels.Brush, new(4.6f, 1.75f, -1.7f), yaw: -12);
        var draggable = brush.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, -.6f);
        controller.brush = brush.Add<CarWashBrush>(component =>
        {
            component.draggable = draggable;
            component.floorLevel = .4f;
            component.returnTransform = Add("Over the bucket", new(4.6f, 2.8f, -1.7f)).Transform;
            component.sudParticles = Suds.BrushFoam.Instantiate(brush.Transform, new(0, 0, .2f)).Require<ParticleSystem>();
        });

        controller.bubbleEmitter = Add("Bubbles", new(.7f, 1, -1.4f)).Add<GameObjectParticleBurstEmitter>();
        controller.bubbleEmitter.particlePrefab = WashModels.SoapBubble.Instantiate(isActive: false);
    }

    /// <summary>Adds a particle system for foam that spills out of an object.</summary>
    static ParticleSystem AddFoam(SceneObject parent, Vector3 position)
    {
        var foam = Suds.BrushFoam.Instantiate(parent.Transform, position).Require<ParticleSystem>();
        foam.Shape = EmissionShape.Cone(angle: 30, radius: .4f);
        foam.Speed = (2, 4);
        foam.Gravity = 6;
        foam.Loops = false;
        foam.Duration = .6f;
        foam.Rate = 22;
        return foam;
    }

    void AddAttendant()
    {
        var tap = Add(WashModels.WaterTap, new(-6.4f, 0, 1.5f));
        tap.AddTapResponse(sound: "crank");
        var person = Add(Toy.RoundPerson(WashModels.Attendant), new(-4.3f, 0, -1.6f), yaw: 150);
        person.Require<Animator>().Controller = WashAnimators.Attendant;
        var nozzle = AddNozzle(person, tap);
        person.Add<CarWashParticleCollisionHandler>();
        controller.hoseStream = AddJet();
        controller.attendant = person.AddCharacter<CarWashAttendant>(attendant =>
        {
            attendant.controller = controller;
            // The plane is in front of the bucket, so that the player cannot drag the attendant into it.
            attendant.zDrag = -3;
            attendant.waterStartPosition = nozzle.AddChild("Mouth", new(0, 0, .6f)).Transform;
            attendant.hoseWater = controller.hoseStream;
        });
    }

    /// <summary>Adds a nozzle to the right hand of a person, and connects it to the water tap with a hose.</summary>
    static SceneObject AddNozzle(SceneObject person, SceneObject tap)
    {
        // Held objects stay level, but the nozzle has to rotate with the arm. It is therefore a child of the hand.
        var nozzle = person.Require(Joint.HandRight).Object.AddChild("Nozzle", HoldSockets.Palm, new(90, 0, 0));
        nozzle.Add<ModelRenderer>().Model = WashModels.Nozzle;
        var spout = tap.AddChild("Spout", new(0, .65f, -.75f), new(0, 110, 0)).Transform;
        nozzle.AddChild("Hose", new(0, 0, -.3f)).AddHose<BezierHose>(spout, Palette.Poppy, static hose =>
        {
            hose.width = .2f;
            hose.bend = .5f;
        });
        return nozzle;
    }

    WaterStream AddJet()
    {
        var jet = Add("Jet").AddWaterJet(width: .2f, static stream =>
        {
            stream.flowSpeedMultiplier = 5;
            stream.maxLifeTime = 1.2f;
        });
        jet.hitParticleSystems[0].CollisionLayers = 1;
        return jet;
    }

    void AddFurniture()
    {
        AddCabinet();
        controller.radio = AddRadio();
        var flag = Add(Toy.Flag(Palette.Lagoon, Palette.Milk, Palette.Blossom), new(7.1f, 5.3f, 4.9f), scale: .9f);
        flag.Add<CarWashFlag>().controller = controller;
    }

    void AddCabinet()
    {
        var cabinet = Add(WashModels.Cabinet, new(-3.6f, 0, 4.4f));
        var drawer = cabinet.AddChild("Drawer", new(0, .95f, CarWashDrawer.Shut));
        drawer.Add<ModelRenderer>().Model = WashModels.Drawer;
        var bubbles = cabinet.AddChild("Bubbles", new(0, 1.2f, -1)).Add<GameObjectParticleBurstEmitter>();
        bubbles.particlePrefab = WashModels.SoapBubble.Instantiate(isActive: false);
        bubbles.emissionDelay = .08f;
        cabinet.Add<CarWashDrawer>(component =>
        {
            component.drawer = drawer.Transform;
            component.bubbleEmitter = bubbles;
        });
    }

    CarWashRadio AddRadio()
    {
        var radio = Add(Toy.Radio(Palette.Lagoon), new(-3.6f, 1.7f, 4.3f), scale: .8f);
        var animator = radio.GetOrAdd<Animator>();
        animator.Controller = Radios.Controller;
        return radio.Add<CarWashRadio>(component =>
        {
            component.anim = animator;
            component.musicalNotes = Radios.Notes.Instantiate(radio.Transform, new(0, .9f, -.3f)).Require<ParticleSystem>();
            component.music = radio.Add<SoundSource>();
            component.music.Clip = WashSounds.RadioMusic;
            component.music.Loops = true;
        });
    }
}
