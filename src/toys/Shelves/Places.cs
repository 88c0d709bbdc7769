namespace Toybox.Toys;

// Rooms, streets, railways, playgrounds and the beach.
public partial class Toy
{
    // Rooms without a front wall. They are 20 units wide and 9 units high.

    public static Toy Room(Colour? walls = null, Colour? panels = null, Colour? floor = null, bool window = true, bool door = true) =>
        Once((nameof(Room), walls, panels, floor, window, door), () =>
            Interiors.Room("Room", WallCovering.Panels, walls ?? Palette.Lagoon.Mix(Palette.Milk, .55f), panels ?? Palette.Milk,
                floor ?? Palette.Straw.Mix(Palette.Carrot, .45f), window, door));

    public static Toy Bedroom(Colour? walls = null, bool window = true, bool door = true) =>
        Once((nameof(Bedroom), walls, window, door), () =>
            Interiors.Room("Bedroom", WallCovering.Stars, walls ?? Palette.Plum.Mix(Palette.Milk, .6f), Palette.Milk,
                Palette.Straw.Mix(Palette.Carrot, .3f), window, door));

    public static Toy Kitchen(Colour? tiles = null, bool window = true, bool door = true) =>
        Once((nameof(Kitchen), tiles, window, door), () =>
            Interiors.Room("Kitchen", WallCovering.Tiles, tiles ?? Palette.Honey.Mix(Palette.Milk, .35f), Palette.Milk,
                tiles ?? Palette.Carrot.Mix(Palette.Milk, .35f), window, door));

    public static Toy Bathroom(Colour? tiles = null, bool window = true, bool door = true) =>
        Once((nameof(Bathroom), tiles, window, door), () =>
            Interiors.Room("Bathroom", WallCovering.Tiles, tiles ?? Palette.Sky, Palette.Milk, tiles ?? Palette.Sky, window, door));

    /// <summary>Room with log walls.</summary>
    public static Toy Cabin(Colour? wood = null, bool window = true, bool door = true) => Once((nameof(Cabin), wood, window, door), () =>
        Interiors.Room("Cabin", WallCovering.Logs, wood ?? Palette.Straw.Mix(Palette.Carrot, .45f), Palette.Poppy,
            Palette.Cocoa.Mix(Palette.Straw, .35f), window, door));

    /// <summary>Door with a dark space behind it.</summary>
    public static Toy Door(Colour? leaf = null, Colour? frame = null) =>
        Once((nameof(Door), leaf, frame), () => Interiors.Door(leaf ?? Palette.Poppy, frame ?? Palette.Milk));

    /// <summary>Window for a brick wall.</summary>
    /// <param name="width">Width in pegs.</param>
    /// <param name="height">Height in bricks.</param>
    public static Toy Window(int width = 3, int height = 3, Colour? frame = null) =>
        Once((nameof(Window), width, height, frame), () => StaticToy("Window", mesh => mesh.Window(width, height, frame ?? Palette.Milk)));

    // Ground tiles of five by five pegs

    public static Toy Ground(Colour? colour = null, bool pegs = false) => Once((nameof(Ground), colour, pegs), () => new()
    {
        Name = "Ground", Role = RenderRole.Backdrop, Model = Model.Create(mesh => mesh.Tile(pegs ? .6f : .45f, pegs)),
        Colour = colour ?? Backdrops.Grass(.5f),
        Sockets = pegs ? [.. Pegs.CreateGrid(5, 5, default)] : [],
    });

    public static Toy Road(TileShape shape = TileShape.Straight) =>
        Once((nameof(Road), shape), () => BackdropToy("Road", mesh => Streets.Road(mesh, shape)));

    public static Toy River(TileShape shape = TileShape.Straight, Colour? water = null) => Once((nameof(River), shape, water), () =>
        BackdropToy("River", mesh => Streets.River(mesh, shape, water ?? Palette.Sky.Mix(Palette.Ocean, .35f))));

    public static Toy Path(TileShape shape = TileShape.Straight, Colour? sand = null) =>
        Once((nameof(Path), shape, sand), () => BackdropToy("Path", mesh => Streets.Path(mesh, shape, sand ?? Palette.Straw)));

