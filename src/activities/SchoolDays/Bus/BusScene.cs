using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.SchoolDays;

/// <summary>Sub-scene of the way to school: a street in the morning, seen from the side, with the school bus.</summary>
sealed class BusScene : SchoolSubScene
{
    // Z coordinate of the houses behind the street, in world space.
    const float HousesZ = 4.5f;
    const float FarPavementZ = 3.1f;
    const float KerbZ = 2.2f;
    const float FarLaneZ = 1.2f;
    const float NearLaneZ = -.6f;
    const float NearKerbZ = -1.85f;
    const float NearPavementZ = -2.6f;

    // Number of toy units, in which the backdrops of the street are measured, per unit.
    const float ToyUnitsPerSceneUnit = 2;

    const float TileLength = Skyline.RepeatLength / ToyUnitsPerSceneUnit;

    static readonly AnimatorController busController = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("School bus", While("isDragged", Clip.Loop("Changing lanes", seconds: 1, Sway))) with { Floats = ["dragDirection"] };

    static readonly AnimatorController pedestrianController = AnimalControllers.Animal.WithAliases("TapReaction = Tap");

    BusSceneController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        // The view is shifted to the left, because the bus parks to the left of its normal position on the road.
        LookFrom(new(-1.1f, 3.9f, -12.5f), new(-1.1f, 2.2f, 0));
        SetSoundscape(tune: null, ambience: "street");
        game = AddController<BusSceneController>();
        AddStreet();
        AddBus();
        AddStops();
        AddWalkingKids();
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy), new(0, 4, 1));
    }

    static void Sway(Pose pose, float t)
    {
        float sway = SineWave(t, 2);
        pose.Rotate(Joint.Body, z: 2.4f * sway);
        pose.Move(Joint.Body, y: .05f * MathF.Abs(sway));
    }

    void AddStreet() => game.road =
    [
        AddLayer("Street", depth: 0, speed: game.stopVelocity, AddStreetTile),
        AddLayer("Town", depth: 9, speed: .5f, AddTownTile),
    ];

    ParallaxLayer AddLayer(string name, float depth, float speed, Action<ParallaxingElement> furnish)
    {
        var layer = Add<ParallaxLayer>(new(0, 0, depth), name);
        layer.spriteWidth = TileLength;
        layer.paralaxSpeed = speed;
        layer.backgrounds = layer.Object.AddTiles(TileLength, (tile, _) => furnish(tile));
        return layer;
    }

    void AddTownTile(ParallaxingElement tile)
    {
        var town = Skyline.Town(new(0xECA8A8), new(0xF8CDB4)) with { Width = Skyline.RepeatLength };
        Add(town, parent: tile.Transform);
    }

    void AddStreetTile(ParallaxingElement tile)
    {
        var pavement = Pattern.Slabs(new(0xF4DCC4));
        Add(new StreetBackdrop
        {
            Width = Skyline.RepeatLength, KerbZ = ToyUnitsPerSceneUnit * KerbZ, HousesZ = ToyUnitsPerSceneUnit * HousesZ,
            RoadColour = new(0x9A8CA4), Pavement = pavement,
            HouseColours = [new(0xFCE0B0), new(0xF8B8A8), new(0xB8DCD0), new(0xFBD0C4), new(0xD4C4E8)],
            RoofColour = new(0xB86858), StoreyCount = 2,
        }, parent: tile.Transform);
        var nearPavement = new FloorPanel(pavement)
        {
            Width = Skyline.RepeatLength, BackZ = ToyUnitsPerSceneUnit * NearKerbZ, IsSolid = false,
        };
        Add(nearPavement, new(0, .05f, 0), parent: tile.Transform);
        AddPavementProps(tile);
    }

    void AddPavementProps(ParallaxingElement tile)
    {
        const int PlaceCount = 4;
        const float PlaceDistance = 6;
        for (int i = 0; i < PlaceCount; i++)
        {
            float x = (i - 1.5f) * PlaceDistance;
            tile.AddRandomOption(
                mayBeEmpty: false,
                AddProp(Toy.AutumnTree(), x, sound: "sfx_leaves_rustle", scale: 1.1f),
                AddProp(Toy.LampPost(Palette.Lagoon), x, sound: "sfx_bell"));
            tile.AddRandomOption(
                mayBeEmpty: true,
                AddProp(Toy.Animal("cat"), x + 2.6f, sound: "vo_cat", yaw: 200),
                AddProp(Toy.FlowerTub(), x + 3, sound: "sfx_leaves_rustle"),
                AddProp(Toy.Bench(), x + 2.8f, sound: "sfx_wood_knock", yaw: 180));
        }
    }

    SceneObject AddProp(Toy toy, float x, string sound, float scale = 1, float yaw = 0) =>
        Add(toy, new(x, 0, HousesZ - .55f), yaw, scale).AddTapResponse(sound).Object;

    void AddBus()
    {
        var root = Add("Bus", new(0, 0, NearLaneZ));
        var toy = Add(Toy.SchoolBus(), yaw: 94, scale: 1.12f, parent: root.Transform);
        toy.Require<Animator>().Controller = busController;
        var bus = root.Add<Bus>();
        game.bus = bus;
        bus.animator = toy.Require<Animator>();
        bus.SetBounds(0, 0, NearLaneZ, FarLaneZ);
        AddSeats(bus, toy);
        AddRainbow(bus);
        AddWheels(bus, toy);
        game.busPosition = AddMarker("Place of the bus", new(0, 0, NearLaneZ), yaw: 0);
        game.driver = AddFigure<Tottle_SD>(Characters.Driver);
        game.driver.Object.DisableColliders();
    }

    static void AddSeats(Bus bus, SceneObject toy)
    {
        var seats = toy.AddAttachPoints();
        bus.driverSeat = seats[0];
        bus.passengerSeats = seats[1..4];
        // The passengers are turned towards the windows.
        foreach (var seat in bus.passengerSeats) seat.Transform.Rotate(y: 48);
    }

    static void AddRainbow(Bus bus)
    {
        bus.boostEffect = bus.Object.AddChild("Rainbow", new(-2.4f, 1.1f, .2f)).Add<RainbowTrail>();
        bus.boostEffect.length = 6;
        bus.boostEffect.width = 1.1f;
    }

    void AddWheels(Bus bus, SceneObject toy)
    {
        bus.wheels = bus.Add<SpinningWheels>();
        bus.wheels.relativeTransform = game.road[0].backgrounds[0].Transform;
        bus.wheels.vehicleForwardOrientation = -Vector3.UnitX;
        Joint[] wheelJoints = [Joint.WheelFrontRight, Joint.WheelFrontLeft, Joint.WheelBackRight, Joint.WheelBackLeft];
        bus.wheels.wheelTransforms = [.. wheelJoints.Select(joint => toy.GetOrAddJointHandle(joint))];
    }

    void AddStops()
    {
        var route = Add<StopManager>(name: "Route");
        game.stops = route;
        route.bounds = (-8, 12.5f);
        route.stops.Add(AddBusStop(Characters.Leo));
        route.stops.Add(AddBusStop(Characters.Zuri));
        route.stops.Add(AddBusStop(Characters.Mei));
        route.stops.Add(AddCrossing());
        route.destination = AddSchool();
    }

    Stop AddBusStop(Appearance kid)
    {
        const float PavementHeight = .05f;
        Vector3 kidPosition = new(3.2f, PavementHeight, NearPavementZ);
        var stop = AddStop($"Stop of {kid.Name}");
        Add(BusToys.BusStop, new(4.3f, 0, NearPavementZ + .35f), parent: stop.Transform).AddTapResponse(sound: "sfx_bell");
        stop.kidPosition = AddMarker("Waiting place", kidPosition, yaw: 215, stop.Transform);
        stop.kid = AddFigure<Tottle_SD>(
            kid, kidPosition, parent: stop.Transform, configure: static figure => figure.groundLevel = PavementHeight);
        return stop;
    }

    Stop AddSchool()
    {
        var stop = AddStop("School");
        Add(Toy.School(), new(2.4f, 0, HousesZ + .6f), yaw: 0, scale: 1.15f, parent: stop.Transform);
        game.kidJumpOutPoints =
        [
            AddWayOut(2.9f, NearPavementZ),
            AddWayOut(2.9f + 1.05f, NearPavementZ - .2f),
            AddWayOut(2.9f + 1.05f * 2, NearPavementZ),
        ];
        return stop;

        Transform AddWayOut(float x, float z) => AddMarker("Way out", new(x, .05f, z), parent: stop.Transform);
    }

    Stop AddStop(string name)
    {
        var root = Add(name);
        root.IsActive = false;
        var stop = root.Add<Stop>();
        stop.parkPosition = AddMarker("Parking place", new(0, 0, NearLaneZ), yaw: 0, root.Transform);
        return stop;
    }

    Stop AddCrossing()
    {
        const float CrossingX = 4.1f;
        var stop = AddStop("Crossing");
        var stripes = BusToys.CreateZebraCrossing(ToyUnitsPerSceneUnit * (KerbZ - NearKerbZ));
        Add(stripes, new(CrossingX, 0, (KerbZ + NearKerbZ) / 2), parent: stop.Transform);
        var crossing = stop.Add<ZebraCrossing>();
        crossing.origin = AddMarker("Beginning", new(CrossingX, 0, FarPavementZ), parent: stop.Transform);
        crossing.target = AddMarker("End", new(CrossingX, .05f, NearPavementZ), parent: stop.Transform);
        crossing.pedestrians =
        [
            AddPedestrian("duck", SFX.sd_duck_quack, turnTrigger: "TapReaction", rotationTime: .2f),
            AddPedestrian("hen", SFX.sd_chicken_cluck),
            AddPedestrian("cat", SFX.sd_cat_correct),
        ];
        return stop;

        Pedestrian AddPedestrian(string kind, string sound, string turnTrigger = "Jump", float rotationTime = .5f)
        {
            var toy = Add(Toy.Animal(kind), scale: 1.5f, parent: stop.Transform);
            toy.Require<Animator>().Controller = pedestrianController;
            return toy.Add<Pedestrian>(pedestrian =>
            {
                pedestrian.animator = toy.Require<Animator>();
                pedestrian.rotationTime = rotationTime;
                pedestrian.sfx = sound;
                pedestrian.turnAnimationTag = turnTrigger;
            });
        }
    }

    void AddWalkingKids()
    {
        game.walkingKidPoint = AddMarker("Way along the houses", new(9.5f, 0, FarPavementZ), yaw: 270);
        game.walkingDuration = 6.5f;
        game.walkingKids = [AddWalkingKid(Characters.Ravi), AddWalkingKid(Characters.Tom), AddWalkingKid(Characters.Otto)];
        game.scooterKid = game.walkingKids[^1];
        game.scooterKid.groundLevel = .27f;
        Add(Toy.Scooter(), new(0, -.54f, .3f), parent: game.scooterKid.Transform);
        foreach (var kid in game.walkingKids) kid.Object.IsActive = false;
    }

    Tottle_SD AddWalkingKid(Appearance appearance) =>
        AddFigure<Tottle_SD>(appearance, game.walkingKidPoint.Position, configure: static kid => kid.IsDraggable = false);
}
