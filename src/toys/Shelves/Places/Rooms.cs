namespace Toybox.Toys;

// Factory methods for rooms without a front wall. They are 20 units wide and 9 units high.
public partial record Toy
{
    public static Toy Room(Colour? walls = null, Colour? panels = null, Colour? floor = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((walls, panels, floor, hasWindow, hasDoor), () =>
            new Interior(
                WallCovering.Panels,
                Walls: walls ?? Palette.Lagoon.Mix(Palette.Milk, .55f),
                Panels: panels ?? Palette.Milk,
                Floor: floor ?? Palette.Straw.Mix(Palette.Carrot, .45f)) { HasWindow = hasWindow, HasDoor = hasDoor }.CreateToy("Room"));

    public static Toy Bedroom(Colour? walls = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((walls, hasWindow, hasDoor), () =>
            new Interior(
                WallCovering.Stars,
                Walls: walls ?? Palette.Plum.Mix(Palette.Milk, .6f),
                Panels: Palette.Milk,
                Floor: Palette.Straw.Mix(Palette.Carrot, .3f)) { HasWindow = hasWindow, HasDoor = hasDoor }.CreateToy("Bedroom"));

    public static Toy Kitchen(Colour? tiles = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((tiles, hasWindow, hasDoor), () =>
            new Interior(
                WallCovering.Tiles,
                Walls: tiles ?? Palette.Honey.Mix(Palette.Milk, .35f),
                Panels: Palette.Milk,
                Floor: tiles ?? Palette.Carrot.Mix(Palette.Milk, .35f)) { HasWindow = hasWindow, HasDoor = hasDoor }.CreateToy("Kitchen"));

    public static Toy Bathroom(Colour? tiles = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((tiles, hasWindow, hasDoor), () =>
            new Interior(
                WallCovering.Tiles,
                Walls: tiles ?? Palette.Sky,
                Panels: Palette.Milk,
                Floor: tiles ?? Palette.Sky) { HasWindow = hasWindow, HasDoor = hasDoor }.CreateToy("Bathroom"));

    /// <summary>Returns a room with log walls.</summary>
    public static Toy Cabin(Colour? wood = null, bool hasWindow = true, bool hasDoor = true) =>
        GetOrBuild((wood, hasWindow, hasDoor), () =>
            new Interior(
                WallCovering.Logs,
                Walls: wood ?? Palette.Straw.Mix(Palette.Carrot, .45f),
                Panels: Palette.Poppy,
                Floor: Palette.Cocoa.Mix(Palette.Straw, .35f)) { HasWindow = hasWindow, HasDoor = hasDoor }.CreateToy("Cabin"));

    /// <summary>Returns a door with a frame and a dark opening behind it.</summary>
    public static Toy Door(Colour? leaf = null, Colour? frame = null) =>
        GetOrBuild((leaf, frame), () => new RoomDoor(leaf ?? Palette.Poppy, frame ?? Palette.Milk).CreateToy());

    /// <summary>Returns a window that fits into a wall of toy bricks.</summary>
    /// <param name="width">Width in pegs.</param>
    /// <param name="height">Height in bricks.</param>
    public static Toy Window(int width = 3, int height = 3, Colour? frame = null) =>
        GetOrBuildStatic((width, height, frame), "Window", mesh => mesh.AddWindow(width, height, frame ?? Palette.Milk));
}
