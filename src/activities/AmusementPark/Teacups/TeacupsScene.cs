using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>
/// Violet dusk and strings of lamps: three giant cups on a turntable, riders who wait, and balloons in the colours of the cups.
/// </summary>
sealed class TeacupsScene : ParkPlace
{
    const float CupDistance = 1.62f;
    const float Table = TeacupToys.TableHeight / 2;

    static readonly Vector3 middle = new(-.2f, 0, .6f);

    static readonly Appearance[] cast =
    [
        Characters.Zuri, Characters.Noor, Characters.Amara, Characters.Leo, Characters.Grandmother, Characters.BearChild,
        Characters.Pirate, Characters.Princess,
    ];

    static readonly Colour[] cupColours = [Palette.Poppy, Palette.Sky, Palette.Honey];

    SpinningTeacupsSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 5.3f, -11.2f), new(0, .85f, -.35f));
        SetSoundscape("fairground", around: "fair");
        LightingZone.Lighting = LightingPresets.BlueHour;
        Add(new LandBackdrop(Pattern.Slabs(new(0x9A88C8)), Skyline.Trees(new(0x5B4A94), new(0x6D5BA8))));
        game = AddController<SpinningTeacupsSceneController>();
        game.oneShotAudio = game.Object.Add<SoundSource>();
        game.gearClickAudio = FindSound("gear_click");
        game.balloonAndCupColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];
        game.distractorColors = [Palette.Milk, Palette.Cocoa];
        AddSurroundings();
        Ride();
        AddBalloons();
        AddDesk();
        AddRiders();
    }

    void AddSurroundings()
    {
        Add(Toy.FerrisWheel(new(0x7C6AB8)), new(4.6f, 0, 7), scale: 1.1f).WithTapResponse("ferris_wheel_on_tap", "Work");
        foreach (float x in (float[])[-4.4f, 4.4f]) Add(Toy.FairyLights(), new(x, 3.3f, 3.4f), scale: 1.4f);
        // The brightest place of the evening.
        Add("Lamplight", middle + new Vector3(0, 3.4f, -1.6f))
            .Add<Glow>(static glow => (glow.Range, glow.Intensity, glow.Radius) = (7, .9f, 0));
        game.train = AddTrain(new(0, 0, 4.6f), Palette.Lagoon);
    }

    void Ride()
    {
        var table = Add("Turntable", middle);
        Add(TeacupToys.Turntable, parent: table.Transform);
        table.Touchable(new Vector3(5.4f, .35f, 5.4f), new(0, .15f, 0));
        var small = Add("Small gear", middle + new Vector3(3.66f, 0, -.4f));
        Add(TeacupToys.SmallGear, parent: small.Transform);
        small.Touchable(new Vector3(2, .7f, 2), new(0, .3f, 0));
        var large = Gear(table, 36);
        game.ride = Add<SpinningTeacupRide>(middle);
        (game.ride.largeGear, game.ride.smallGear) = (large, Gear(small, 12));
        large.connected = [game.ride.smallGear];
        game.ride.smallGear.connected = [large];
        game.ride.seats = [.. Enumerable.Range(0, 3).Select(i => AddCup(table, i * 120))];
        game.teacups = [.. game.ride.seats];
    }

    static AP_Gear Gear(SceneObject sceneObject, int teeth) => sceneObject.Add<AP_Gear>(gear =>
    {
        gear.teeth = teeth;
        // The ride itself ends each turn with a cup in front.
        gear.allowFreeRotation = false;
    });

    SpinningTeacup AddCup(SceneObject table, float angle)
    {
        var way = Angle.Euler(0, -angle, 0);
        var cup = Add("Cup", Vector3.Transform(new(0, Table, -CupDistance), way), parent: table.Transform);
        // Whoever sits in it belongs to it.
        cup.Touchable(.95f, new(0, .75f, 0));
        cup.Add<MobbiTouchInput>().isDraggable = false;
        Add(TeacupToys.Saucer, parent: cup.Transform);
        var visual = Add(TeacupToys.Cup, parent: cup.Transform);
        return cup.Add<SpinningTeacup>(it =>
        {
            it.attachPoint = Seat<AttachPoint>("Seat", new(0, .3f, 0), yaw: 0, parent: cup.Transform);
            it.attachPoint.snapDistance = .15f;
            it.material = visual.Add<KiroPlasticMaterial>();
            it.frontRotation = angle;
            it.ride = game.ride;
            it.tapAudioId = "teacup_spin";
            it.celebrationParticle = ParticleEffect.Sparkles.Instantiate(cup.Transform, new(0, .9f, 0)).Require<ParticleSystem>();
            it.celebrationParticle.Rate = 0;
            it.celebrationParticle.Size = (.6f, 1.2f);
            it.spawnParticles = [Burst(ParticleEffect.Stars, new(0, .9f, 0), cup.Transform)];
        });
    }

    void AddBalloons()
    {
        var balloon = AddBalloon(HoldPosition.RightHand, 1.3f);
        balloon.draggingPlane = new(0, 0, -1.6f);
        game.balloonSpawners = [.. new[] { (-1.6f, -3.7f), (-2.45f, -3.4f), (-3.25f, -3), (-.75f, -3.9f) }.Select(at =>
        {
            var stand = Add(TeacupToys.Stand, new(at.Item1, 0, at.Item2), name: "Balloon stand");
            return stand.Add<TeacupBalloonSpawner>(it =>
            {
                it.balloonPoint = Seat<AttachPoint>("Balloon", new(0, .8f, 0), yaw: 90, isSeat: false, parent: stand.Transform);
                it.balloonPrefab = balloon;
                it.oneShotAudio = stand.Add<SoundSource>();
                it.inflateAudio = FindSound("balloon_inflate");
            });
        })];
    }

    void AddDesk()
    {
        var desk = Add(TeacupToys.Desk, new(-3.7f, 0, 3.1f), yaw: 12, name: "Light desk");
        desk.Touchable(new Vector3(2.6f, 3, 1.8f), new(0, 1.5f, 0));
        var button = desk.AddChild("Button");
        button.AddPart("Knob", TeacupToys.Button);
        var lamp = desk.AddPart("Lamp", TeacupToys.Lamp, new(-.6f, 1.6f, 0));
        var star = desk.AddPart("Star", TeacupToys.Star, new(.5f, 2.4f, 0));
        game.lightBrick = desk.Add<SpinningTeacupLightBrick>(it =>
        {
            it.button = button.Transform;
            it.lamps = [lamp.Add<KiroPlasticMaterial>()];
            it.stars = [star.Add<KiroPlasticMaterial>()];
            it.glow = desk.AddChild("Glare", new(0, 2.4f, -.6f)).Add<Glow>(static glow => glow.Range = 6);
            it.colours = [.. cupColours.Zip([Palette.Honey, Palette.Blossom, Palette.Lime],
                (lamp, star) => StarColours.Create(desk.Transform, new(0, 2.4f, 0), lamp, star))];
        });
    }

    void AddRiders()
    {
        game.queuePoint = Mark("Queue", new(1.9f, 0, -2.6f));
        game.jumpOutPoint = Mark("Way out", new(-3.3f, 0, 1.9f));
        game.exitPoint = Mark("Exit", new(-8, 0, 1.9f));
        game.dragXPositions = [-2.6f, -2.6f, -2.6f];
        game.castOfCharacters = [.. cast.Select(appearance =>
        {
            var person = Add(Toy.Person(appearance), new(9, 0, -2.6f), yaw: -90);
            person.Add<BalloonHoldingBehavior>();
            var rider = person.WithFigure<TeacupTottle>();
            rider.balloonHoldPoints = person.GetAllBelow<PropHoldPoint>(inactive: true)
                .FindAll(static hand => hand.holdPosition == HoldPosition.RightHand);
            foreach (var hand in rider.balloonHoldPoints) hand.snapDistance = .15f;
            rider.AddAttachPoints(game.ride.seats.Select(static cup => cup.attachPoint));
            return rider;
        })];
        game.photographerEntryPoint = Mark("Where photos are taken", new(3.7f, 0, 1.9f));
        game.photographerExitPoint = Mark("Where the photographer waits", new(9, 0, 1.9f));
        game.photographer = AddPhotographer(new(9, 0, 1.9f),
            this.AddPhotoCamera(middle + new Vector3(0, 2.4f, -5), middle + new Vector3(0, .9f, 0)),
            this.AddPhotoCamera(middle + new Vector3(-2.6f, 1.6f, -4), middle + new Vector3(0, .9f, 0)));
    }
}
