namespace Toybox.Toys;

// Everything that plugs together. Widths and depths count pegs; bricks are two layers high, flat ones one.
public partial class Toy
{
    public static Toy Brick(Colour? colour = null, int wide = 2, int deep = 1) =>
        Plug("Brick", colour ?? Palette.Poppy, wide, deep, 2, b => b.Brick(wide, deep));

    public static Toy FlatBrick(Colour? colour = null, int wide = 4, int deep = 2) =>
        Plug("Flat brick", colour ?? Palette.Leaf, wide, deep, 1, b => b.Plate(wide, deep));

    /// <summary>Smooth on top: nothing more is built on it.</summary>
    public static Toy SmoothBrick(Colour? colour = null, int wide = 2, int deep = 1) =>
        Plug("Smooth brick", colour ?? Palette.Sky, wide, deep, 1, b => b.Plate(wide, deep, pegs: false), pegs: false);

    /// <summary>Large and thin, to build a world on.</summary>
    public static Toy BuildingBoard(Colour? colour = null, int wide = 8, int deep = 6) =>
        Plug("Building board", colour ?? Palette.Lime, wide, deep, .5f, b => b.Brick(wide, deep, Grid.Layer / 2));

    public static Toy Slope(Colour? colour = null, int wide = 2, int deep = 2) =>
        Plug("Slope", colour ?? Palette.Poppy, wide, deep, 2, b => b.Slope(wide, deep), pegs: false);

    /// <summary>The top of a roof: falls to the front and to the back.</summary>
    public static Toy RoofBrick(Colour? colour = null, int wide = 2) =>
        Plug("Roof brick", colour ?? Palette.Carrot, wide, 2, 2, b => SpecialBricks.Roof(b, wide), pegs: false);

    /// <summary>Falls in a round bow.</summary>
    public static Toy BowBrick(Colour? colour = null, int wide = 1) =>
        Plug("Bow brick", colour ?? Palette.Lagoon, wide, 2, 2, b => SpecialBricks.Bow(b, wide), pegs: false);

    public static Toy Arch(Colour? colour = null, int wide = 4) =>
        Plug("Arch", colour ?? Palette.Honey, wide, 1, 4, b => b.Arch(wide));

    public static Toy RoundBrick(Colour? colour = null, int wide = 2) =>
        Plug("Round brick", colour ?? Palette.Plum, wide, wide, 2, b => b.RoundBrick(wide));

    public static Toy ConeBrick(Colour? colour = null, int wide = 2) =>
        Plug("Cone brick", colour ?? Palette.Poppy, wide, wide, 4, b => b.Cone(wide), pegs: false);

    public static Toy DomeBrick(Colour? colour = null, int wide = 2) =>
        Plug("Dome brick", colour ?? Palette.Sky, wide, wide, 2, b => SpecialBricks.Dome(b, wide), pegs: false);

    public static Toy Pillar(Colour? colour = null, int bricks = 3) =>
        Plug("Pillar", colour ?? Palette.Milk, 1, 1, 2 * bricks, b => SpecialBricks.Pillar(b, bricks));

    public static Toy StairBrick(Colour? colour = null, int wide = 2) =>
        Plug("Stair brick", colour ?? Palette.Carrot, wide, 3, 4, b => SpecialBricks.Stairs(b, wide), pegs: false);

    public static Toy FenceBrick(Colour? colour = null, int wide = 4) =>
        Plug("Fence brick", colour ?? Palette.Milk, wide, 1, 2, b => SpecialBricks.Fence(b, wide));

    public static Toy LadderBrick(Colour? colour = null) =>
        Plug("Ladder brick", colour ?? Palette.Honey, 2, 1, 6, b => SpecialBricks.Ladder(b), pegs: false);

    public static Toy WindowBrick(Colour? colour = null, int wide = 2) =>
        Plug("Window brick", colour ?? Palette.Ocean, wide, 1, 4, b => SpecialBricks.Window(b, wide));

