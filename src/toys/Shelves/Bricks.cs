namespace Toybox.Toys;

// Bricks that plug into each other. Widths and depths are in pegs. Standard bricks are two layers high, flat bricks one layer.
public partial class Toy
{
    public static Toy Brick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick("Brick", colour ?? Palette.Poppy, width, depth, 2, mesh => mesh.Brick(width, depth));

    public static Toy FlatBrick(Colour? colour = null, int width = 4, int depth = 2) =>
        CreateBrick("Flat brick", colour ?? Palette.Leaf, width, depth, 1, mesh => mesh.Plate(width, depth));

    /// <summary>Flat brick without pegs on top.</summary>
    public static Toy SmoothBrick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick("Smooth brick", colour ?? Palette.Sky, width, depth, 1, mesh => mesh.Plate(width, depth, pegs: false), pegs: false);

    /// <summary>Large, thin board on which the player can build.</summary>
    public static Toy BuildingBoard(Colour? colour = null, int width = 8, int depth = 6) =>
        CreateBrick("Building board", colour ?? Palette.Lime, width, depth, .5f, mesh => mesh.Brick(width, depth, Grid.Layer / 2));

    public static Toy Slope(Colour? colour = null, int width = 2, int depth = 2) =>
        CreateBrick("Slope", colour ?? Palette.Poppy, width, depth, 2, mesh => mesh.Slope(width, depth), pegs: false);

    /// <summary>Ridge of a roof, which slopes to the front and to the back.</summary>
    public static Toy RoofBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Roof brick", colour ?? Palette.Carrot, width, 2, 2, mesh => SpecialBricks.Roof(mesh, width), pegs: false);

    /// <summary>Brick with a rounded slope.</summary>
    public static Toy BowBrick(Colour? colour = null, int width = 1) =>
        CreateBrick("Bow brick", colour ?? Palette.Lagoon, width, 2, 2, mesh => SpecialBricks.Bow(mesh, width), pegs: false);

    public static Toy Arch(Colour? colour = null, int width = 4) =>
        CreateBrick("Arch", colour ?? Palette.Honey, width, 1, 4, mesh => mesh.Arch(width));

    public static Toy RoundBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Round brick", colour ?? Palette.Plum, width, width, 2, mesh => mesh.RoundBrick(width));

    public static Toy ConeBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Cone brick", colour ?? Palette.Poppy, width, width, 4, mesh => mesh.Cone(width), pegs: false);

    public static Toy DomeBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Dome brick", colour ?? Palette.Sky, width, width, 2, mesh => SpecialBricks.Dome(mesh, width), pegs: false);

    public static Toy Pillar(Colour? colour = null, int bricks = 3) =>
        CreateBrick("Pillar", colour ?? Palette.Milk, 1, 1, 2 * bricks, mesh => SpecialBricks.Pillar(mesh, bricks));

    public static Toy StairBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Stair brick", colour ?? Palette.Carrot, width, 3, 4, mesh => SpecialBricks.Stairs(mesh, width), pegs: false);

    public static Toy FenceBrick(Colour? colour = null, int width = 4) =>
        CreateBrick("Fence brick", colour ?? Palette.Milk, width, 1, 2, mesh => SpecialBricks.Fence(mesh, width));

    public static Toy LadderBrick(Colour? colour = null) =>
        CreateBrick("Ladder brick", colour ?? Palette.Honey, 2, 1, 6, mesh => SpecialBricks.Ladder(mesh), pegs: false);

    public static Toy WindowBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Window brick", colour ?? Palette.Ocean, width, 1, 4, mesh => SpecialBricks.Window(mesh, width));

