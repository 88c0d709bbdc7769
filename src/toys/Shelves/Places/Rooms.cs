namespace Toybox.Toys;

// Rooms without a front wall. They are 20 units wide and 9 units high.
public partial record Toy
{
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
        GetOrBuild((tiles, hasWindow, hasDoor), () =>
            Interiors.CreateRoom(
                "Bathroom",
                WallCovering.Tiles,
                walls: tiles ?? Palette.Sky,
                panels: Palette.Milk,
                floor: tiles ?? Palette.Sky,
                hasWindow,
                hasDoor));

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
}
