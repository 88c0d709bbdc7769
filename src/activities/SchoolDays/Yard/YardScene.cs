using Mobbi.Paths;
using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Sub-scene of the school yard, with a climbing whale, a see-saw, a swing and a rocket.</summary>
sealed class YardScene : SchoolSubScene
{
    const float WallZ = 5.2f;

    /// <summary>Distance from the centre of the yard at which figures wait off the screen between breaks, in units.</summary>
    const float OffscreenX = 10;

    static readonly AnimatorController birdController =
        AnimalControllers.Animal.WithAliases("TapReact = Call", "Flying = isFlying", "Bounce = Jump");

    SceneController_BELL controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5, -11.9f), new(0, 1.62f, .4f));
        SetSoundscape(tune: null, ambience: "yard");
        controller = AddController<SceneController_BELL>();
        controller.music = controller.Object.AddChild("Music").Add<SoundSource>(static music => music.Loops = true);
        AddGround();
        AddWhale(new(2.15f, 0, 1.9f), scale: 1.08f);
        AddRocket(new(-5, 0, 3.9f));
        AddSwing(new(-2, 0, 4.1f));
        AddSeeSaw(new(-3.1f, 0, -.9f));
        AddHopscotch();
        AddDisco();
        AddPeople();
        AddBird();
        AddOverlay();
        controller.celebration = AddConfettiCannons();
    }

    void AddGround()
    {
        Add(new FloorPanel(Pattern.Plain(new(0xF49C84))) { BackZ = 2 * WallZ });
        Add(new FloorPanel(Pattern.Plain(new(0xFBBBA2))) { Width = 80, FrontZ = -16, BackZ = -5.6f, IsSolid = false }, new(0, .03f, 0));
        // The chalk drawing is only visible on tall screens.
        Add("Chalk", new(0, .04f, -5.1f), new(90, 0, 0)).AddRenderer(YardToys.ChalkDrawing, new Vector2(9, 2.7f), order: -5);
        Add(new WallPanel(Pattern.Bricks(new(0xE8B496), new(0xF4D2BC))) { Height = 7.2f, Trim = new(0xFBEBDD) }, new(0, 0, WallZ));
        Add(Skyline.Trees(new(0x8FCFA0), new(0xB8E0D8)) with { Width = 120 }, new(0, -.6f, 36));
    }

    void AddWhale(Vector3 position, float scale)
    {
        var root = Add("Whale", position);
        root.Transform.Sizing = Sizing.Toy;
        root.Transform.LocalScale = new(scale);
        var body = root.AddPart("Body", YardToys.Whale).WithBoxCollider(new(6.4f, 3.8f, 3.2f), new(.2f, 1.9f, .4f));
        body.AddTouchArea(YardToys.HeadRadius, YardToys.HeadCentre);
        body.AddTapResponse(sound: "vo_whale");
        var whale = root.Add<WhaleController_BELL>();
        controller.whaleSlide = whale;
        whale.path = root.AddChild("Chute", new(0, .3f, 0)).Add<WayPath>(static path => path.points = YardToys.SlidePath);
        whale.slideAttachpoint = AddSeat<AttachPoint>("Top of the slide", YardToys.SlideTop, triggersSit: false, parent: root.Transform);
        whale.finAttachpoint = AddSeat<AttachPoint>("Fin", YardToys.FinSeatPosition, parent: root.Transform);
        AddTail(whale);
        AddHatch(whale);
        AddBubbles(whale);
        AddFountain(whale);
    }

    void AddTail(WhaleController_BELL whale)
    {
        var tail = whale.Object.AddPart("Tail", YardToys.Flukes, YardToys.TailPivot).WithBoxCollider(new(4.6f, 1.6f, 1.8f), new(0, .1f, 0));
        whale.tailTransform = tail.Transform;
        tail.Add<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) whale.OnTappedTail();
        };
        whale.tailAttachpoints = [AddTailSeat(-1.25f), AddTailSeat(1.25f)];

        AttachPoint AddTailSeat(float x) => AddSeat<AttachPoint>("Fluke", new(x, .75f, 0), parent: tail.Transform);
    }

    void AddHatch(WhaleController_BELL whale)
    {
        var hatch = whale.Object.AddChild("Hatch", YardToys.HatchCentre);
        var panel = hatch.AddPart("Leaf", YardToys.HatchLid, new(-YardToys.HatchRadius, 0, -.1f));
        hatch.AddTouchArea(new Vector3(2, 2, .8f));
        whale.door = hatch.Add<TappableWindowOrDoor>(door =>
        {
            door.swingingTransform = panel.Transform;
            door.openRotation = new(0, 115, 0);
        });
    }

    void AddBubbles(WhaleController_BELL whale)
    {
        whale.bubbleRespawn = whale.Object.AddChild("Bubbles", YardToys.HatchCentre.Add(z: -.4f)).Transform;
        whale.bubbleTemplate = MakeTemplate(Add("Bubble")).AddPoppableBubble<PoppableBubble_BELL>(width: 5);
        whale.bubbleTemplate.finalScaleMultiplier = (.15f, .3f);
        whale.bubbleTemplate.emissionRange = 1;
        whale.bubbleTemplate.floatUpDistance = (3, 6.5f);
    }

    void AddFountain(WhaleController_BELL whale)
    {
        var fountain = Add(ParticleEffect.Fountain, YardToys.BlowholePosition, scale: .5f, parent: whale.Transform);
        var water = fountain.Require<ParticleSystem>();
        water.Prewarms = false;
        water.Loops = false;
        water.PlaysOnStart = false;
        water.Duration = .9f;
        whale.waterVFX = [water];
    }

    void AddRocket(Vector3 position)
    {
        Add("Pad", position).AddRenderer(YardToys.LaunchPad).Transform.Sizing = Sizing.Toy;
        var toy = Add(Toy.Rocket(Palette.Milk, Palette.Poppy), position.Add(y: .05f), scale: .74f, name: "Rocket");
        var rocket = toy.Add<Rocket_BELL>();
        controller.rocket = rocket;
        rocket.deatachableRocket = toy.Transform;
        rocket.attachpoint = toy.AddAttachPoints()[0];
        // The attach point is lowered, so that the face of the figure is visible through the door.
        rocket.attachpoint.Transform.LocalPosition = new(0, 1.2f, .3f);
        rocket.door = AddRocketDoor(toy);
        rocket.magicParticlesVFX = [AddBurst(BurstEffects.Glitter, new(0, 4, -2.2f), toy.Transform)];
        rocket.smokeParticles = [AddRocketSmoke(toy)];
        rocket.jumpOutTransform = AddMarker("Way out", position.Add(z: -2.4f));
        AddControlPanel(rocket, position + new Vector3(1.35f, 0, -.9f));
    }

    static TappableWindowOrDoor_BELL AddRocketDoor(SceneObject rocket)
    {
        var hatch = rocket.AddChild("Door", new(0, 3.95f, -1.78f));
        var panel = hatch.AddPart("Leaf", YardToys.RocketDoor, new(-1.12f, 0, 0));
        hatch.AddTouchArea(new Vector3(2.6f, 2.6f, .8f));
        return hatch.Add<TappableWindowOrDoor_BELL>(door =>
        {
            door.swingingTransform = panel.Transform;
            door.openRotation = new(0, 120, 0);
        });
    }

    /// <summary>Adds smoke in front of the rocket, because the rocket would hide smoke behind it.</summary>
    ParticleSystem AddRocketSmoke(SceneObject rocket)
    {
        var smoke = AddBurst(ParticleEffect.Smoke, new(0, .3f, -1), rocket.Transform);
        smoke.Rate = 8;
        smoke.Shape = EmissionShape.Cone(angle: 75, radius: 1);
        smoke.Size = (.9f, 1.5f);
        return smoke;
    }

    void AddControlPanel(Rocket_BELL rocket, Vector3 position)
    {
        var root = Add("Control panel", position);
        root.Transform.Sizing = Sizing.Toy;
        var computer = root.AddPart("Computer", YardToys.ControlPanel);
        root.WithBoxCollider(new(2.2f, 3, 1.6f), new(0, 1.5f, 0));
        rocket.controlPanel = root.Add<ControlPanel_BELL>(controlPanel =>
        {
            controlPanel.rocket = rocket;
            controlPanel.computer = computer.Transform;
        });
    }

    void AddSwing(Vector3 position)
    {
        var frame = Add("Swing", position);
        frame.Transform.Sizing = Sizing.Toy;
        frame.AddPart("Frame", YardToys.SwingFrame);
        var seat = frame.AddPart("Seat", YardToys.SwingSeat, new(0, YardToys.SwingBarHeight, 0));
        frame.WithBoxCollider(new(3.6f, 4.6f, .8f), new(0, 2.4f, 0));
        var swing = frame.Add<Swing_BELL>();
        controller.swing = swing;
        swing.swingTransform = seat.Transform;
        swing.attachPoint = AddSeat<AttachPoint>("Swing seat", new(0, YardToys.SwingSeatOffset, 0), parent: seat.Transform);
        swing.topFlower = AddFlower(new(-1.62f, 4.55f, -.4f), scale: 1.15f);
        swing.bottomFlower = AddFlower(new(-1.78f, 2.6f, -.85f), scale: .85f);
        controller.swingJumpPoint = AddMarker("Place before the swing", position with { Z = .6f });

        Transform AddFlower(Vector3 flowerPosition, float scale)
        {
            var flower = frame.AddChild("Flower", flowerPosition, scale: scale).WithModel(YardToys.Flower);
            flower.AddTouchArea(.9f);
            flower.Add<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
            {
                if (type == MobbiTouchInputType.Tap) swing.OnTouchFlower();
            };
            return flower.Transform;
        }
    }

    void AddSeeSaw(Vector3 position)
    {
        var toy = Add(Toy.SeeSaw(Palette.Lime, Palette.Ocean, Palette.Plum), position);
        toy.Require<Animator>().Controller = ObjectControllers.GetLoopController(RideClips.Still);
        var seeSaw = toy.Add<SeeSaw_BELL>();
        controller.seeSaw = seeSaw;
        seeSaw.seeSawPivot = toy.GetOrAddJointHandle(Joint.Body);
        var seats = toy.AddAttachPoints();
        seats.Sort(static (point, other) => point.Transform.Position.X.CompareTo(other.Transform.Position.X));
        seeSaw.leftBench = seats[0];
        seeSaw.rightBench = seats[^1];
        seeSaw.leftBenchVFX = AddBurst(ParticleEffect.Dust, new(-2.6f, .2f, 0), toy.Transform);
        seeSaw.rightBenchVFX = AddBurst(ParticleEffect.Dust, new(2.6f, .2f, 0), toy.Transform);
    }

    void AddHopscotch()
    {
        Colour[] colours = [Palette.Lagoon, Palette.Plum, Palette.Ocean, Palette.Leaf];
        const float SquareSize = .8f;
        (float Column, float Row)[] squares =
            [(0, 0), (1, 0), (2, .5f), (2, -.5f), (3, 0), (4, .5f), (4, -.5f), (5, 0), (6, .5f), (6, -.5f)];
        for (int i = 0; i < squares.Length; i++)
        {
            var (column, row) = squares[i];
            int number = i + 1;
            var square = Add($"Hopscotch {number}", new(-.5f + SquareSize * column, .03f, -1.75f + SquareSize * row));
            square.Transform.Sizing = Sizing.Toy;
            square.AddRenderer(YardToys.CreateHopscotchSquare(number, colours[i % colours.Length]));
            square.AddTouchArea(new Vector3(1.5f, .3f, 1.5f));
            square.Add<BricksLocalizedNumbers_BELL>().number = number;
        }
    }

    void AddDisco()
    {
        var ball = AddDiscoBall();
        var light = AddDiscoLight(ball);
        ball.spotProjector = light.spotProjector;

        var star = Add(Toy.GoldStar(), new(.7f, 2.75f, WallZ - .15f), scale: 1.9f, name: "Disco star");
        controller.discoStar = star.Add<DiscoStar_BELL>(discoStar =>
        {
            discoStar.discoBall = ball;
            discoStar.discoLight = light;
        });
        controller.discoStar.starParticles = [AddBurst(ParticleEffect.Stars, new(0, .5f, -.4f), star.Transform)];
    }

    DiscoBall AddDiscoBall()
    {
        var ball = Add("Disco ball", new(-1, 4.1f, .2f)).AddMirrorBall<DiscoBall>();
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        return ball;
    }

    DiscoLight AddDiscoLight(DiscoBall ball)
    {
        var light = Add<DiscoLight>(name: "Disco light");
        var dimLighting = LightingPresets.BlueHour.Mix(LightingPresets.Noon, .35f);
        light.lightingZone = LightingZone;
        light.defaultColor = LightingZone.Lighting;
        light.colors = [.. ball.colourVariations.Select(colour => dimLighting with { SunLight = colour.LinearRgb * .9f })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        return light;
    }

    void AddPeople()
    {
        var floor = AddAgentBounds(new(0, 0, 1), width: 30, depth: 9);
        controller.kids =
        [
            AddPerson<Tottle_BELL>(Characters.Leo, -2.7f, 1),
            AddPerson<Tottle_BELL>(Characters.Zuri, .45f, -.95f),
            AddPerson<Tottle_BELL>(Characters.Tom, -1.2f, -2.1f),
            AddPerson<Tottle_BELL>(Characters.Otto, 1.25f, -.6f),
        ];
        var ennith = AddPerson<Ennith_Tottle_BELL>(Characters.Ennith, 3.9f, -.1f);
        controller.kids.Add(ennith);
        controller.teacher = AddPerson<Teacher_BELL>(Characters.Teacher, 5.2f, .8f);

        var dog = Add(Toy.AnimalFigure("assistance dog"), new(OffscreenX, 0, -1.4f)).AddFigure<AssistDog_BELL>();
        dog.Object.AddSteering(floor);
        dog.kid = ennith;
        AddWaitingPoints(dog);
        ennith.assistDog = dog;

        T AddPerson<T>(Appearance appearance, float x, float z) where T : Tottle_BELL, new()
        {
            float offscreenX = x < 0 ? -OffscreenX : OffscreenX;
            return AddFigure<T>(appearance, new(offscreenX, 0, z), configure: figure =>
            {
                figure.sceneStandingPoint = AddMarker($"Place of {appearance.Name}", new(x, 0, z));
                figure.offSceneStandingPoint = AddMarker($"Way out for {appearance.Name}", new(offscreenX, 0, z));
                figure.Object.AddCollisionAvoidance<FigureCollisionHandler_BELL>(floor);
            });
        }
    }

    void AddWaitingPoints(AssistDog_BELL dog)
    {
        dog.waitingPoint_Rocket = AddMarker("Dog at the rocket", new(-5.9f, 0, 2));
        dog.waitingPoint_Swing = AddMarker("Dog at the swing", new(-1.5f, 0, .9f));
        dog.waitingPoint_SeeSaw = AddMarker("Dog at the see-saw", new(-1.2f, 0, -1.2f));
        dog.waitingPoint_Whale = AddMarker("Dog at the whale", new(4.4f, 0, .1f));
        dog.offscene = AddMarker("Dog's way in", new(OffscreenX, 0, -1.4f));
    }

    void AddBird()
    {
        var toy = Add(Toy.Animal("parrot"), scale: 1.2f, name: "Bird");
        toy.Require<Animator>().Controller = birdController;
        controller.bird = toy.Add<Bird_BELL>(bird =>
        {
            bird.animator = toy.Require<Animator>();
            bird.landPosition = AddMarker("Bird's place", new(-2, 2.36f, 4.1f));
            bird.initialPosition = AddMarker("Bird's way off", new(-14, 10, 3));
        });
    }

    /// <summary>Adds the canvas with the button of the school bell and the rocket's countdown.</summary>
    void AddOverlay()
    {
        var canvas = AddCanvas("Yard", StickerPrefabs.Canvas, distance: 6);
        canvas.SortingOrder = -1;
        AddBell(canvas);
        AddCountdown(canvas);
    }

    void AddBell(UiRoot canvas)
    {
        var notRinging = CreateBellPicture(isRinging: false);
        var ringing = CreateBellPicture(isRinging: true);
        var button = canvas.Rect.AddRoundButton("School bell", notRinging, Palette.Milk, size: 270, new(-30, -24), Vector2.One);
        var picture = button.Object.Require("Sign").Require<UiImage>();
        picture.Rect.Size = new(250);
        var bell = canvas.Add<RecessAlarm_BELL>();
        controller.bell = bell;
        bell.canvasBell = button.Object;
        bell.canvasBell.IsActive = false;
        bell.bellButton = button;
        bell.image = picture;
        bell.ringing = ringing;
        bell.notRinging = notRinging;
        button.Clicked += bell.OnTouchedBellButton;
    }

    void AddCountdown(UiRoot canvas)
    {
        var digit = canvas.Rect.AddChild("Count-down", new(640)).Add<UiImage>();
        digit.ReceivesTouches = false;
        digit.Object.IsActive = false;
        controller.countDownCanvas = canvas.Add<CountDownCanvas_BELL>(countdown =>
        {
            countdown.uiImage = digit;
            countdown.countDown = [CreateDigitPicture(3), CreateDigitPicture(2), CreateDigitPicture(1)];
        });
        controller.rocket.countDownCanvas = controller.countDownCanvas;
    }

    static Texture CreateDigitPicture(int number) =>
        new Portrait(ArtToys.CreateNumber(number)) { Width = 384, Yaw = 0, Pitch = 0, OutlineWidth = 8 }.CreateTexture();

    static Texture CreateBellPicture(bool isRinging) => new Portrait
    {
        Width = 256, Yaw = 0, Pitch = 4, Crop = (new(0, .55f), 2.5f),
        Customise = sceneObject =>
        {
            Toy.Bell().Build(sceneObject.AddChild("Bell"));
            if (isRinging) sceneObject.AddPart("Ringing", YardToys.RingingLines);
        },
    }.CreateTexture();
}
