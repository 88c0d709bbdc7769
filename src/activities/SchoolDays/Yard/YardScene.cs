using Mobbi.Paths;
using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>High noon in the school yard: a big blue whale on coral rubber ground, before a brick wall.</summary>
sealed class YardScene : SchoolSubScene
{
    const float Wall = 5.2f;
    const float OffscreenX = 10;

    static readonly AnimatorController birdController =
        AnimalMoves.Animal.WithAliases("TapReact = Call", "Flying = isFlying", "Bounce = Jump");

    SceneController_BELL yard = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5, -11.9f), new(0, 1.62f, .4f));
        SetSoundscape(null, around: "yard");
        yard = AddController<SceneController_BELL>();
        yard.music = yard.Object.AddChild("Music").Add<SoundSource>(static music => music.Loops = true);
        AddGround();
        Whale(new(2.15f, 0, 1.9f), size: 1.08f);
        Rocket(new(-5, 0, 3.9f));
        Swing(new(-2, 0, 4.1f));
        SeeSaw(new(-3.1f, 0, -.9f));
        AddHopscotch();
        AddDisco();
        AddPeople();
        Bird();
        AddScreens();
        yard.celebration = Confetti();
    }

    void AddGround()
    {
        Add(new FloorPanel(Pattern.Plain(new(0xF49C84))) { Back = 2 * Wall });
        Add(new FloorPanel(Pattern.Plain(new(0xFBBBA2))) { Width = 80, FrontZ = -16, Back = -5.6f, IsSolid = false }, new(0, .03f, 0));
        // Seen in high windows only.
        Add("Chalk", new(0, .04f, -5.1f), new(90, 0, 0)).AddRenderer(YardToys.Chalk, new Vector2(9, 2.7f), order: -5);
        Add(new WallPanel(Pattern.Bricks(new(0xE8B496), new(0xF4D2BC))) { Height = 7.2f, Trim = new(0xFBEBDD) }, new(0, 0, Wall));
        Add(Skyline.Trees(new(0x8FCFA0), new(0xB8E0D8)) with { Width = 120 }, new(0, -.6f, 36));
    }

    void Whale(Vector3 position, float size)
    {
        var body = Add("Whale", position);
        body.Transform.Sizing = Sizing.Toy;
        body.Transform.LocalScale = new(size);
        var trunk = body.AddPart("Body", YardToys.Whale).WithBox(new(6.4f, 3.8f, 3.2f), new(.2f, 1.9f, .4f));
        trunk.Touchable(YardToys.HeadRadius, YardToys.Head);
        trunk.WithTapResponse("vo_whale");
        var whale = yard.whaleSlide = body.Add<WhaleController_BELL>();
        whale.path = body.AddChild("Chute", new(0, .3f, 0)).Add<WayPath>(static path => path.points = YardToys.Chute);
        whale.slideAttachpoint = Seat<AttachPoint>("Top of the slide", YardToys.Deck, isSeat: false, parent: body.Transform);
        whale.finAttachpoint = Seat<AttachPoint>("Fin", YardToys.Fin, parent: body.Transform);

        var tail = body.AddPart("Tail", YardToys.Flukes, YardToys.Tail).WithBox(new(4.6f, 1.6f, 1.8f), new(0, .1f, 0));
        whale.tailTransform = tail.Transform;
        tail.Add<MobbiTouchInput>().OnPlainTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) whale.OnTappedTail();
        };
        whale.tailAttachpoints = [.. new[] { -1.25f, 1.25f }.Select(x =>
            Seat<AttachPoint>("Fluke", new(x, .75f, 0), parent: tail.Transform))];

        var hatch = body.AddChild("Hatch", YardToys.Hatch);
        var leaf = hatch.AddPart("Leaf", YardToys.HatchLeaf, new(-YardToys.HatchRadius, 0, -.1f));
        hatch.Touchable(new Vector3(2, 2, .8f));
        whale.door = hatch.Add<TappableWindowOrDoor>(door =>
        {
            door.swingingTransform = leaf.Transform;
            door.openRotation = new(0, 115, 0);
        });
        whale.bubbleRespawn = body.AddChild("Bubbles", YardToys.Hatch.Add(z: -.4f)).Transform;
        whale.bubbleTemplate = AddTemplate(Add("Bubble")).WithBubble<PoppableBubble_BELL>(width: 5);
        whale.bubbleTemplate.finalScaleMultiplier = (.15f, .3f);
        whale.bubbleTemplate.emissionRange = 1;
        whale.bubbleTemplate.floatUpDistance = (3, 6.5f);
        whale.waterVFX = [Add(ParticleEffect.Fountain, YardToys.Blowhole, scale: .5f, parent: body.Transform).Require<ParticleSystem>()];
        foreach (var water in whale.waterVFX)
        {
            water.Prewarms = false;
            water.Loops = false;
            water.PlaysOnStart = false;
            water.Duration = .9f;
        }
    }

    void Rocket(Vector3 position)
    {
        Add("Pad", position).AddRenderer(YardToys.PadRing).Transform.Sizing = Sizing.Toy;
        var toy = Add(Toy.Rocket(Palette.Milk, Palette.Poppy), position.Add(y: .05f), scale: .74f, name: "Rocket");
        var rocket = yard.rocket = toy.Add<Rocket_BELL>();
        rocket.deatachableRocket = toy.Transform;
        rocket.attachpoint = toy.Points()[0];
        // So low that a face looks out of the door.
        rocket.attachpoint.Transform.LocalPosition = new(0, 1.2f, .3f);
        var hatch = toy.AddChild("Door", new(0, 3.95f, -1.78f));
        var leaf = hatch.AddPart("Leaf", YardToys.RocketDoor, new(-1.12f, 0, 0));
        hatch.Touchable(new Vector3(2.6f, 2.6f, .8f));
        rocket.door = hatch.Add<TappableWindowOrDoor_BELL>(door =>
        {
            door.swingingTransform = leaf.Transform;
            door.openRotation = new(0, 120, 0);
        });
        rocket.magicParticlesVFX = [Burst(BurstEffects.Glitter, new(0, 4, -2.2f), toy.Transform)];
        // It wells up before the rocket: inside, nobody would see it.
        var smoke = Burst(ParticleEffect.Smoke, new(0, .3f, -1), toy.Transform);
        smoke.Rate = 8;
        smoke.Shape = EmissionShape.Cone(75, 1);
        smoke.Size = (.9f, 1.5f);
        rocket.smokeParticles = [smoke];
        rocket.jumpOutTransform = Mark("Way out", position.Add(z: -2.4f));

        var panel = Add("Control panel", position + new Vector3(1.35f, 0, -.9f));
        panel.Transform.Sizing = Sizing.Toy;
        var computer = panel.AddPart("Computer", YardToys.Panel);
        panel.WithBox(new(2.2f, 3, 1.6f), new(0, 1.5f, 0));
        rocket.controlPanel = panel.Add<ControlPanel_BELL>(it =>
        {
            it.rocket = rocket;
            it.computer = computer.Transform;
        });
    }

    void Swing(Vector3 position)
    {
        var frame = Add("Swing", position);
        frame.Transform.Sizing = Sizing.Toy;
        frame.AddPart("Frame", YardToys.SwingFrame);
        var seat = frame.AddPart("Seat", YardToys.SwingSeatModel, new(0, YardToys.SwingBarHeight, 0));
        frame.WithBox(new(3.6f, 4.6f, .8f), new(0, 2.4f, 0));
        var swing = yard.swing = frame.Add<Swing_BELL>();
        swing.swingTransform = seat.Transform;
        swing.attachPoint = Seat<AttachPoint>("Swing seat", new(0, YardToys.SwingSeatOffset, 0), parent: seat.Transform);
        swing.topFlower = Flower(new(-1.62f, 4.55f, -.4f), 1.15f);
        swing.bottomFlower = Flower(new(-1.78f, 2.6f, -.85f), .85f);
        yard.swingJumpPoint = Mark("Place before the swing", position with { Z = .6f });

        Transform Flower(Vector3 point, float size)
        {
            var flower = frame.AddChild("Flower", point, scale: size).WithModel(YardToys.Flower);
            flower.Touchable(.9f);
            flower.Add<MobbiTouchInput>().OnPlainTouch += (_, _, type) =>
            {
                if (type == MobbiTouchInputType.Tap) swing.OnTouchFlower();
            };
            return flower.Transform;
        }
    }

    void SeeSaw(Vector3 position)
    {
        var toy = Add(Toy.SeeSaw(Palette.Lime, Palette.Ocean, Palette.Plum), position);
        toy.Require<Animator>().Controller = ThingMoves.Looping(RideClips.Parked);
        var seeSaw = yard.seeSaw = toy.Add<SeeSaw_BELL>();
        seeSaw.seeSawPivot = toy.OverrideJoint(Joint.Body);
        var seats = toy.Points();
        seats.Sort(static (point, other) => point.Transform.Position.X.CompareTo(other.Transform.Position.X));
        seeSaw.leftBench = seats[0];
        seeSaw.rightBench = seats[^1];
        seeSaw.leftBenchVFX = Burst(ParticleEffect.Dust, new(-2.6f, .2f, 0), toy.Transform);
        seeSaw.rightBenchVFX = Burst(ParticleEffect.Dust, new(2.6f, .2f, 0), toy.Transform);
    }

    void AddHopscotch()
    {
        Colour[] colours = [Palette.Lagoon, Palette.Plum, Palette.Ocean, Palette.Leaf];
        const float Side = .8f;
        (float Column, float Row)[] places =
            [(0, 0), (1, 0), (2, .5f), (2, -.5f), (3, 0), (4, .5f), (4, -.5f), (5, 0), (6, .5f), (6, -.5f)];
        for (int i = 0; i < places.Length; i++)
        {
            var (column, row) = places[i];
            var field = Add($"Hopscotch {i + 1}", new(-.5f + Side * column, .03f, -1.75f + Side * row));
            field.Transform.Sizing = Sizing.Toy;
            field.AddRenderer(YardToys.Field(i + 1, colours[i % colours.Length]));
            field.Touchable(new Vector3(1.5f, .3f, 1.5f));
            field.Add<BricksLocalizedNumbers_BELL>().number = i + 1;
        }
    }

    void AddDisco()
    {
        var ball = Add("Disco ball", new(-1, 4.1f, .2f)).WithMirrorBall<DiscoBall>();
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        var light = Add<DiscoLight>(name: "Disco light");
        light.stage = LightingZone;
        light.defaultColor = LightingZone.Lighting;
        light.colors = [.. ball.colourVariations.Select(static colour =>
            LightingPresets.BlueHour.Mix(LightingPresets.Noon, .35f) with { SunLight = colour.LinearRgb * .9f })];
        light.spots = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spots = light.spots;

        var star = Add(Toy.GoldStar(), new(.7f, 2.75f, Wall - .15f), scale: 1.9f, name: "Disco star");
        yard.discoStar = star.Add<DiscoStar_BELL>(it =>
        {
            it.discoBall = ball;
            it.discoLight = light;
        });
        yard.discoStar.starParticles = [Burst(ParticleEffect.Stars, new(0, .5f, -.4f), star.Transform)];
    }

    void AddPeople()
    {
        var floor = AddAgentBounds(new(0, 0, 1), 30, 9);
        (Appearance Look, float X, float Z)[] children =
            [(Characters.Leo, -2.7f, 1), (Characters.Zuri, .45f, -.95f), (Characters.Tom, -1.2f, -2.1f), (Characters.Otto, 1.25f, -.6f)];
        yard.kids = [.. children.Select(child => Player<Tottle_BELL>(child.Look, child.X, child.Z))];
        var ennith = Player<Ennith_Tottle_BELL>(Characters.Ennith, 3.9f, -.1f);
        yard.kids.Add(ennith);
        yard.teacher = Player<Teacher_BELL>(Characters.Teacher, 5.2f, .8f);

        var dog = Add(Toy.AnimalFigure("assistance dog"), new(OffscreenX, 0, -1.4f)).WithFigure<AssistDog_BELL>();
        dog.Object.AddSteering(floor);
        dog.kid = ennith;
        dog.waitingPoint_Rocket = Mark("Dog at the rocket", new(-5.9f, 0, 2));
        dog.waitingPoint_Swing = Mark("Dog at the swing", new(-1.5f, 0, .9f));
        dog.waitingPoint_SeeSaw = Mark("Dog at the see-saw", new(-1.2f, 0, -1.2f));
        dog.waitingPoint_Whale = Mark("Dog at the whale", new(4.4f, 0, .1f));
        dog.offscene = Mark("Dog's way in", new(OffscreenX, 0, -1.4f));
        ennith.assistDog = dog;

        T Player<T>(Appearance appearance, float x, float z) where T : Tottle_BELL, new()
        {
            float side = x < 0 ? -OffscreenX : OffscreenX;
            return AddFigure<T>(appearance, new(side, 0, z), set: figure =>
            {
                figure.sceneStandingPoint = Mark($"Place of {appearance.Name}", new(x, 0, z));
                figure.offSceneStandingPoint = Mark($"Way out for {appearance.Name}", new(side, 0, z));
                figure.Object.WithAvoidance<FigureCollisionHandler_BELL>(floor);
            });
        }
    }

    void Bird()
    {
        var toy = Add(Toy.Animal("parrot"), scale: 1.2f, name: "Bird");
        toy.Require<Animator>().Controller = birdController;
        yard.bird = toy.Add<Bird_BELL>(bird =>
        {
            bird.animator = toy.Require<Animator>();
            bird.landPosition = Mark("Bird's place", new(-2, 2.36f, 4.1f));
            bird.initialPosition = Mark("Bird's way off", new(-14, 10, 3));
        });
    }

    void AddScreens()
    {
        var canvas = AddCanvas("Yard", StickerPrefabs.Canvas, distance: 6);
        canvas.SortingOrder = -1;
        Texture silent = Bell(ringing: false);
        Texture loud = Bell(ringing: true);
        var button = canvas.Rect.AddRoundButton("School bell", silent, Palette.Milk, 270, new(-30, -24), Vector2.One);
        var picture = button.Object.Require("Sign").Require<UiImage>();
        picture.Rect.Size = new(250);
        var bell = yard.bell = canvas.Add<RecessAlarm_BELL>();
        bell.canvasBell = button.Object;
        bell.canvasBell.IsActive = false;
        bell.bellButton = button;
        bell.image = picture;
        bell.ringing = loud;
        bell.notRinging = silent;
        button.Clicked += bell.OnTouchedBellButton;

        var digit = canvas.Rect.Add("Count-down", new(640)).Add<UiImage>();
        digit.ReceivesTouches = false;
        digit.Object.IsActive = false;
        yard.countDownCanvas = canvas.Add<CountDownCanvas_BELL>(it =>
        {
            it.uiImage = digit;
            it.countDown = [.. new[] { 3, 2, 1 }.Select(static number =>
                new Portrait(ArtToys.Number(number)) { Width = 384, Yaw = 0, Pitch = 0, OutlineWidth = 8 }.Take())];
        });
        yard.rocket.countDownCanvas = yard.countDownCanvas;
    }

    static Texture Bell(bool ringing) => new Portrait
    {
        Width = 256, Yaw = 0, Pitch = 4, Crop = (new(0, .55f), 2.5f),
        Customise = sceneObject =>
        {
            Toy.Bell().Build(sceneObject.AddChild("Bell"));
            if (ringing) sceneObject.AddPart("Ringing", YardToys.RingingLines);
        },
    }.Take();
}
