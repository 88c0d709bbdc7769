namespace Toybox.Toys;

// Rooms, streets, rails, playgrounds and the beach.
public partial class Toy
{
    // Rooms: 20 wide and 9 high, open in front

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

    /// <summary>Walls of logs.</summary>
    public static Toy Cabin(Colour? wood = null, bool window = true, bool door = true) => Once((nameof(Cabin), wood, window, door), () =>
        Interiors.Room("Cabin", WallCovering.Logs, wood ?? Palette.Straw.Mix(Palette.Carrot, .45f), Palette.Poppy,
            Palette.Cocoa.Mix(Palette.Straw, .35f), window, door));

    /// <summary>Opens into the dark.</summary>
    public static Toy Door(Colour? leaf = null, Colour? frame = null) =>
        Once((nameof(Door), leaf, frame), () => Interiors.Door(leaf ?? Palette.Poppy, frame ?? Palette.Milk));

    /// <summary>Fills whole cells of a wall: widths count pegs, heights bricks.</summary>
    public static Toy Window(int wide = 3, int high = 3, Colour? frame = null) =>
        Once((nameof(Window), wide, high, frame), () => Still("Window", b => b.Window(wide, high, frame ?? Palette.Milk)));

    // Ground in tiles of five by five pegs

    public static Toy Ground(Colour? colour = null, bool pegs = false) => Once((nameof(Ground), colour, pegs), () => new()
    {
        Name = "Ground", Role = RenderRole.Backdrop, Model = Model.Of(b => b.Tile(pegs ? .6f : .45f, pegs)),
        Colour = colour ?? Backdrops.Grass(.5f),
        Sockets = pegs ? [.. Pegs.CreateGrid(5, 5, default)] : [],
    });

    public static Toy Road(TileShape lay = TileShape.Straight) => Once((nameof(Road), lay), () => Flat("Road", b => Streets.Road(b, lay)));

    public static Toy River(TileShape lay = TileShape.Straight, Colour? water = null) =>
        Once((nameof(River), lay, water), () => Flat("River", b => Streets.River(b, lay, water ?? Palette.Sky.Mix(Palette.Ocean, .35f))));

    public static Toy Path(TileShape lay = TileShape.Straight, Colour? sand = null) =>
        Once((nameof(Path), lay, sand), () => Flat("Path", b => Streets.Path(b, lay, sand ?? Palette.Straw)));

    // Rails: trains stand Tracks.Height above the ground

    /// <summary>Along z, as trains drive.</summary>
    public static Toy Track(float length = 2 * Grid.Tile) =>
        Once((nameof(Track), length), () => Flat("Track", b => b.StraightTrack(length)));

    /// <summary>Part of a circle around its place; 0 degrees lie to the right, 90 behind.</summary>
    public static Toy TrackBend(float radius = 9, float from = 0, float to = 90) =>
        Once((nameof(TrackBend), radius, from, to), () => Flat("Track bend", b => b.CurvedTrack(radius, from, to)));

    public static Toy Platform(float wide = 12, float deep = 3.5f, Colour? stone = null) =>
        Once((nameof(Platform), wide, deep, stone),
            () => Still("Platform", b => b.Platform(wide, deep, stone ?? Palette.Straw.Mix(Palette.Night, .12f))));

    /// <summary>High enough for every train.</summary>
    public static Toy Tunnel(Colour? stone = null) =>
        Once((nameof(Tunnel), stone), () => Still("Tunnel", b => b.Tunnel(stone ?? Palette.Milk.Mix(Palette.Night, .25f)),
            CollisionShape.Box(new(5.7f, 5.9f, 1), new(0, 2.95f, 0))));

    // Beside the road

    /// <summary>Its lamps are parts 1 to 3 of its renderer, from red to green.</summary>
    public static Toy TrafficLight() => Once(nameof(TrafficLight), Streets.TrafficLight);

    /// <summary>A bar that lifts.</summary>
    public static Toy Barrier() => Once(nameof(Barrier), Streets.Barrier);

