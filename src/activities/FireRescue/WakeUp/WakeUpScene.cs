using Mobbi.Paths;
using Mobbi.Sensors;
using static Mobbi.FireRescue.StationModels;
using static Toybox.AnimatorState;

namespace Mobbi.FireRescue;

/// <summary>
/// Sub-scene of the fire station at night, which is open towards the camera. The fire brigade sleeps on the upper floor, and the fire
/// engine is parked below.
/// </summary>
sealed class WakeUpScene : SubScene
{
    /// <summary>Distance within which a dropped object snaps to an attach point, as a fraction of the screen height.</summary>
    const float SnapDistance = .12f;

    /// <summary>Physics layer of the figures, which the sensors of the fire engine detect.</summary>
    const int FigureLayer = 14;

    static readonly Vector3 enginePosition = new(.5f, 0, 4.4f);
    static readonly Vector3 slideMiddle = new(4.05f, 0, 2.06f);
    static readonly Vector3 slideTop = new(3.1f, UpperFloorY, 3.9f);

    static readonly AnimatorState seatedFright =
        WhenTriggered("Freak", ReactionClips.Freaking.Seated(), condition: "IsSitting", name: "Freaking");

    static readonly AnimatorController firemanController = FigureControllers.InBed.With("Fireman", seatedFright);
    static readonly AnimatorController driverController =
        FigureControllers.Figure.With("Driver", seatedFright, While("IsDriving", SeatedClips.Steering));

    /// <summary>Appearance of the pizza baker, with light clothes that stand out against the fire engine.</summary>
    static readonly Appearance pizzaBaker = Characters.PizzaBaker with
    {
        SkinColour = Skin.Peach,
        HairColour = HairColour.Ginger,
        TrimColour = Palette.Leaf,
        NeckwearColour = Palette.Poppy,
        TrouserColour = Palette.Milk,
    };

    WakeUpSceneController firehouse = null!;
    AttachPoint[] restingPlaces = [];
    AgentBounds garageFloor = null!;
    AgentBounds upperFloor = null!;
    Transform garageMiddle = null!;
    Texture[] dreamPictures = [];

    public override float ToyScale => .63f;