    // Railway. Trains stand at Tracks.Height above the ground.

    /// <summary>Straight railway track along the z axis.</summary>
    public static Toy Track(float length = 2 * Grid.TileSize) =>
        Once((nameof(Track), length), () => BackdropToy("Track", mesh => mesh.StraightTrack(length)));

    /// <summary>Railway track in a curve around the origin.</summary>
    /// <param name="from">Angle at which the track starts, in degrees. 0 is to the right of the origin, and 90 is behind it.</param>
    public static Toy TrackBend(float radius = 9, float from = 0, float to = 90) =>
        Once((nameof(TrackBend), radius, from, to), () => BackdropToy("Track bend", mesh => mesh.CurvedTrack(radius, from, to)));

    public static Toy Platform(float width = 12, float depth = 3.5f, Colour? stone = null) =>
        Once((nameof(Platform), width, depth, stone), () =>
            StaticToy("Platform", mesh => mesh.Platform(width, depth, stone ?? Palette.Straw.Mix(Palette.Night, .12f))));

    /// <summary>Tunnel entrance that is high enough for all trains.</summary>
    public static Toy Tunnel(Colour? stone = null) => Once((nameof(Tunnel), stone), () =>
        StaticToy("Tunnel", mesh => mesh.Tunnel(stone ?? Palette.Milk.Mix(Palette.Night, .25f)),
            CollisionShape.Box(new(5.7f, 5.9f, 1), new(0, 2.95f, 0))));

    // Objects beside the road

    /// <summary>Traffic light. Its lamps are the renderer's parts 1 to 3, from red to green.</summary>
    public static Toy TrafficLight() => Once(nameof(TrafficLight), Streets.TrafficLight);

    /// <summary>Barrier with a boom that can be raised.</summary>
    public static Toy Barrier() => Once(nameof(Barrier), Streets.Barrier);

    public static Toy StopSign() => Once(nameof(StopSign), () => StaticToy("Stop sign", mesh => Streets.Sign(mesh, Streets.StopPlate)));

    /// <summary>Road sign with an arrow.</summary>
    /// <param name="angle">Direction of the arrow in degrees. 0 points to the right, 90 points up.</param>
    public static Toy ArrowSign(float angle = 0, Colour? colour = null) => Once((nameof(ArrowSign), angle, colour), () =>
        StaticToy("Arrow sign", mesh => Streets.Sign(mesh, plate => Streets.ArrowPlate(plate, colour ?? Palette.Ocean, angle))));

    public static Toy Signpost(params Colour[] boards) => Once((nameof(Signpost), string.Join(' ', boards)), () =>
        StaticToy("Signpost", mesh => Streets.Signpost(mesh, boards.Length > 0 ? boards : [Palette.Honey, Palette.Sky, Palette.Poppy])));

    /// <summary>Stone bridge along the x axis, with a round opening below.</summary>
    public static Toy Bridge(Colour? stone = null, float length = 9) => Once((nameof(Bridge), stone, length), () =>
        StaticToy("Bridge", mesh => Streets.Bridge(mesh, stone ?? Palette.Straw.Mix(Palette.Cocoa, .22f), length))
            .With(new Socket(SocketKind.Stand, new(0, 2.3f, 0), new(0, 180, 0))));

    /// <summary>Rope bridge along the x axis.</summary>
    public static Toy RopeBridge(float length = 9) => Once((nameof(RopeBridge), length), () =>
        StaticToy("Rope bridge", mesh => Streets.RopeBridge(mesh, length))
            .With(new Socket(SocketKind.Stand, new(0, .53f, 0), new(0, 180, 0))));

    public static Toy LampPost(Colour? metal = null) => Once((nameof(LampPost), metal), () =>
        StaticToy("Lamp post", mesh => mesh.LampPost(metal ?? Palette.Night), CollisionShape.Capsule(.35f, 4.2f, new(0, 2.1f, 0)))
            .WithLamps((new(0, 3.4f, -.5f), 1.6f)));