    public static Toy StopSign() => Once(nameof(StopSign), () => Still("Stop sign", b => Streets.Sign(b, Streets.StopPlate)));

    /// <param name="turn">0 points to the right, 90 up.</param>
    public static Toy ArrowSign(float turn = 0, Colour? colour = null) =>
        Once((nameof(ArrowSign), turn, colour),
            () => Still("Arrow sign", b => Streets.Sign(b, plate => Streets.ArrowPlate(plate, colour ?? Palette.Ocean, turn))));

    public static Toy Signpost(params Colour[] boards) => Once((nameof(Signpost), string.Join(' ', boards)), () =>
        Still("Signpost", b => Streets.Signpost(b, boards.Length > 0 ? boards : [Palette.Honey, Palette.Sky, Palette.Poppy])));

    /// <summary>Stones over a round opening, along x.</summary>
    public static Toy Bridge(Colour? stone = null, float length = 9) => Once((nameof(Bridge), stone, length), () =>
        Still("Bridge", b => Streets.Bridge(b, stone ?? Palette.Straw.Mix(Palette.Cocoa, .22f), length)).With(new Socket(SocketKind.Stand,
            new(0, 2.3f, 0), new(0, 180, 0))));

    /// <summary>Planks on ropes, along x.</summary>
    public static Toy RopeBridge(float length = 9) =>
        Once((nameof(RopeBridge), length),
            () => Still("Rope bridge", b => Streets.RopeBridge(b, length))
                .With(new Socket(SocketKind.Stand, new(0, .53f, 0), new(0, 180, 0))));

    public static Toy LampPost(Colour? metal = null) =>
        Once((nameof(LampPost), metal),
            () => Still("Lamp post", b => b.LampPost(metal ?? Palette.Night), CollisionShape.Capsule(.35f, 4.2f,
            new(0, 2.1f, 0))).Shining((new(0, 3.4f, -.5f), 1.6f)));

    public static Toy Bench(Colour? wood = null, Colour? legs = null) => Once((nameof(Bench), wood, legs), () =>
        Still("Bench", b => b.Bench(wood ?? Palette.Carrot, legs ?? Palette.Night)).With(new Socket(SocketKind.Seat, new(-.8f, .8f, -.06f),
            new(0, 180, 0)), new Socket(SocketKind.Seat, new(.8f, .8f, -.06f), new(0, 180, 0), CustomName: "Second seat")));

    // Gardens and fields

    /// <summary>As wide as a tile; sections share posts.</summary>
    public static Toy Fence(Colour? colour = null, bool lastPost = true) =>
        Once((nameof(Fence), colour, lastPost), () => Still("Fence", b => b.Fence(colour ?? Palette.Milk, lastPost)));

    /// <summary>Its two leaves open.</summary>
    public static Toy Gate(Colour? colour = null) => Once((nameof(Gate), colour), () => Streets.Gate(colour ?? Palette.Milk));

    public static Toy SoilBed(float wide = 6, float deep = 1.5f) =>
        Once((nameof(SoilBed), wide, deep), () => Still("Soil bed", b => b.SoilBed(wide, deep)));

    /// <summary>A bed with five carrots, each at a hold, so that they can be pulled.</summary>
    public static Toy VegetableBed() => Once(nameof(VegetableBed), () => SoilBed().Called("Vegetable bed")
        .With([.. Enumerable.Range(0, 5)
            .Select(i => new Socket(SocketKind.Hold, new((i - 2) * 1.2f, .28f, 0), CustomName: $"Hole {i + 1}"))])
        .Holding(Enumerable.Range(0, 5).Select(i => new Piece(CarrotPlant(), new((i - 2) * 1.2f, .28f, 0)))));

    /// <summary>As it grows: its tip is in the soil.</summary>
    public static Toy CarrotPlant() => Once(nameof(CarrotPlant), () => Still("Carrot", b => b.Carrot()));

    public static Toy PumpkinPlant(float size = 1) => Once((nameof(PumpkinPlant), size), () => Still("Pumpkin", b => b.Pumpkin(size)));

