using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>Teacup ride at dusk: three cups on a turntable, waiting riders, and balloons in the colours of the cups.</summary>
sealed class TeacupsScene : ParkSubScene
{
    const float CupDistance = 1.62f;
    const float CupHeight = TeacupToys.TableHeight / 2;

    static readonly Vector3 rideCentre = new(-.2f, 0, .6f);

    static readonly Appearance[] cast =
    [
        Characters.Zuri, Characters.Noor, Characters.Amara, Characters.Leo, Characters.Grandmother, Characters.BearChild,
        Characters.Pirate, Characters.Princess,
    ];

    SpinningTeacupsSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 5.3f, -11.2f), new(0, .85f, -.35f));
        SetSoundscape("fairground", ambience: "fair");
        LightingZone.Lighting = LightingPresets.BlueHour;
        Add(new LandBackdrop(Pattern.Slabs(new(0x9A88C8)), Skyline.Trees(new(0x5B4A94), new(0x6D5BA8))));
        game = AddController<SpinningTeacupsSceneController>();
        game.oneShotAudio = game.Object.Add<SoundSource>();
        game.gearClickAudio = FindSound("gear_click");
        game.balloonAndCupColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];
        game.distractorColors = [Palette.Milk, Palette.Cocoa];
        AddSurroundings();
        AddRide();
        AddBalloons();
        AddDesk();
        AddRiders();
        AddPhotographer();
    }

    void AddSurroundings()
    {
        Add(Toy.FerrisWheel(new(0x7C6AB8)), new(4.6f, 0, 7), scale: 1.1f).AddTapResponse(sound: "ferris_wheel_on_tap", movement: "Work");
        foreach (float x in (float[])[-4.4f, 4.4f]) Add(Toy.FairyLights(), new(x, 3.3f, 3.4f), scale: 1.4f);
        // This light makes the ride the brightest part of the scene.
        Add("Lamplight", rideCentre + new Vector3(0, 3.4f, -1.6f)).Add<Glow>(static glow =>
        {
            glow.Range = 7;
            glow.Intensity = .9f;
            glow.Radius = 0;
        });
        game.train = this.AddTrain(new(0, 0, 4.6f), Palette.Lagoon);
    }

    void AddRide()
    {
        var table = Add("Turntable", rideCentre);
        Add(TeacupToys.Turntable, parent: table.Transform);
        table.AddTouchArea(new Vector3(5.4f, .35f, 5.4f), new(0, .15f, 0));
        var smallGearObject = Add("Small gear", rideCentre + new Vector3(3.66f, 0, -.4f));
        Add(TeacupToys.SmallGear, parent: smallGearObject.Transform);
        smallGearObject.AddTouchArea(new Vector3(2, .7f, 2), new(0, .3f, 0));
        var largeGear = AddGear(table, TeacupToys.TableTeeth);
        var ride = Add<SpinningTeacupRide>(rideCentre);
        game.ride = ride;
        var smallGear = AddGear(smallGearObject, TeacupToys.SmallGearTeeth);
        ride.largeGear = largeGear;
        ride.smallGear = smallGear;
        largeGear.connected = [smallGear];
        smallGear.connected = [largeGear];
        ride.seats = [AddCup(table, angle: 0), AddCup(table, angle: 120), AddCup(table, angle: 240)];
        game.teacups = [.. ride.seats];
    }

    static AP_Gear AddGear(SceneObject sceneObject, int teeth) => sceneObject.Add<AP_Gear>(gear =>
    {
        gear.teeth = teeth;
        // After each drag, the ride turns the nearest cup to the front.
        gear.allowFreeRotation = false;
    });

    /// <summary>Adds a teacup to the turntable.</summary>
    /// <param name="angle">Rotation of the turntable that brings the cup to the front, in degrees.</param>
    SpinningTeacup AddCup(SceneObject table, float angle)
    {
        var rotation = Angle.Euler(0, -angle, 0);
        var position = Vector3.Transform(new(0, CupHeight, -CupDistance), rotation);
        var sceneObject = Add("Cup", position, parent: table.Transform);
        // The touch area includes the rider.
        sceneObject.AddTouchArea(.95f, new(0, .75f, 0));
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
        Add(TeacupToys.Saucer, parent: sceneObject.Transform);
        var model = Add(TeacupToys.Cup, parent: sceneObject.Transform);
        return sceneObject.Add<SpinningTeacup>(cup =>
        {
            cup.attachPoint = AddAttachPoint<AttachPoint>("Seat", new(0, .3f, 0), yaw: 0, parent: sceneObject.Transform);
            cup.material = model.Add<KiroPlasticMaterial>();
            cup.frontRotation = angle;
            cup.ride = game.ride;
            cup.tapAudioId = "teacup_spin";
            cup.celebrationParticle = AddSparkles(sceneObject.Transform);
            cup.spawnParticles = [AddBurst(ParticleEffect.Stars, new(0, .9f, 0), sceneObject.Transform)];
        });
    }

    static ParticleSystem AddSparkles(Transform cup)
    {
        var sparkles = ParticleEffect.Sparkles.Instantiate(cup, new(0, .9f, 0)).Require<ParticleSystem>();
        sparkles.Rate = 0;
        sparkles.Size = (.6f, 1.2f);
        return sparkles;
    }

    void AddBalloons()
    {
        var balloonPrefab = this.AddBalloon(HoldPosition.RightHand, size: 1.3f);
        balloonPrefab.draggingPlane = new(0, 0, -1.6f);
        game.balloonSpawners =
        [
            AddBalloonStand(x: -1.6f, z: -3.7f, balloonPrefab),
            AddBalloonStand(x: -2.45f, z: -3.4f, balloonPrefab),
            AddBalloonStand(x: -3.25f, z: -3, balloonPrefab),
            AddBalloonStand(x: -.75f, z: -3.9f, balloonPrefab),
        ];
    }

    TeacupBalloonSpawner AddBalloonStand(float x, float z, BaseProp balloonPrefab)
    {
        var stand = Add(TeacupToys.Stand, new(x, 0, z), name: "Balloon stand");
        return stand.Add<TeacupBalloonSpawner>(spawner =>
        {
            spawner.balloonPoint = AddAttachPoint<AttachPoint>("Balloon", new(0, .8f, 0), yaw: 90, isSeat: false, parent: stand.Transform);
            spawner.balloonPrefab = balloonPrefab;
            spawner.oneShotAudio = stand.Add<SoundSource>();
            spawner.inflateAudio = FindSound("balloon_inflate");
        });
    }

    void AddDesk()
    {
        const float StarHeight = 2.4f;
        var desk = Add(TeacupToys.Desk, new(-3.7f, 0, 3.1f), yaw: 12, name: "Light desk");
        desk.AddTouchArea(new Vector3(2.6f, 3, 1.8f), new(0, 1.5f, 0));
        var button = desk.AddChild("Button");
        button.AddPart("Knob", TeacupToys.Button);
        var lamp = desk.AddPart("Lamp", TeacupToys.Lamp, new(-.6f, 1.6f, 0));
        var star = desk.AddPart("Star", TeacupToys.Star, new(.5f, StarHeight, 0));
        game.lightBrick = desk.Add<SpinningTeacupLightBrick>(light =>
        {
            light.button = button.Transform;
            light.lamps = [lamp.Add<KiroPlasticMaterial>()];
            light.stars = [star.Add<KiroPlasticMaterial>()];
            light.glow = desk.AddChild("Glare", new(0, StarHeight, -.6f)).Add<Glow>(static glow => glow.Range = 6);
            light.schemes =
            [
                CreateStarColours(Palette.Poppy, Palette.Honey),
                CreateStarColours(Palette.Sky, Palette.Blossom),
                CreateStarColours(Palette.Honey, Palette.Lime),
            ];
        });

        StarColours CreateStarColours(Colour lampColour, Colour starColour) =>
            StarColours.Create(desk.Transform, new(0, StarHeight, 0), lampColour, starColour);
    }

    void AddRiders()
    {
        game.queuePoint = AddMarker("Queue", new(1.9f, 0, -2.6f));
        game.jumpOutPoint = AddMarker("Exit point", new(-3.3f, 0, 1.9f));
        game.exitPoint = AddMarker("Exit", new(-8, 0, 1.9f));
        game.dragXPositions = [-2.6f, -2.6f, -2.6f];
        game.castOfCharacters = [.. cast.Select(AddRider)];
    }

    TeacupTottle AddRider(Appearance appearance)
    {
        var person = Add(Toy.Person(appearance), new(9, 0, -2.6f), yaw: -90);
        person.Add<BalloonHoldingBehavior>();
        var rider = person.AddFigure<TeacupTottle>();
        rider.balloonHoldPoints = person.GetAllInChildren<PropHoldPoint>(includeInactive: true)
            .FindAll(static hand => hand.holdPosition == HoldPosition.RightHand);
        rider.AddAttachPoints(game.ride.seats.Select(static cup => cup.attachPoint));
        return rider;
    }

    void AddPhotographer()
    {
        Vector3 exit = new(9, 0, 1.9f);
        game.photographerEntryPoint = AddMarker("Photographer entry point", new(3.7f, 0, 1.9f));
        game.photographerExitPoint = AddMarker("Photographer exit point", exit);
        var target = rideCentre + new Vector3(0, .9f, 0);
        var frontCamera = this.AddPhotoCamera(rideCentre + new Vector3(0, 2.4f, -5), target);
        var sideCamera = this.AddPhotoCamera(rideCentre + new Vector3(-2.6f, 1.6f, -4), target);
        game.photographer = AddPhotographer(exit, frontCamera, sideCamera);
    }
}