    public static Toy Bench(Colour? wood = null, Colour? legs = null) => Once((nameof(Bench), wood, legs), () =>
        StaticToy("Bench", mesh => mesh.Bench(wood ?? Palette.Carrot, legs ?? Palette.Night))
            .With(new Socket(SocketKind.Seat, new(-.8f, .8f, -.06f), new(0, 180, 0)),
            new Socket(SocketKind.Seat, new(.8f, .8f, -.06f), new(0, 180, 0), CustomName: "Second seat")));

    // Gardens and fields

    /// <summary>Fence section as wide as a ground tile. Neighbouring sections share a post.</summary>
    public static Toy Fence(Colour? colour = null, bool lastPost = true) =>
        Once((nameof(Fence), colour, lastPost), () => StaticToy("Fence", mesh => mesh.Fence(colour ?? Palette.Milk, lastPost)));

    /// <summary>Double gate that opens.</summary>
    public static Toy Gate(Colour? colour = null) => Once((nameof(Gate), colour), () => Streets.Gate(colour ?? Palette.Milk));

    public static Toy SoilBed(float width = 6, float depth = 1.5f) =>
        Once((nameof(SoilBed), width, depth), () => StaticToy("Soil bed", mesh => mesh.SoilBed(width, depth)));

    /// <summary>Vegetable bed with five carrots. Each carrot has its own hold socket, so that it can be pulled out.</summary>
    public static Toy VegetableBed() => Once(nameof(VegetableBed), () =>
        SoilBed().WithName("Vegetable bed")
            .With([.. Enumerable.Range(0, 5)
            .Select(i => new Socket(SocketKind.Hold, new((i - 2) * 1.2f, .28f, 0), CustomName: $"Hole {i + 1}"))])
            .WithPieces(Enumerable.Range(0, 5).Select(i => new Piece(CarrotPlant(), new((i - 2) * 1.2f, .28f, 0)))));

    /// <summary>Carrot that grows with its tip in the soil.</summary>
    public static Toy CarrotPlant() => Once(nameof(CarrotPlant), () => StaticToy("Carrot", mesh => mesh.Carrot()));

    public static Toy PumpkinPlant(float size = 1) =>
        Once((nameof(PumpkinPlant), size), () => StaticToy("Pumpkin", mesh => mesh.Pumpkin(size)));

    public static Toy HayRoll(float radius = 1) =>
        Once((nameof(HayRoll), radius), () => StaticToy("Hay roll", mesh => mesh.HayRoll(radius)));

    public static Toy FruitCrate(Colour? fruit = null) => Once((nameof(FruitCrate), fruit), () =>
        StaticToy("Fruit crate", mesh => mesh.Crate(Palette.Straw.Mix(Palette.Cocoa, .25f), fruit ?? Palette.Poppy)));

    public static Toy Hive() => Once(nameof(Hive), () => StaticToy("Hive", mesh => mesh.Hive()));

    // Playground

    /// <summary>
    /// Slide that runs down along the positive x axis. See also <see cref="Playgrounds.SlidePointAt"/> for the positions of figures on it.
    /// </summary>
    public static Toy Slide(Colour? frame = null, Colour? slide = null, Colour? roof = null) =>
        Once((nameof(Slide), frame, slide, roof), () =>
            StaticToy("Slide", mesh => mesh.Slide(frame ?? Palette.Leaf, slide ?? Palette.Honey, roof ?? Palette.Poppy))
                .With(new Socket(SocketKind.Stand, new(-.65f, 2.93f, 0), new(0, 90, 0))));

    public static Toy Swings(Colour? frame = null, Colour? bar = null, Colour? seats = null) =>
        Once((nameof(Swings), frame, bar, seats), () =>
            Amusements.Swings(frame ?? Palette.Ocean, bar ?? Palette.Honey, seats ?? Palette.Poppy));