    /// <summary>A frame to build into a wall, with a door that opens.</summary>
    public static Toy DoorBrick(Colour? frame = null, Colour? leaf = null) => Once((nameof(DoorBrick), frame, leaf), () =>
        Opening("Door brick", Jointed(b => SpecialBricks.DoorFrame(b.In(frame ?? Palette.Poppy)),
            (Joint.DoorRight, new(SpecialBricks.DoorHalf, .22f, -.12f), b => SpecialBricks.DoorLeaf(b, leaf ?? Palette.Honey))),
            (pose, open) => pose.Turn(Joint.DoorRight, y: -105 * open), [.. Pegs.CreateGrid(3, 1, new(0, 8 * Grid.Layer, 0), Joint.Body)]));

    /// <summary>Looks at the viewer.</summary>
    public static Toy EyeBrick(Colour? colour = null, Colour? iris = null) =>
        Plug("Eye brick", colour ?? Palette.Lime, 1, 1, 2, b => SpecialBricks.Eye(b, iris ?? Palette.Night), kind: iris);

    /// <summary>Shines when the lights are on.</summary>
    public static Toy LampBrick(Colour? colour = null) => Once((nameof(LampBrick), colour), () =>
        Still("Lamp brick", b => b.In((colour ?? Palette.Honey).Emissive(.6f, coloured: true)).RoundBrick())
            .With([.. Pegs.CreateGrid(1, 1, new(0, Grid.Brick, 0))]).Shining((new(0, .5f, -.5f), .9f)));

    /// <summary>Its leaves and petals plug onto a peg.</summary>
    public static Toy FlowerBrick(Colour? petals = null) =>
        Plug("Flower brick", petals ?? Palette.Blossom, 1, 1, 3, SpecialBricks.Flower, pegs: false);

    public static Toy FlagBrick(Colour? colour = null) =>
        Plug("Flag brick", colour ?? Palette.Poppy, 1, 1, 4, SpecialBricks.Flag, pegs: false);

    /// <summary>Whatever is built on it drives along z.</summary>
    public static Toy WheelBrick(Colour? colour = null, Colour? rims = null) =>
        Once((nameof(WheelBrick), colour, rims), () => SpecialBricks.Wheels(colour ?? Palette.Ocean, rims ?? Palette.Honey));

    /// <summary>Its blades whirl at "IsWorking".</summary>
    public static Toy PropellerBrick(Colour? colour = null, Colour? blades = null) => Once((nameof(PropellerBrick), colour, blades), () =>
        Working("Propeller brick", Jointed(b => b.In(colour ?? Palette.Carrot).Brick(1, 1, 2 * Grid.Brick),
            (Joint.Rotor, new(0, 1.1f, -.42f), b => SpecialBricks.Propeller(b, blades ?? Palette.Milk))), 1,
            (pose, t) => pose.Turn(Joint.Rotor, z: 720 * t % 360), [.. Pegs.CreateGrid(1, 1, new(0, 2 * Grid.Brick, 0), Joint.Body)]));

    /// <summary>Copies share a shape whatever their colours.</summary>
    static Toy Plug(string name, Colour colour, int wide, int deep, float layers, Action<MeshBuilder> draw, bool pegs = true,
        object? kind = null) => Once((name, wide, deep, layers, kind, colour), () => Once((name, wide, deep, layers, kind), () =>
        {
            var size = new Vector3(wide * Grid.Pitch - Grid.Gap, layers * Grid.Layer - Grid.Gap, deep * Grid.Pitch - Grid.Gap);
            var toy = Still(name, draw, CollisionShape.Box(size, new(0, size.Y / 2, 0)));
            return pegs ? toy.With([.. Pegs.CreateGrid(wide, deep, new(0, layers * Grid.Layer, 0))]) : toy;
        }).In(colour));
}