    public static Toy HayRoll(float radius = 1) => Once((nameof(HayRoll), radius), () => Still("Hay roll", b => b.HayRoll(radius)));

    public static Toy FruitCrate(Colour? fruit = null) =>
        Once((nameof(FruitCrate), fruit),
        () => Still("Fruit crate", b => b.Crate(Palette.Straw.Mix(Palette.Cocoa, .25f), fruit ?? Palette.Poppy)));

    public static Toy Hive() => Once(nameof(Hive), () => Still("Hive", b => b.Hive()));

    // Playground

    /// <summary>Runs down along +x; see <see cref="Playgrounds.OnSlide"/>.</summary>
    public static Toy Slide(Colour? frame = null, Colour? slide = null, Colour? roof = null) =>
        Once((nameof(Slide), frame, slide, roof), () =>
        Still("Slide", b => b.Slide(frame ?? Palette.Leaf, slide ?? Palette.Honey, roof ?? Palette.Poppy)).With(new Socket(SocketKind.Stand,
            new(-.65f, 2.93f, 0), new(0, 90, 0))));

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

    public static Toy Sandpit(float wide = 5, float deep = 3, Colour? frame = null) =>
        Once((nameof(Sandpit), wide, deep, frame), () => Still("Sandpit", b => b.Sandpit(wide, deep, frame ?? Palette.Carrot)));

    /// <summary>Six cabins that stay upright.</summary>
    public static Toy FerrisWheel(Colour? frame = null) =>
        Once((nameof(FerrisWheel), frame), () => Amusements.FerrisWheel(frame ?? Palette.Ocean, Palette.Poppy, Palette.Honey, Palette.Sky));

    public static Toy Carousel(Colour? one = null, Colour? other = null) =>
        Once((nameof(Carousel), one, other), () => Amusements.Carousel(one ?? Palette.Poppy, other ?? Palette.Sky));

    public static Toy Teacups(Colour? saucer = null) =>
        Once((nameof(Teacups), saucer), () => Amusements.Teacups(saucer ?? Palette.Lagoon, Palette.Blossom, Palette.Honey, Palette.Sky,
            Palette.Lime));

    // Beach

    public static Toy SandCastle(Colour? flag = null) =>
        Once((nameof(SandCastle), flag),
        () => Still("Sand castle", b => b.SandCastle(Palette.Straw.Mix(Palette.Honey, .25f), flag ?? Palette.Poppy)));

    public static Toy Parasol(Colour? one = null, Colour? other = null) => Once((nameof(Parasol), one, other), () =>
        Still("Parasol", b => b.Parasol(one ?? Palette.Carrot, other ?? Palette.Milk), CollisionShape.Capsule(.2f, 3, new(0, 1.5f, 0)),
            CollisionShape.Box(new(3.6f, 1, 3.6f), new(0, 3.3f, 0))));

    public static Toy Bucket(Colour? colour = null, Colour? handle = null) =>
        Once((nameof(Bucket), colour, handle), () => Still("Bucket", b => b.Bucket(colour ?? Palette.Ocean, handle ?? Palette.Milk)));

    public static Toy Spade(Colour? blade = null, Colour? handle = null) =>
        Once((nameof(Spade), blade, handle), () => Still("Spade", b => b.Spade(blade ?? Palette.Poppy, handle ?? Palette.Honey)));

    public static Toy BeachBall(float radius = .9f) => Once((nameof(BeachBall), radius), () =>
        Still("Beach ball", b => b.BeachBall(radius, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk, Palette.Ocean, Palette.Milk),
            CollisionShape.Sphere(radius, new(0, radius, 0))));

    public static Toy Starfish(Colour? colour = null) =>
        Once((nameof(Starfish), colour), () => Still("Starfish", b => b.Starfish(colour ?? Palette.Carrot)));

    static Toy Flat(string name, Action<MeshBuilder> draw) => new() { Name = name, Role = RenderRole.Backdrop, Model = Model.Of(draw) };
}
