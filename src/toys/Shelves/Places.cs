namespace Toybox.Toys;

// Rooms, streets, railways, playgrounds and the beach.
public partial class Toy
{
    // Rooms without a front wall. They are 20 units wide and 9 units high.

    public static Toy Room(Colour? walls = null, Colour? panels = null, Colour? floor = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((walls, panels, floor, hasWindow, hasDoor), () =>
            Interiors.CreateRoom(
                "Room",
                WallCovering.Panels,
                walls: walls ?? Palette.Lagoon.Mix(Palette.Milk, .55f),
                panels: panels ?? Palette.Milk,
                floor: floor ?? Palette.Straw.Mix(Palette.Carrot, .45f),
                hasWindow,
                hasDoor));

    public static Toy Bedroom(Colour? walls = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((walls, hasWindow, hasDoor), () =>
            Interiors.CreateRoom(
                "Bedroom",
                WallCovering.Stars,
                walls: walls ?? Palette.Plum.Mix(Palette.Milk, .6f),
                panels: Palette.Milk,
                floor: Palette.Straw.Mix(Palette.Carrot, .3f),
                hasWindow,
                hasDoor));

    public static Toy Kitchen(Colour? tiles = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((tiles, hasWindow, hasDoor), () =>
            Interiors.CreateRoom(
                "Kitchen",
                WallCovering.Tiles,
                walls: tiles ?? Palette.Honey.Mix(Palette.Milk, .35f),
                panels: Palette.Milk,
                floor: tiles ?? Palette.Carrot.Mix(Palette.Milk, .35f),
                hasWindow,
                hasDoor));

    public static Toy Bathroom(Colour? tiles = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((tiles, hasWindow, hasDoor), () => Interiors.CreateRoom("Bathroom", WallCovering.Tiles,
            walls: tiles ?? Palette.Sky, panels: Palette.Milk, floor: tiles ?? Palette.Sky, hasWindow, hasDoor));

    /// <summary>Returns a room with log walls.</summary>
    public static Toy Cabin(Colour? wood = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((wood, hasWindow, hasDoor), () =>
            Interiors.CreateRoom(
                "Cabin",
                WallCovering.Logs,
                walls: wood ?? Palette.Straw.Mix(Palette.Carrot, .45f),
                panels: Palette.Poppy,
                floor: Palette.Cocoa.Mix(Palette.Straw, .35f),
                hasWindow,
                hasDoor));

    /// <summary>Returns a door with a dark space behind it.</summary>
    public static Toy Door(Colour? leaf = null, Colour? frame = null) =>
        GetOrBuild((leaf, frame), () => new RoomDoor(leaf ?? Palette.Poppy, frame ?? Palette.Milk).CreateToy());

    /// <summary>Returns a window for a brick wall.</summary>
    /// <param name="width">Width in pegs.</param>
    /// <param name="height">Height in bricks.</param>
    public static Toy Window(int width = 3, int height = 3, Colour? frame = null) =>
        GetOrBuildStatic((width, height, frame), "Window", mesh => mesh.AddWindow(width, height, frame ?? Palette.Milk));

    // Ground tiles of five by five pegs

    public static Toy Ground(Colour? colour = null, bool hasPegs = false) => GetOrBuild((colour, hasPegs), () => new()
    {
        Name = "Ground",
        Role = RenderRole.Backdrop,
        Model = Model.Create(mesh => mesh.AddTile(hasPegs ? .6f : .45f, hasPegs)),
        Colour = colour ?? Backdrops.Grass(.5f),
        Sockets = hasPegs ? [.. Pegs.CreateGrid(width: 5, depth: 5, default)] : [],
    });

    public static Toy Road(TileShape shape = TileShape.Straight) =>
        GetOrBuild(shape, () => CreateBackdropToy("Road", mesh => RoadTiles.DrawRoad(mesh, shape)));

    public static Toy River(TileShape shape = TileShape.Straight, Colour? water = null) => GetOrBuild((shape, water),
        () => CreateBackdropToy("River", mesh => RoadTiles.DrawRiver(mesh, shape, water ?? Palette.Sky.Mix(Palette.Ocean, .35f))));

    public static Toy Path(TileShape shape = TileShape.Straight, Colour? sand = null) =>
        GetOrBuild((shape, sand), () => CreateBackdropToy("Path", mesh => GardenPathTiles.Draw(mesh, shape, sand ?? Palette.Straw)));

    // Railway. Trains stand at RailwayTracks.TrainHeight above the ground.

    /// <summary>Returns a straight railway track along the z axis.</summary>
    public static Toy Track(float length = 2 * Grid.TileSize) =>
        GetOrBuild(length, () => CreateBackdropToy("Track", mesh => mesh.AddStraightTrack(length)));

    /// <summary>Returns a railway track in a curve around the origin.</summary>
    /// <param name="from">Angle at which the track starts, in degrees. 0 is to the right of the origin, and 90 is behind it.</param>
    public static Toy TrackBend(float radius = 9, float from = 0, float to = 90) =>
        GetOrBuild((radius, from, to), () => CreateBackdropToy("Track bend", mesh => mesh.AddCurvedTrack(radius, from, to)));

    public static Toy Platform(float width = 12, float depth = 3.5f, Colour? stone = null) =>
        GetOrBuildStatic((width, depth, stone), "Platform",
            mesh => mesh.AddPlatform(width, depth, stone ?? Palette.Straw.Mix(Palette.Night, .12f)));

    /// <summary>Returns a tunnel entrance that is high enough for all trains.</summary>
    public static Toy Tunnel(Colour? stone = null) =>
        GetOrBuild(stone, () =>
            CreateStaticToy(
                "Tunnel",
                mesh => mesh.AddTunnel(stone ?? Palette.Milk.Mix(Palette.Night, .25f)),
                CollisionShape.Box(new(5.7f, 5.9f, 1), new(0, 2.95f, 0))));

    // Objects beside the road

    /// <summary>Returns a traffic light. Its lamps are the renderer's parts 1 to 3, from red to green.</summary>
    public static Toy TrafficLight() => GetOrBuild(TrafficLights.CreateTrafficLight);

    /// <summary>Returns a barrier with a boom that can be raised.</summary>
    public static Toy Barrier() => GetOrBuild(Barriers.CreateBarrier);

    public static Toy StopSign() =>
        GetOrBuildStatic("Stop sign", mesh => RoadSigns.DrawSign(mesh, RoadSigns.DrawStopPlate));

    /// <summary>Returns a road sign with an arrow.</summary>
    /// <param name="angle">Direction of the arrow in degrees. 0 points to the right, 90 points up.</param>
    public static Toy ArrowSign(float angle = 0, Colour? colour = null) =>
        GetOrBuildStatic((angle, colour), "Arrow sign",
            mesh => RoadSigns.DrawSign(mesh, plate => RoadSigns.DrawArrowPlate(plate, colour ?? Palette.Ocean, angle)));

    public static Toy Signpost(params Colour[] boards) =>
        GetOrBuildStatic(string.Join(' ', boards), "Signpost",
            mesh => RoadSigns.DrawSignpost(mesh, boards.Length > 0 ? boards : [Palette.Honey, Palette.Sky, Palette.Poppy]));

    /// <summary>Returns a stone bridge with a single round arch, along the x axis.</summary>
    public static Toy Bridge(Colour? stone = null, float length = 9) => GetOrBuild((stone, length),
        () => CreateStaticToy("Bridge", new Bridge(stone ?? Palette.Straw.Mix(Palette.Cocoa, .22f), length).Draw)
        .WithSockets(new Socket(SocketKind.Stand, new(0, 2.3f, 0), new(0, 180, 0))));

    /// <summary>Returns a rope bridge along the x axis.</summary>
    public static Toy RopeBridge(float length = 9) =>
        GetOrBuild(length, () => CreateStaticToy("Rope bridge", new RopeBridge(length).Draw)
            .WithSockets(new Socket(SocketKind.Stand, new(0, .53f, 0), new(0, 180, 0))));

    public static Toy LampPost(Colour? metal = null) =>
        GetOrBuild(metal, () =>
            CreateStaticToy(
                "Lamp post",
                mesh => mesh.AddLampPost(metal ?? Palette.Night),
                CollisionShape.Capsule(radius: .35f, height: 4.2f, new(0, 2.1f, 0)))
                .WithLamps((new(0, 3.4f, -.5f), 1.6f)));

    public static Toy Bench(Colour? wood = null, Colour? legs = null) =>
        GetOrBuild((wood, legs), () =>
            CreateStaticToy("Bench", mesh => mesh.AddBench(wood ?? Palette.Carrot, legs ?? Palette.Night))
                .WithSockets(
                    new Socket(SocketKind.Seat, new(-.8f, .8f, -.06f), new(0, 180, 0)),
                    new Socket(SocketKind.Seat, new(.8f, .8f, -.06f), new(0, 180, 0), CustomName: "Second seat")));

    // Gardens and fields

    /// <summary>Returns a fence section as wide as a ground tile. Neighbouring sections share a post.</summary>
    public static Toy Fence(Colour? colour = null, bool lastPost = true) =>
        GetOrBuildStatic((colour, lastPost), "Fence", mesh => mesh.AddFence(colour ?? Palette.Milk, lastPost));

    /// <summary>Returns a double gate that opens.</summary>
    public static Toy Gate(Colour? colour = null) =>
        GetOrBuild(colour, () => Gates.CreateGate(colour ?? Palette.Milk));

    public static Toy SoilBed(float width = 6, float depth = 1.5f) =>
        GetOrBuildStatic((width, depth), "Soil bed", mesh => mesh.AddSoilBed(width, depth));

    /// <summary>Returns a vegetable bed with five carrots. Each carrot has its own hold socket, so that it can be pulled out.</summary>
    public static Toy VegetableBed() => GetOrBuild(() =>
    {
        Vector3[] holes = [.. Enumerable.Range(0, 5).Select(i => new Vector3((i - 2) * 1.2f, .28f, 0))];
        var sockets = holes.Select((hole, i) => new Socket(SocketKind.Hold, hole, CustomName: $"Hole {i + 1}"));
        var carrots = holes.Select(hole => new ToyPiece(CarrotPlant(), hole));
        return SoilBed().WithName("Vegetable bed").WithSockets([.. sockets]).WithPieces(carrots);
    });

    /// <summary>Returns a carrot that grows with its tip in the soil.</summary>
    public static Toy CarrotPlant() =>
        GetOrBuildStatic("Carrot", mesh => mesh.AddCarrot());

    public static Toy PumpkinPlant(float size = 1) =>
        GetOrBuildStatic(size, "Pumpkin", mesh => mesh.AddPumpkin(size));

    public static Toy HayRoll(float radius = 1) =>
        GetOrBuildStatic(radius, "Hay roll", mesh => mesh.AddHayRoll(radius));

    public static Toy FruitCrate(Colour? fruit = null) =>
        GetOrBuildStatic(fruit, "Fruit crate", mesh => mesh.AddCrate(Palette.Straw.Mix(Palette.Cocoa, .25f), fruit ?? Palette.Poppy));

    public static Toy Hive() =>
        GetOrBuildStatic("Hive", mesh => mesh.AddHive());

    // Playground

    /// <summary>
    /// Returns a playground slide that runs down along the positive x axis. See also <see cref="PlaygroundSlide.GetSlidePoint"/> for the
    /// positions of figures on it.
    /// </summary>
    public static Toy Slide(Colour? frame = null, Colour? slide = null, Colour? roof = null) => GetOrBuild((frame, slide, roof),
        () => CreateStaticToy("Slide", mesh => mesh.AddSlide(frame ?? Palette.Leaf, slide ?? Palette.Honey, roof ?? Palette.Poppy))
        .WithSockets(new Socket(SocketKind.Stand, new(-.65f, 2.93f, 0), new(0, 90, 0))));

    public static Toy Swings(Colour? frame = null, Colour? bar = null, Colour? seats = null) => GetOrBuild((frame, bar, seats),
        () => new SwingSet(frame ?? Palette.Ocean, bar ?? Palette.Honey, seats ?? Palette.Poppy).CreateToy());

    public static Toy SeeSaw(Colour? board = null, Colour? seats = null, Colour? foot = null) =>
        GetOrBuild((board, seats, foot), () => new()
        {
            Name = "See-saw",
            RiggedModel = SeeSaws.CreateSeeSaw(board ?? Palette.Lime, seats ?? Palette.Plum, foot ?? Palette.Carrot),
            Controller = WorkControllers.CreateWorking(RideClips.SeeSawing),
            Sockets =
            [
                new(SocketKind.Seat, new(-SeeSaws.SeeSawSeatDistance, .3f, 0), new(0, 90, 0), Joint.Body),
                new(SocketKind.Seat, new(SeeSaws.SeeSawSeatDistance, .3f, 0), new(0, -90, 0), Joint.Body, CustomName: "Second seat"),
            ],
        });

    public static Toy Roundabout() => GetOrBuild(() => new()
    {
        Name = "Roundabout",
        RiggedModel = Roundabouts.CreateRoundabout(Palette.Poppy, Palette.Milk, Palette.Sky, Palette.Milk),
        Controller = WorkControllers.CreateWorking(RideClips.Whirling),
        Sockets =
        [
            new(SocketKind.Seat, new(-1.15f, .26f, 0), new(0, -90, 0), Joint.Body),
            new(SocketKind.Seat, new(1.15f, .26f, 0), new(0, 90, 0), Joint.Body, CustomName: "Second seat"),
        ],
    });

    public static Toy Sandpit(float width = 5, float depth = 3, Colour? frame = null) =>
        GetOrBuildStatic((width, depth, frame), "Sandpit", mesh => mesh.AddSandpit(width, depth, frame ?? Palette.Carrot));

    /// <summary>Returns a Ferris wheel with six cabins that stay upright.</summary>
    public static Toy FerrisWheel(Colour? frame = null) =>
        GetOrBuild(frame, () => new FerrisWheel(frame ?? Palette.Ocean, Palette.Poppy, Palette.Honey, Palette.Sky).CreateToy());

    public static Toy Carousel(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => new Carousel(colour ?? Palette.Poppy, secondColour ?? Palette.Sky).CreateToy());

    public static Toy Teacups(Colour? saucer = null) => GetOrBuild(saucer,
        () => new TeacupRide(saucer ?? Palette.Lagoon, Palette.Blossom, Palette.Honey, Palette.Sky, Palette.Lime).CreateToy());

    // Beach

    public static Toy SandCastle(Colour? flag = null) =>
        GetOrBuildStatic(flag, "Sand castle", mesh => mesh.AddSandCastle(Palette.Straw.Mix(Palette.Honey, .25f), flag ?? Palette.Poppy));

    public static Toy Parasol(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () =>
            CreateStaticToy(
                "Parasol",
                mesh => mesh.AddParasol(colour ?? Palette.Carrot, secondColour ?? Palette.Milk),
                CollisionShape.Capsule(radius: .2f, height: 3, new(0, 1.5f, 0)),
                CollisionShape.Box(new(3.6f, 1, 3.6f), new(0, 3.3f, 0))));

    public static Toy Bucket(Colour? colour = null, Colour? handle = null) =>
        GetOrBuildStatic((colour, handle), "Bucket", mesh => mesh.AddBucket(colour ?? Palette.Ocean, handle ?? Palette.Milk));

    public static Toy Spade(Colour? blade = null, Colour? handle = null) =>
        GetOrBuildStatic((blade, handle), "Spade", mesh => mesh.AddSpade(blade ?? Palette.Poppy, handle ?? Palette.Honey));

    public static Toy BeachBall(float radius = .9f) =>
        GetOrBuild(radius, () =>
            CreateStaticToy(
                "Beach ball",
                mesh => mesh.AddBeachBall(radius, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk, Palette.Ocean, Palette.Milk),
                CollisionShape.Sphere(radius, new(0, radius, 0))));

    public static Toy Starfish(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Starfish", mesh => mesh.AddStarfish(colour ?? Palette.Carrot));

    static Toy CreateBackdropToy(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Role = RenderRole.Backdrop, Model = Model.Create(draw) };
}
