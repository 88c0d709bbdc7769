namespace Mobbi.RescueAdventure;

/// <summary>Sub-scene of the fire engine, with a country road at sunrise that scrolls past the engine.</summary>
sealed class FireTruckScene : SubScene
{
    /// <summary>Z coordinate of the verge beside the road, where the firemen wait.</summary>
    const float VergeZ = -1.85f;

    /// <summary>Z coordinate of the front edge of the road.</summary>
    const float KerbZ = -1.35f;

    /// <summary>Z coordinate of the fire engine's lane.</summary>
    const float LaneZ = 0;

    /// <summary>Z coordinate of the police bike's lane.</summary>
    const float PoliceLaneZ = 2.05f;

    /// <summary>Z coordinate of the back edge of the road.</summary>
    const float FarKerbZ = 2.95f;

    /// <summary>Length of a repeating tile of the landscape, in units.</summary>
    const float TileLength = Skyline.RepeatLength / 2;

    /// <summary>Physics layer of the police bike, which the jet of the hose can hit.</summary>
    const int PoliceLayer = 25;

    FireTruckSceneController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        LookFrom(new(-.1f, 3.1f, -10), new(-.1f, 1.95f, 0));
        SetSoundscape("rescue", ambience: "countryside");
        game = AddController<FireTruckSceneController>();
        game.aSource = game.Add<SoundSource>();
        game.mainCelebrationAudio = FindSound("fanfare_success");
        game.confetti = AddConfettiCannons();
        game.cameraZoomTarget = AddMarker("Zoom", new(-.4f, 2.1f, LaneZ));
        var truck = AddTruck();
        AddCountry(truck);
        AddSlider(truck);
        AddFiremen(truck);
        AddPolice();
    }

    void AddCountry(FireTruck truck)
    {
        var background = Add<BackgroundParalax>(name: "Country");
        game.background = background;
        background.fireTruck = truck;
        var hills = Skyline.Hills(new(0xF2A98C), new(0xF7C9A8)) with { Width = Skyline.RepeatLength, Height = .8f };
        background.rows =
        [
            AddLayer("Road", depth: 0, speed: 1, AddLand),
            AddLayer("Hills", depth: 10, speed: .22f, tile => Add(hills, parent: tile.Transform)),
        ];
        background.finishLine = AddFinish(background);
    }

    FinishLine AddFinish(BackgroundParalax background)
    {
        var finish = Add<FinishLine>(new(-.4f, 0, FarKerbZ + .45f), name: "Finish");
        game.finishLine = finish;
        finish.background = background;
        finish.Object.AddChild("Gate", scale: ToyScale).WithModel(TruckToys.CreateGate(width: 15.5f, height: 8.1f));
        using var _ = WithParent(finish.Transform);
        finish.backgroundFireman =
            AddRoundPerson<BackgroundFireman>(Characters.Flarro, new(4.6f, 0, .25f), yaw: 195, moves: RescueAnimators.Fireman);
        Add(Toy.Animal("cow"), new(5.9f, 0, .9f), yaw: 200, scale: .9f).AddTapResponse(sound: "vo_cow");
        Add(Toy.Balloons(), new(-4.3f, 0, .2f), scale: 1.1f).AddTapResponse(sound: "sfx_balloon_squeak");
        return finish;
    }

    /// <summary>Adds a parallax layer of the landscape, which consists of repeating tiles.</summary>
    /// <param name="depth">Z coordinate of the layer.</param>
    /// <param name="speed">Scroll speed of the layer, as a fraction of the road's speed.</param>
    /// <param name="furnish">Called with each tile of the layer, to add objects to it.</param>
    ParallaxLayer AddLayer(string name, float depth, float speed, Action<ParallaxingElement> furnish)
    {
        var row = Add<ParallaxLayer>(new(0, 0, depth), name);
        row.spriteWidth = TileLength;
        row.paralaxSpeed = speed;
        row.backgrounds = row.Object.AddTiles(TileLength, (tile, _) => furnish(tile));
        return row;
    }

    /// <summary>Adds the road, the grass and the roadside objects to a tile of the landscape.</summary>
    void AddLand(ParallaxingElement tile)
    {
        AddRoad(tile);
        for (int i = 0; i < 6; i++) AddRandomProps(tile, x: (i - 2.5f) * 4);
    }

    void AddRoad(ParallaxingElement tile)
    {
        const float Width = Skyline.RepeatLength;
        const float MiddleZ = (LaneZ + PoliceLaneZ) / 2 + .05f;
        // Floor panels are measured in toy units, which are half as long as the units of the scene.
        float nearKerb = KerbZ / ToyScale;
        float farKerb = FarKerbZ / ToyScale;
        var grass = Pattern.Grass(new(0xB8C46A), new(0xFFF0C8));
        var asphalt = Pattern.Plain(new(0xA08CA0));
        // The grass consists of two panels, because a single panel would also have tufts of grass on the road.
        FloorPanel frontGrass = new(grass) { Width = Width, FrontZ = -12, BackZ = nearKerb };
        FloorPanel backGrass = new(grass) { Width = Width, FrontZ = farKerb, BackZ = 22 };
        FloorPanel road = new(asphalt) { Width = Width, FrontZ = nearKerb, BackZ = farKerb, IsSolid = false };
        Add(frontGrass, parent: tile.Transform);
        Add(backGrass, parent: tile.Transform);
        Add(road, new(0, .05f, 0), parent: tile.Transform);
        tile.Object.AddChild("Dashes", new(0, .06f, MiddleZ), scale: ToyScale).WithModel(TruckToys.CreateDashes(Width));
    }

    /// <summary>
    /// Adds a random tree, and sometimes a smaller object and a flower, to a tile of the landscape. The selection changes each time the
    /// tile repeats.
    /// </summary>
    void AddRandomProps(ParallaxingElement tile, float x)
    {
        tile.AddRandomOption(mayBeEmpty: false,
            AddProp(Toy.Tree(new(0x8FAE4E)), x, 5.4f, sound: "sfx_leaves_rustle", scale: 1.25f),
            AddProp(Toy.AppleTree(), x, 5, sound: "sfx_leaves_rustle", scale: 1.1f),
            AddProp(Toy.Poplar(), x, 5.8f, sound: "sfx_leaves_rustle", scale: 1.2f));
        tile.AddRandomOption(mayBeEmpty: true,
            AddProp(Toy.HayRoll(), x + 2, 4.3f, sound: "sfx_hay_rustle"),
            AddProp(Toy.Bush(), x + 2, 4, sound: "sfx_leaves_rustle"),
            AddProp(Toy.Animal("sheep"), x + 2, 4.1f, sound: "vo_sheep", yaw: 205),
            AddProp(Toy.Sunflower(), x + 1.8f, 3.8f, sound: "sfx_leaves_rustle", scale: 1.1f));
        tile.AddOptional(AddProp(Toy.Flower(), x + 1.1f, -2.3f, sound: "sfx_flower_pop", scale: .6f));
    }

    /// <summary>Adds an object to a tile of the landscape, which plays a sound when it is tapped.</summary>
    SceneObject AddProp(Toy toy, float x, float z, string sound, float scale = 1, float yaw = 0) =>
        Add(toy, new(x, 0, z), yaw, scale).AddTapResponse(sound).Object;

    FireTruck AddTruck()
    {
        var root = Add("Fire truck", new(-.6f, 0, LaneZ));
        using var _ = WithParent(root.Transform);
        var toy = Add(TruckToys.Truck, yaw: 90);
        AddTruckColliders(root);

        var truck = root.Add<FireTruck>();
        game.fireTruck = truck;
        truck.game = game;
        truck.animator = toy.Require<Animator>();
        AddTruckSounds(truck);
        AddTruckParticles(truck);
        truck.vehicleArrivePoint = AddStoppingPlace("Parking place", 0);
        truck.tapDrivePos = AddStoppingPlace("A little ahead", .55f);
        truck.sirenPos = AddStoppingPlace("Far ahead", 1.1f);

        root.Add<RoadBounce>(bounce =>
        {
            bounce.fireTruck = truck;
            bounce.fireTruckAnimator = truck.animator;
        });
        Add("Wheels").Add<WheelController>(wheels =>
        {
            wheels.game = game;
            foreach (float x in new[] { TruckToys.BackWheelX, TruckToys.FrontWheelX })
            {
                float radius = TruckToys.WheelRadius * ToyScale;
                wheels.Object.AddTouchArea(radius, new(x * ToyScale, radius, -1.25f));
            }
        });
        AddSiren();
        AddLights();
        AddDriver(truck);
        AddLadder();
        return truck;
    }

    /// <summary>Adds the colliders of the fire engine. They leave out the cab window, so that the player can tap the driver.</summary>
    void AddTruckColliders(SceneObject root)
    {
        const float PerchHalfLength = 1.45f;
        // Colliders for the rear body, the lower part of the cab, the roof of the cab, and the box behind the cab.
        AddBox(back: TruckToys.BackX, front: 1.7f, bottom: .9f, top: TruckToys.DeckHeight);
        AddBox(back: 1.7f, front: TruckToys.FrontX, bottom: .9f, top: 3.05f);
        AddBox(back: 1.6f, front: 5.6f, bottom: 5.5f, top: 6.2f);
        AddBox(back: TruckToys.PerchX - PerchHalfLength, front: TruckToys.PerchX + PerchHalfLength,
            bottom: TruckToys.DeckHeight, top: TruckToys.PerchHeight);

        void AddBox(float back, float front, float bottom, float top)
        {
            Vector3 size = new(front - back, top - bottom, 2 * TruckToys.HalfWidth);
            Vector3 centre = new((back + front) / 2, (bottom + top) / 2, 0);
            root.WithBoxCollider(size * ToyScale, centre * ToyScale);
        }
    }

    void AddTruckSounds(FireTruck truck)
    {
        truck.aSourceLoop = truck.Object.AddChild("Engine").AddSoundLoop(FindSound("truck_engine_driving_loop"));
        truck.aSourceLoop.Pitch = .82f;
        truck.aSourceOneShot = truck.Object.Add<SoundSource>();
        truck.arrivedClip = FindSound("truck_hiss_puff");
        truck.beepBeepClip = FindSound("truck_horn_beep");
        truck.ftBrake = FindSound("tyres_skid_short");
    }

    void AddTruckParticles(FireTruck truck)
    {
        truck.brakeParticles = [AddTyreSmoke(TruckToys.BackWheelX, scale: 1), AddTyreSmoke(TruckToys.FrontWheelX, scale: .8f)];
        truck.particleStationary = AddSmoke(new(TruckToys.BackX * ToyScale - .1f, .25f, -.5f), scale: .6f);
        truck.particleStationary.Loops = true;
        truck.particleStationary.Bursts.Clear();

        // The smoke is on the road in front of the tyre, because the wheel would hide it otherwise.
        ParticleSystem AddTyreSmoke(float wheelX, float scale) =>
            AddSmoke(new(wheelX * ToyScale - .35f, .1f, -TruckToys.HalfWidth * ToyScale - .4f), scale);

        ParticleSystem AddSmoke(Vector3 position, float scale)
        {
            var smoke = AddBurst(ParticleEffect.Smoke, position, truck.Transform, scale, seconds: .4f);
            smoke.Rate = 0;
            smoke.Bursts.Add(new(0, 9));
            smoke.Lifetime = (.7f, 1.3f);
            return smoke;
        }
    }

    /// <summary>Adds a fixed position at which the fire engine can stop.</summary>
    /// <param name="distanceAhead">Distance from the initial position of the fire engine, in units.</param>
    Transform AddStoppingPlace(string name, float distanceAhead)
    {
        var place = AddMarker(name, new(distanceAhead, 0, 0), yaw: 0);
        place.Parent = null;
        return place;
    }

    void AddLadder()
    {
        const float Length = TruckToys.LadderLength;
        var ladder = Add("Ladder", new(TruckToys.LadderPivotX * ToyScale, TruckToys.DeckHeight * ToyScale + .3f, .72f));
        ladder.AddChild("Rungs", scale: ToyScale).WithModel(TruckToys.Ladder);
        ladder.WithBoxCollider(new(Length * ToyScale, .7f, .6f), new(Length / 2 * ToyScale, 0, 0));
        ladder.Add<LadderPivot>(pivot => pivot.creak = ladder.AddSoundLoop(FindSound("crank_loop")));
    }

    void AddSiren()
    {
        const float SirenX = 3.2f;
        const float SirenHeight = TruckToys.RoofHeight + .28f;
        var roofLight = Add("Siren", new(SirenX * ToyScale, SirenHeight * ToyScale, 0));
        roofLight.AddChild("Lights", scale: ToyScale).WithModel(TruckToys.Siren);
        roofLight.AddTouchArea(new Vector3(1.1f, .75f, 1.5f), new(0, .25f, 0));
        roofLight.Add<SirenController>(siren =>
        {
            game.fireTruck.siren = siren;
            siren.game = game;
            siren.audioSource = roofLight.Add<SoundSource>();
            siren.sirenAudio = FindSound("long_siren");
            siren.sirenLights = MakeTemplate(roofLight.AddChild("Blue light", new(0, .4f, -.3f)));
            siren.sirenLights.Add<Glow>(static glow =>
            {
                glow.Colour = Palette.Ocean.Mix(Palette.Sky, .35f);
                glow.Radius = 1.9f;
                glow.Range = 5;
            });
            siren.sirenLights.Add<Blinking>();
        });
    }

    void AddLights()
    {
        var lamps = Add("Headlights", new(TruckToys.FrontX * ToyScale, 1.05f, 0));
        lamps.AddTouchArea(new Vector3(.45f, .8f, 2.3f), new(-.05f, 0, -.1f));
        var beam = MakeTemplate(lamps.AddChild("Beam", new(.1f, 0, -.55f), scale: ToyScale));
        beam.AddRenderer(TruckToys.Beam).Opacity = .38f;
        game.frontLights = lamps.Add<FrontLights>(frontLights =>
        {
            frontLights.frontLightSprites = beam;
            frontLights.aSource = lamps.Add<SoundSource>();
            frontLights.lightOn = FindSound("switch_on");
            frontLights.lightOff = FindSound("switch_off");
        });
    }

    void AddDriver(FireTruck truck)
    {
        var position = new Vector3(TruckToys.DriverX * ToyScale, (TruckToys.DriverHeight + .35f) * ToyScale, -.15f);
        var person = Add(Toy.Person(Characters.Pibbet), position, yaw: 145, scale: 1.05f);
        person.Require<Animator>().SetBool("IsSitting", true);
        truck.driver = person.Add<FireTruckDriver>(driver =>
        {
            driver.animator = person.Require<Animator>();
            driver.animator.Controller = RescueAnimators.Driver;
            driver.aSource = person.Add<SoundSource>();
            driver.hiClip = FindSound("vo_character_hello");
            driver.attentionAudio = FindSound("vo_character_calling");
            driver.beepHorn = FindSound("truck_horn_honk");
        });
    }

    void AddFiremen(FireTruck truck)
    {
        // The firemen on the fire engine are children of its body, so that they move with its suspension.
        var truckBody = truck.animator.Require<RiggedModelRenderer>()[Joint.Body]!;
        var corvane = AddCorvane(truck, truckBody);
        AddDurrin(truckBody);
        truck.Object.RequireInChildren<LadderPivot>(includeInactive: true).firemanCorvane = corvane;
    }

    CorvaneController AddCorvane(FireTruck truck, Transform truckBody)
    {
        var corvane = AddFireman<CorvaneController>(Characters.Corvane, new(4.7f, 0, VergeZ), yaw: 250);
        game.firemanCorvane = corvane;
        corvane.firetruckAttachPoint = AddMarker("Corvane's place", new(.35f, TruckToys.DeckHeight, -4.7f), yaw: 140, parent: truckBody);
        corvane.startLift = .5f;
        corvane.particleWater =
        [
            AddWaterJet(corvane, angle: 9, speed: 12),
            AddWaterJet(corvane, angle: 14, speed: 9.6f),
            AddWaterJet(corvane, angle: 22, speed: 7.2f),
        ];
        game.corvaneStart = AddMarker("Corvane's start", new(3.4f, 0, VergeZ), yaw: 200);
        corvane.runningLookTarget = truck.Transform;
        var path = Add<Paths.WayPath>(name: "Corvane's path");
        path.points = [new(4.7f, 0, VergeZ), new(2.4f, 0, VergeZ - .2f), new(-.6f, 0, VergeZ - .2f), new(-3, 0, VergeZ)];
        corvane.pathFollower = Add<CorvanePathFollower>(name: "Corvane's way");
        corvane.pathFollower.path = path;
        corvane.pathFollower.pathFollower = corvane.Transform;
        corvane.pathFollower.rotateToPath = true;
        return corvane;
    }

    void AddDurrin(Transform truckBody)
    {
        var durrin = AddFireman<DurrinController>(Characters.Durrin, new(-3.7f, 0, VergeZ), yaw: 160);
        game.firemanDurrin = durrin;
        durrin.firetruckAttachPoint =
            AddMarker("Durrin's place", new(-.2f, TruckToys.PerchHeight, TruckToys.PerchX), yaw: -12, parent: truckBody);
        durrin.startLift = .35f;
        durrin.emission = 50;
        durrin.emissionFade = 150;
        durrin.nozzleRest = AddMarker("Nozzle's rest", new(-.2f, TruckToys.PerchHeight + .2f, -1), yaw: 0, parent: truckBody);
        var jet = AddWaterJet(durrin, angle: 4, speed: 12);
        durrin.particleWater = [jet];
        jet.CollisionLayers = 1u << PoliceLayer;
        jet.Hit += (_, _) => game.policeBike.HitByWater();
        AddHose(durrin, truckBody);
    }

    void AddHose(DurrinController durrin, Transform truckBody)
    {
        var hoseEnd = durrin.nozzle.Object.AddChild("Hose", new(0, 0, -.1f));
        hoseEnd.Add<LineRenderer>(static line =>
        {
            line.IsTube = true;
            line.Colour = Palette.Honey;
        });
        hoseEnd.Add<Hose>(hose =>
        {
            hose.hoseAnchor = AddMarker("Hose anchor", new(.6f, TruckToys.DeckHeight + .2f, -2.4f), yaw: 0, parent: truckBody);
            hose.isFlowing = () => durrin.IsSquirtingWater;
            hose.gulpsAmount = 2;
            hose.gulpMagnitude = 2;
            hose.gulpInterval = .75f;
            hose.hoseElasticity = .1f;
            hose.bend = .35f;
        });
    }

    T AddFireman<T>(Appearance appearance, Vector3 position, float yaw) where T : TruckFireman, new()
    {
        var fireman = AddRoundPerson<T>(appearance, position, yaw, moves: RescueAnimators.Fireman);
        fireman.game = game;
        fireman.shoutClip = FindSound("vo_character_woohoo");
        fireman.jumpClip = FindSound("sfx_jump");
        fireman.characterWOWNoises = [FindSound("vo_character_wow"), FindSound("vo_character_weee"), FindSound("vo_character_yeah")];
        fireman.audioSourceLoop = fireman.Object.AddChild("Water").AddSoundLoop(FindSound("water_hose_loop"));
        fireman.hand = AddMarker("Grip", new(0, -.2f, .06f), parent: fireman.Require<RiggedModelRenderer>()[Joint.HandRight]);
        fireman.hand.LocalRotation = Angle.Euler(90, 0, 0);
        fireman.nozzle = fireman.hand.Object.AddChild("Nozzle").WithModel(FireToys.Nozzle).Transform;
        return fireman;
    }

    /// <summary>Adds a jet of water to the end of a fireman's nozzle.</summary>
    /// <param name="angle">Spread angle of the jet, in degrees.</param>
    /// <param name="speed">Mean speed of the drops, in units per second.</param>
    ParticleSystem AddWaterJet(TruckFireman fireman, float angle, float speed)
    {
        var jet = AddBurst(ParticleEffect.Fountain, new(0, 0, .75f), fireman.nozzle);
        jet.Transform.LocalRotation = Quaternion.Identity;
        jet.Rate = 0;
        jet.Shape = EmissionShape.Cone(angle, radius: .04f);
        jet.Speed = (speed * .95f, speed * 1.05f);
        jet.Size = (.3f, .5f);
        jet.Lifetime = (1.1f, 1.5f);
        jet.Gravity = 12;
        jet.StartColourChoices = [Palette.Sky.Mix(Palette.Milk, .35f), Palette.Sky.Mix(Palette.Milk, .7f)];
        return jet;
    }

    void AddPolice()
    {
        var root = Add("PoliceBike_Parent_Script", new(-12, 0, PoliceLaneZ));
        var bikeHolder = root.AddChild("Bike");
        var bike = Add(Toy.Motorbike(Palette.Ocean, Palette.Milk), yaw: 90, scale: 1.15f, parent: bikeHolder.Transform);
        bike.Require<Animator>().Controller = RescueAnimators.Bike;
        var rider = AddRider(bike);
        AddWaterDetector(root);
        game.policeBike = root.Add<PoliceBike>(policeBike =>
        {
            policeBike.game = game;
            policeBike.bikeChild = bikeHolder;
            policeBike.animator = bike.Require<Animator>();
            policeBike.policeman = rider.AddCharacter<PolicemanOnBike>();
            policeBike.splash = AddBurst(ParticleEffect.Splash, new(-.35f, 1.3f, -.4f), bikeHolder.Transform, seconds: .3f);
            policeBike.arrivePosition = AddMarker("Beside the engine", new(4.7f, 0, PoliceLaneZ), yaw: 0);
            policeBike.aSourceOneShotMan = rider.Require<SoundSource>();
            policeBike.aSourceOneShotBike = root.Add<SoundSource>();
            policeBike.aSourceLoopBike = root.AddChild("Engine").AddSoundLoop(FindSound("motorbike_engine_loop"));
            policeBike.aSourceLoopBike.Pitch = 1.45f;
            policeBike.revClip = FindSound("motorbike_rev");
            policeBike.greetingClip = FindSound("vo_character_hello");
            policeBike.cheerClip = FindSound("vo_character_woohoo");
            policeBike.policemanHitByWaterSounds = [FindSound("vo_character_gasp"), FindSound("vo_character_laugh")];
        });
    }

    SceneObject AddRider(SceneObject bike)
    {
        var rider = Add(Toy.RoundPerson(Characters.PoliceOfficer), scale: .88f, parent: bike.Require("Seat").Transform);
        var animator = rider.Require<Animator>();
        animator.Controller = RescueAnimators.Rider;
        animator.SetBool("isDriving", true);
        return rider;
    }

    /// <summary>
    /// Adds the trigger on the police bike that the water hits. It is large, because it is difficult for the player to aim.
    /// </summary>
    static void AddWaterDetector(SceneObject bike)
    {
        var skin = bike.AddChild("Skin");
        skin.Layer = PoliceLayer;
        skin.WithBoxCollider(new(2.4f, 2.4f, 4.4f), new(0, 1.2f, -1), isTrigger: true);
    }

    void AddSlider(FireTruck truck)
    {
        const float Length = 560;
        var canvas = AddCanvas("Progress", new(1280, 720));
        var slider = canvas.Add<FireTrucKSliderUI>();
        game.slider = slider;
        slider.fireTruck = truck;
        slider.trackLength = Length;
        slider.shownY = 272;
        slider.hiddenY = 470;
        slider.bar = canvas.Rect.AddChild("Bar", new(Length, 40));
        slider.filling = slider.bar.AddProgressBar("Way", Palette.Poppy, new(Length, 34));
        slider.checkerdFlag = slider.bar.AddChild("Flag", new(74), new(Length / 2 + 16, 18)).Object;
        slider.checkerdFlag.Add<UiImage>(static flag =>
        {
            flag.Texture = FinishFlag.Picture;
            flag.ReceivesTouches = false;
        });
        slider.handle = slider.bar.AddChild("Engine", new(112, 84), new(-Length / 2, 16));
        // Receives touches on the small fire engine, because players try to drag it. Such a drag must not change the sub-scene.
        slider.handle.Add<UiImage>(static engine =>
            engine.Texture = new Portrait(Toy.FireEngine()) { Width = 192, Height = 144, Yaw = 90, Pitch = 4 }.CreateTexture());
    }
}