    protected override void Build()
    {
        ViewSettings.cameraRef.LocalPosition = new(0, 4.6f, -13);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 3.31f, 5);
        ViewSettings.fourToThreeScreenCamOffset = 4.6f;
        LightingZone.Lighting = LightingPresets.Night.Mix(LightingPresets.RoomByLamp, .5f) with { Stars = 1 };
        firehouse = AddController<WakeUpSceneController>();
        ViewSettings.musicLoop = FireRescueSounds.Book.GetClip("mus_nightwatch_loop");
        firehouse.calmMusic = ViewSettings.musicLoop;
        firehouse.mayhemMusic = FireRescueSounds.Book.GetClip("mus_scramble_loop");
        ViewSettings.ambientLoop = FireRescueSounds.Book.GetClip("ambience_night_loop");
        AddTown();
        AddFloor();
        AddBackWalls();
        AddSideWalls();
        AddLamps();
        AddSlide();
        AddDoor();
        AddEngine();
        AddBell();
        AddBrigade();
        AddPizza();
        AddMotorcycle();
    }

    void AddTown()
    {
        Add(new FloorPanel(Pattern.Slabs(new(0x4A58A8))) { FrontZ = -16, BackZ = 40 });
        Add(Skyline.Town() with { Width = 100 }, new(0, -1, 21));
        // The moon is close to the house, so that it is also completely visible on narrow screens.
        Add(Toy.Moon(), new(6.5f, 6.45f, 1.6f), scale: .53f).AddTapResponse(sound: "sfx_twinkle");
    }

    void AddFloor()
    {
        const float Middle = (LeftWallX + RightWallX) / 2;
        Add(new FloorPanel(Pattern.Checks(new(0x98A6DE), new(0x8694D2)))
        {
            Width = (RightWallX - LeftWallX) / ToyScale + 3,
            FrontZ = -8,
            BackZ = BackWallZ / ToyScale,
            IsSolid = false,
        }, new(Middle, .03f, 0));
    }

    void AddBackWalls()
    {
        const float Middle = (LeftWallX + RightWallX) / 2;
        float width = (RightWallX - LeftWallX) / ToyScale;
        Add(new WallPanel(Pattern.Bricks(new(0x4C589E)))
        {
            Width = width,
            Height = (UpperFloorY - .2f) / ToyScale,
        }, new(Middle, 0, BackWallZ));
        Add(new WallPanel(Pattern.Stripes(new(0xFFD98C), new(0xFFE3A8)))
        {
            Width = width,
            Height = (RoofY - UpperFloorY) / ToyScale,
            Windows = [new(-4.6f, Width: 4.4f, Height: 3.4f, SillHeight: 2.4f)],
        }, new(Middle, UpperFloorY, BackWallZ));
    }

    void AddSideWalls()
    {
        Add("Frame").WithModel(Frame);
        Add("Left wall", new(LeftWallX, 0, BackWallZ), new(0, 90 + SideWallAngle, 0)).WithModel(LeftWall);
        Add("Right wall", new(RightWallX, 0, BackWallZ), new(0, -90 - SideWallAngle, 0)).WithModel(RightWall);
    }

    void AddLamps()
    {
        AddLamp(new(-.6f, 7.1f, 4.8f));
        AddLamp(new(-1, 3.5f, 2.2f));

        void AddLamp(Vector3 position) => Add("Lamp", position).Add<Glow>(static lamp =>
        {
            lamp.Radius = 0;
            lamp.Range = 9;
        });
    }

    void AddSlide()
    {
        var slide = Add<FireRescueSlide>(name: "Slide");
        firehouse.slide = slide;
        slide.path = slide.Add<WayPath>();
        slide.path.points = SpiralSlide.CreatePath(slideMiddle, radius: .85f, UpperFloorY, endHeight: .3f, quarters: 6);
        slide.path.modes = [.. Enumerable.Repeat(WayPath.PathControlPointMode.Free, slide.path.SegmentCount + 1)];
        slide.startSlidePoint = AddMarker("Start of the slide", slide.path.GetPoint(0));
        var chute = Add("Chute", slideMiddle).WithModel(SpiralSlide.CreateModel(slide.path, slideMiddle));
        chute.AddTouchArea(new(.7f, UpperFloorY + 1.2f, .7f), new(0, UpperFloorY / 2 + .6f, 0));
        // The collider only covers the back of the slide, so that the player can still touch figures on it.
        chute.AddTouchArea(new(2.6f, UpperFloorY, 1), new(0, UpperFloorY / 2, .5f));
        chute.AddTapResponse();
        firehouse.slideAttachPoint = AddMarker("Top of the slide", slideTop).Add<AttachPoint>();
    }

    void AddDoor()
    {
        var wall = Add("Doorway", new(LeftWallX, 0, BackWallZ), new(0, 90 + SideWallAngle, 0));
        var door = wall.AddChild("Door", new(3.65f, DoorHeight, 0));
        // The trigger extends towards the camera, so that the door also hits figures in front of it.
        door.WithModel(Door).WithBoxCollider(new(DoorWidth + .8f, DoorHeight, .5f), new(.4f, -DoorHeight / 2, .1f), isTrigger: true);
        firehouse.fireTruckDoor = door.Add<WakeUpFireStationDoor>();
        firehouse.fireTruckDoor.door = door.Transform;
    }

    void AddEngine()
    {
        var engine = Add(FireEngineModel.Toy, enginePosition, yaw: -90);
        engine.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.IsDynamic = false;
        });
        var truck = engine.Add<WakeUpFireTruck>();
        firehouse.fireTruck = truck;
        truck.goAwayForRescue = AddPath("Way out", enginePosition, enginePosition.Add(x: -1.5f), new(-6, 0, 4.1f), new(-17, 0, 6.4f));
        truck.comebackToStation = AddPath("Way back", new(-17, 0, 6.4f), new(-8, 0, 4.4f), enginePosition.Add(x: -3), enginePosition);
        truck.lowerSensor = AddSensor(engine, "Lower sensor", height: .8f);
        truck.upperSensor = AddSensor(engine, "Upper sensor", height: 2.4f);
        truck.openDoorSensor = Add("Zone of the door", new(-5.8f, 1, 4.3f)).WithBoxCollider(new(3.4f, 2, 3), isTrigger: true);
        truck.parkingSensor = Add("Parking zone", enginePosition.Add(x: 2.4f, y: 1)).WithBoxCollider(new(.6f, 2, 2), isTrigger: true);

        truck.siren = engine.Add<WakeUpFiretruckSiren>();
        truck.siren.left = AddBlueLight(engine, FireEngineModel.BlueLightPositions[0]);
        truck.siren.right = AddBlueLight(engine, FireEngineModel.BlueLightPositions[1]);
        truck.firetruckDriver = AddDriver(engine.AddAttachPoints()[0]);
        AddMap(engine);
    }

    WayPath AddPath(string name, params Vector3[] points)
    {
        var path = Add<WayPath>(name: name);
        path.points = points;
        return path;
    }

    // Adds a sensor beside the fire engine, in the plane in which the figures walk.
    static RaycastSensor AddSensor(SceneObject engine, string name, float height)
    {
        var position = FromSideView(new(FireEngineModel.FrontX, height, 3.4f));
        return engine.AddChild(name, position).Add<RaycastSensor>(static sensor =>
        {
            sensor.layerMask = 1 << FigureLayer;
            sensor.raysPerDirection = 2;
            sensor.maxRayDegrees = 35;
            sensor.rayLength = 1.6f;
        });
    }

    static Glow AddBlueLight(SceneObject engine, Vector3 position)
    {
        return engine.AddChild("Blue light", FromSideView(position.Add(y: .3f))).Add<Glow>(static light =>
        {
            light.Colour = new(0x4C9CFF);
            light.Radius = 3.4f;
            light.Range = 12;
        });
    }

    WakeUpDriver AddDriver(AttachPoint seat)
    {
        var person = Add(Toy.Person(Characters.Firefighter), seat.Transform.Position, name: "Driver");
        person.Require<Animator>().Controller = driverController;
        var figure = person.AddFigure<WakeUpDriver>();
        foreach (var collider in person.GetAllInChildren<Collider>()) collider.IsEnabled = false;
        seat.attachedItem = figure;
        return figure;
    }

    void AddMap(SceneObject engine)
    {
        var map = engine.AddChild("Map", FromSideView(FireEngineModel.MapPosition), new(0, 90, 0));
        firehouse.gps = map.WithBoxCollider(new(FireEngineModel.MapSize, .3f)).Add<WakeUpGPS>(gps =>
        {
            gps.screen = map.Add<SpriteRenderer>(static screen => screen.Size = FireEngineModel.MapSize);
            gps.calmTexture = MapTextures.Calm;
            gps.mayhemTexture = MapTextures.Mayhem;
            gps.flickTexture = MapTextures.Flicker;
        });
    }

    void AddBell()
    {
        Vector3 position = new(-3.15f, 2.75f, UpperFloorFrontZ - .2f);
        Add("Shield of the bell", position).WithModel(AlarmBellModels.Plate);
        var bell = Add("Alarm bell", position.Add(z: -.08f)).WithModel(AlarmBellModels.Bell);
        firehouse.alarm = bell.WithBoxCollider(new(1.7f, 1.9f, .8f), new(0, .1f, -.2f)).Add<WakeUpAlarmBell>();
        firehouse.alarm.alarmModelTransform = bell.Transform;
        firehouse.alarmParticles = Add(FireStationEffects.Ringing, position.Add(z: -.8f)).Require<ParticleSystem>();
    }

    void AddBrigade()
    {
        var bed = AddBed(new(-2.65f, UpperFloorY, 5.6f));
        var cushion = AddCushion(new(.75f, UpperFloorY, 5.1f));
        var stool = AddStool(new(2.4f, UpperFloorY, 5.5f));
        Add(Toy.CeilingLamp(), new(1.5f, RoofY - .2f, 6.4f)).AddTapResponse(sound: "sfx_bell");
        restingPlaces = [bed, cushion, stool, firehouse.slideAttachPoint];
        foreach (var attachPoint in restingPlaces) attachPoint.SnapDistance = SnapDistance;

        garageFloor = AddFloorBounds("Floor of the garage", new(-1.2f, 0, 1.65f), width: 7.4f, depth: 1.7f);
        upperFloor = AddFloorBounds("Upper floor", new(0, UpperFloorY, 5.2f), width: 8, depth: 2.6f);
        garageMiddle = AddMarker("Middle of the garage", new(-1.2f, 0, 1.5f));
        dreamPictures = CreateDreamPictures();
        firehouse.bedAttachPoint = bed;
        firehouse.dorvan = AddFireman<WakeUpDorvanTottle>(Characters.Dorvan, bed);
        firehouse.pug = AddFireman<WakeUpPibbetFig>(Characters.Pibbet, cushion);
        firehouse.flarro = AddFireman<WakeUpFlarroTottle>(Characters.Flarro, stool);
        AddRoute(firehouse.flarro);
        AddExtinguisher(firehouse.flarro);
    }

    static Texture[] CreateDreamPictures() =>
    [
        new Portrait(FireEngineModel.Toy) { Yaw = -60 }.CreateTexture(),
        new Portrait(Toy.Animal("kitten")).CreateTexture(),
        new Portrait(Toy.Pizza()) { Pitch = 60 }.CreateTexture(),
        new Portrait(Toy.Animal("dragon")).CreateTexture(),
        new Portrait(Toy.Animal("duck")).CreateTexture(),
    ];

    // Adds the route around the upper floor on which a figure runs during an alarm.
    void AddRoute(WakeUpFig figure)
    {
        Vector3[] route =
            [new(3.2f, UpperFloorY, 6.4f), new(3.1f, UpperFloorY, 4.2f), new(-.3f, UpperFloorY, 3.9f), new(.1f, UpperFloorY, 6.4f)];
        figure.Require<SteeredAiAgent>().Path = [.. route.Select(position => AddMarker("Round", position))];
    }

    T AddFireman<T>(Appearance appearance, AttachPoint home) where T : WakeUpFig, new()
    {
        var person = Add(Toy.Person(appearance), home.Transform.Position, yaw: 180, name: appearance.Name);
        person.Layer = FigureLayer;
        person.Require<Animator>().Controller = firemanController;
        person.Add<SteeredAiAgent>(static agent =>
        {
            agent.Mass = 1;
            agent.TurnSpeed = 10;
        });
        person.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.IsDynamic = false;
        });
        AddTriggers(person);
        var figure = person.AddFigure<T>(figure =>
        {
            figure.home = home;
            figure.groundLevelAgentBounds = garageFloor;
            figure.upperLevelAgentBounds = upperFloor;
            figure.insideBoundsPoint = garageMiddle;
            figure.jumpPoint = AddMarker("Jump", default);
            figure.leapCurve = KeyframeCurve.Linear((0, 0), (.2f, 2.2f), (.45f, 2.6f), (.75f, 1.5f), (1, 0));
        });
        figure.pizzaHoldPoint = person.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        figure.AddAttachPoints(restingPlaces);
        figure.dreams = AddDreams(person, appearance.Name);
        firehouse.sceneTottles.Add(figure);
        return figure;
    }

    static void AddTriggers(SceneObject person)
    {
        var body = person.Add<SphereCollider>();
        body.IsTrigger = true;
        body.Centre = new(0, 1.6f, 0);
        body.Radius = .9f;
        // Trigger on the head, which also covers a figure that lies down.
        person.Require(Joint.Head).Object.AddChild("Face").Add<SphereCollider>(static face =>
        {
            face.IsTrigger = true;
            face.Centre = new(0, .6f, 0);
            face.Radius = 1;
        });
    }

    DreamBubble AddDreams(SceneObject person, string name)
    {
        var dreams = Add($"Dreams of {name}").AddThoughtBubble<DreamBubble>(width: 2.4f, cloudOffset: new(2, .35f));
        dreams.followTarget = person.AddChild("Above the head", new(0, 3.4f, 0)).Transform;
        dreams.dreamImages = [.. dreamPictures];
        dreams.cloudSound = WakeUpSceneController.AudioId.DreamBubbleAppear;
        dreams.tapSound = WakeUpSceneController.AudioId.TapDreamBubble;
        dreams.popSound = WakeUpSceneController.AudioId.BubblePop;
        return dreams;
    }

    AttachPoint AddBed(Vector3 position)
    {
        var bed = Add(Toy.Bed(Palette.Ocean, Palette.Sky), position);
        bed.AddTapResponse(sound: "sfx_wood_knock");
        var attachPoint = bed.AddAttachPoints(SocketKind.Hold)[0];
        attachPoint.shouldTriggerSit = true;
        return attachPoint;
    }

    AttachPoint AddCushion(Vector3 position)
    {
        Add(Toy.Cushion(Palette.Plum), position, scale: 1.4f).AddTapResponse();
        var seat = AddMarker("Seat of the cushion", position.Add(y: .76f * ToyScale), yaw: 152);
        return seat.Add<AttachPoint>(static point => point.shouldTriggerSit = true);
    }

    AttachPoint AddStool(Vector3 position)
    {
        var stool = Add(Toy.Stool(Palette.Poppy), position);
        stool.AddTapResponse(sound: "sfx_wood_knock");
        var seat = stool.AddAttachPoints()[0];
        seat.Transform.EulerAngles = new(0, 208, 0);
        return seat;
    }

    void AddExtinguisher(WakeUpFlarroTottle flarro)
    {
        var holder = AddMarker("Holder", new(-.25f, 5.3f, BackWallZ - .35f)).Add<AttachPoint>();
        var sceneObject = Add(Toy.FireExtinguisher(), holder.Transform.Position, scale: 1.25f);
        var nozzle = sceneObject.AddChild("Nozzle", new(0, .5f, .3f), new(80, 0, 0));
        FireStationEffects.Foam.Build(nozzle);
        var extinguisher = sceneObject.Add<WakeUpFireExtinguisher>(prop =>
        {
            prop.originAttachPoint = holder;
            prop.particles = nozzle.Require<ParticleSystem>();
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, WakeUpFig.ZPlane);
            prop.dragRotation = new(0, 180, 0);
        });
        flarro.fireExtinguisher = extinguisher;
        extinguisher.AddAttachPoint(holder);
        foreach (var figure in firehouse.sceneTottles)
        {
            var hand = figure.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>();
            hand.SnapDistance = SnapDistance;
            extinguisher.AddAttachPoint(hand);
        }
        flarro.rightArm = flarro.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>();
    }

    void AddPizza()
    {
        firehouse.pizzaDudeEntryPoint = AddMarker("Pizza's place", new(-3.2f, 0, .2f));
        firehouse.pizzaDudeExitPoint = AddMarker("Pizza's way out", new(14, 0, .2f));
        var pizzaTemplate = AddPizzaTemplate();
        AddPizzaBaker(pizzaTemplate);
        AddPhone();
    }

    FR_Pizza AddPizzaTemplate()
    {
        var template = Add(Toy.Pizza(), name: "Pizza");
        template.IsActive = false;
        var pizza = template.Add<FR_Pizza>(static pizza =>
        {
            pizza.holdPosition = HoldPosition.BothHands;
            pizza.draggingPlane = new(0, 0, 0);
            pizza.dragRotation = new(-FR_Pizza.TiltDegrees, 0, 0);
        });
        template.Add<Food>(static food =>
        {
            food.color1 = Palette.Honey;
            food.color2 = Palette.Poppy;
            food.numBitesRequiredToConsume = 3;
        });
        return pizza;
    }

    void AddPizzaBaker(FR_Pizza pizzaTemplate)
    {
        var person = Add(Toy.Person(pizzaBaker), firehouse.pizzaDudeExitPoint.Position, yaw: 180, name: "Pizza baker");
        var stack = AddPizzaStack(person.Require(HoldSockets.RightHand));
        var baker = person.AddFigure<FR_CameoPizzaDude>(dude => dude.pizzaStack = stack);
        baker.pizzaPoints = [.. firehouse.sceneTottles.Select(static figure => figure.pizzaHoldPoint)];
        baker.EntrancePoint = firehouse.pizzaDudeEntryPoint;
        baker.ExitPoint = firehouse.pizzaDudeExitPoint;
        firehouse.pizzaDude = baker;
        stack.pizzaPrefab = pizzaTemplate;
        stack.pizzaDude = baker;
    }

    FR_PizzaStack AddPizzaStack(SceneObject hand)
    {
        var stackObject = hand.AddChild("Stack");
        stackObject.Add<StaysUpright>();
        stackObject.WithBoxCollider(new(2.6f, 1.4f, 2.2f), new(-.2f, .6f, 0));
        var stack = stackObject.Add<FR_PizzaStack>();
        for (int i = 0; i < 3; i++) stack.pizzas.Add(Add(Toy.Pizza(), new(0, .1f + .3f * i, 0), parent: stackObject.Transform));
        return stack;
    }

    void AddPhone()
    {
        var table = Add(Toy.BedsideTable(Palette.Sky), new(4.5f, UpperFloorY, 6.6f));
        table.AddTapResponse(sound: "sfx_wood_knock");
        var phone = Add(Toy.Telephone(), new(4.5f, table.Require<Renderer>().Bounds.Max.Y, 6.5f), scale: 1.15f);
        phone.Add<WakeUpPizzaPhone>();
    }

    /// <summary>Adds a police officer who passes the station on a motorcycle at intervals.</summary>
    void AddMotorcycle()
    {
        var bike = Add(Toy.Motorbike(Palette.Milk, Palette.Ocean), new(0, 0, -.5f), name: "Police motorcycle");
        bike.AddChild("Headlight", new(0, 2.1f, 2)).Add<Glow>();
        var rider = Add(Toy.Person(Characters.PoliceOfficer), parent: bike.RequireInChildren<SocketMarker>().Transform);
        rider.Require<Animator>().Play(SeatedClips.Steering);
        bike.Add<ScreenCrosser2022>(crosser =>
        {
            crosser.activeSceneCheckObject = firehouse;
            crosser.visibiltyRenderer = bike.GetInChildren<Renderer>();
            crosser.timeToCrossScreen = 7;
            crosser.loopAudio = bike.Add<SoundSource>(static loop =>
            {
                loop.Clip = Sound.GetClip("police_bike_engine_loop");
                loop.Loops = true;
            });
            crosser.oneShotAudio = bike.AddChild("Horn").Add<SoundSource>();
            crosser.tapClips = [Sound.GetClip("police_bike_engine_rev"), Sound.GetClip("firetruck_beep")];
        });
    }

    /// <summary>
    /// Converts a position in a vehicle's model to the vehicle's local space. In the model, x points forward and z points towards the
    /// camera.
    /// </summary>
    static Vector3 FromSideView(Vector3 position) => new(-position.Z, position.Y, position.X);

    AgentBounds AddFloorBounds(string name, Vector3 centre, float width, float depth)
    {
        var bounds = Add<AgentBounds>(centre, name);
        bounds.width = width;
        bounds.depth = depth;
        return bounds;
    }
}