    public static Toy SeeSaw(Colour? board = null, Colour? seats = null, Colour? foot = null) =>
        Once((nameof(SeeSaw), board, seats, foot), () => new()
        {
            Name = "See-saw", Puppet = Playgrounds.SeeSaw(board ?? Palette.Lime, seats ?? Palette.Plum, foot ?? Palette.Carrot),
            Controller = WorkMoves.Working(RideClips.Parked, RideClips.SeeSawing),
            Sockets = [new(SocketKind.Seat, new(-Playgrounds.SeeSawSeat, .3f, 0), new(0, 90, 0), Joint.Body),
                new(SocketKind.Seat, new(Playgrounds.SeeSawSeat, .3f, 0), new(0, -90, 0), Joint.Body, "Second seat")],
        });

    public static Toy Roundabout() => Once(nameof(Roundabout), () => new()
    {
        Name = "Roundabout", Puppet = Playgrounds.Roundabout(Palette.Poppy, Palette.Milk, Palette.Sky, Palette.Milk),
        Controller = WorkMoves.Working(RideClips.Parked, RideClips.Whirling),
        Sockets = [new(SocketKind.Seat, new(-1.15f, .26f, 0), new(0, -90, 0), Joint.Body),
            new(SocketKind.Seat, new(1.15f, .26f, 0), new(0, 90, 0), Joint.Body, "Second seat")],
    });

    public static Toy Sandpit(float width = 5, float depth = 3, Colour? frame = null) => Once((nameof(Sandpit), width, depth, frame), () =>
        StaticToy("Sandpit", mesh => mesh.Sandpit(width, depth, frame ?? Palette.Carrot)));

    /// <summary>Ferris wheel with six cabins that stay upright.</summary>
    public static Toy FerrisWheel(Colour? frame = null) =>
        Once((nameof(FerrisWheel), frame), () => Amusements.FerrisWheel(frame ?? Palette.Ocean, Palette.Poppy, Palette.Honey, Palette.Sky));

    public static Toy Carousel(Colour? colour = null, Colour? other = null) =>
        Once((nameof(Carousel), colour, other), () => Amusements.Carousel(colour ?? Palette.Poppy, other ?? Palette.Sky));

    public static Toy Teacups(Colour? saucer = null) => Once((nameof(Teacups), saucer), () =>
        Amusements.Teacups(saucer ?? Palette.Lagoon, Palette.Blossom, Palette.Honey, Palette.Sky, Palette.Lime));

    // Beach

    public static Toy SandCastle(Colour? flag = null) => Once((nameof(SandCastle), flag), () =>
        StaticToy("Sand castle", mesh => mesh.SandCastle(Palette.Straw.Mix(Palette.Honey, .25f), flag ?? Palette.Poppy)));

    public static Toy Parasol(Colour? colour = null, Colour? other = null) => Once((nameof(Parasol), colour, other), () =>
        StaticToy("Parasol", mesh => mesh.Parasol(colour ?? Palette.Carrot, other ?? Palette.Milk),
            CollisionShape.Capsule(.2f, 3, new(0, 1.5f, 0)), CollisionShape.Box(new(3.6f, 1, 3.6f), new(0, 3.3f, 0))));

    public static Toy Bucket(Colour? colour = null, Colour? handle = null) => Once((nameof(Bucket), colour, handle), () =>
        StaticToy("Bucket", mesh => mesh.Bucket(colour ?? Palette.Ocean, handle ?? Palette.Milk)));

    public static Toy Spade(Colour? blade = null, Colour? handle = null) =>
        Once((nameof(Spade), blade, handle), () => StaticToy("Spade", mesh => mesh.Spade(blade ?? Palette.Poppy, handle ?? Palette.Honey)));

    public static Toy BeachBall(float radius = .9f) => Once((nameof(BeachBall), radius), () =>
        StaticToy("Beach ball", mesh =>
            mesh.BeachBall(radius, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk, Palette.Ocean, Palette.Milk),
                CollisionShape.Sphere(radius, new(0, radius, 0))));

    public static Toy Starfish(Colour? colour = null) =>
        Once((nameof(Starfish), colour), () => StaticToy("Starfish", mesh => mesh.Starfish(colour ?? Palette.Carrot)));

    static Toy BackdropToy(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Role = RenderRole.Backdrop, Model = Model.Create(draw) };
}