    /// <summary>Door frame that fits into a wall of bricks, with a door that opens.</summary>
    public static Toy DoorBrick(Colour? frame = null, Colour? leaf = null) => Once((nameof(DoorBrick), frame, leaf), () =>
        OpeningToy("Door brick", JointedModel(mesh => SpecialBricks.DoorFrame(mesh.In(frame ?? Palette.Poppy)),
            (Joint.DoorRight, new(SpecialBricks.DoorHalf, .22f, -.12f), mesh => SpecialBricks.DoorLeaf(mesh, leaf ?? Palette.Honey))),
            (pose, open) => pose.Turn(Joint.DoorRight, y: -105 * open), [.. Pegs.CreateGrid(3, 1, new(0, 8 * Grid.Layer, 0), Joint.Body)]));

    /// <summary>Brick with an eye that faces the camera.</summary>
    public static Toy EyeBrick(Colour? colour = null, Colour? iris = null) =>
        CreateBrick("Eye brick", colour ?? Palette.Lime, 1, 1, 2, mesh => SpecialBricks.Eye(mesh, iris ?? Palette.Night), kind: iris);

    /// <summary>Brick that glows in the dark.</summary>
    public static Toy LampBrick(Colour? colour = null) => Once((nameof(LampBrick), colour), () =>
        StaticToy("Lamp brick", mesh => mesh.In((colour ?? Palette.Honey).Emissive(.6f, coloured: true)).RoundBrick())
            .With([.. Pegs.CreateGrid(1, 1, new(0, Grid.Brick, 0))]).WithLamps((new(0, .5f, -.5f), .9f)));

    /// <summary>Flower that plugs onto a single peg.</summary>
    public static Toy FlowerBrick(Colour? petals = null) =>
        CreateBrick("Flower brick", petals ?? Palette.Blossom, 1, 1, 3, SpecialBricks.Flower, pegs: false);

    public static Toy FlagBrick(Colour? colour = null) =>
        CreateBrick("Flag brick", colour ?? Palette.Poppy, 1, 1, 4, SpecialBricks.Flag, pegs: false);

    /// <summary>Base with wheels that drives along the z axis. Bricks can be built on it.</summary>
    public static Toy WheelBrick(Colour? colour = null, Colour? rims = null) =>
        Once((nameof(WheelBrick), colour, rims), () => SpecialBricks.Wheels(colour ?? Palette.Ocean, rims ?? Palette.Honey));

    /// <summary>Brick with a propeller that turns while the animator parameter "IsWorking" is set.</summary>
    public static Toy PropellerBrick(Colour? colour = null, Colour? blades = null) => Once((nameof(PropellerBrick), colour, blades), () =>
        WorkingToy("Propeller brick", JointedModel(mesh => mesh.In(colour ?? Palette.Carrot).Brick(1, 1, 2 * Grid.Brick),
            (Joint.Rotor, new(0, 1.1f, -.42f), mesh => SpecialBricks.Propeller(mesh, blades ?? Palette.Milk))), 1,
            (pose, t) => pose.Turn(Joint.Rotor, z: 720 * t % 360), [.. Pegs.CreateGrid(1, 1, new(0, 2 * Grid.Brick, 0), Joint.Body)]));

    /// <summary>Returns a brick from the cache, and creates it on first use. Bricks that differ only in colour share one model.</summary>
    /// <param name="kind">Additional part of the cache key, for bricks with the same name and size but different models. Null for
    /// none.</param>
    static Toy CreateBrick(string name, Colour colour, int width, int depth, float layers, Action<MeshBuilder> draw, bool pegs = true,
        object? kind = null) => Once((name, width, depth, layers, kind, colour), () => Once((name, width, depth, layers, kind), () =>
        {
            var size = new Vector3(width * Grid.PegSpacing - Grid.Gap, layers * Grid.Layer - Grid.Gap, depth * Grid.PegSpacing - Grid.Gap);
            var toy = StaticToy(name, draw, CollisionShape.Box(size, new(0, size.Y / 2, 0)));
            return pegs ? toy.With([.. Pegs.CreateGrid(width, depth, new(0, layers * Grid.Layer, 0))]) : toy;
        }).In(colour));
}
