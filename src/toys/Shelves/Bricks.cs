using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Bricks that plug into each other. Widths and depths are in pegs. Standard bricks are two layers high, flat bricks one layer.
public partial record Toy
{
    public static Toy Brick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick("Brick", colour ?? Palette.Poppy, width, depth, layers: 2, mesh => mesh.AddBrick(width, depth));

    public static Toy FlatBrick(Colour? colour = null, int width = 4, int depth = 2) =>
        CreateBrick("Flat brick", colour ?? Palette.Leaf, width, depth, layers: 1, mesh => mesh.AddPlate(width, depth));

    /// <summary>Returns a flat brick without pegs on top.</summary>
    public static Toy SmoothBrick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick("Smooth brick", colour ?? Palette.Sky, width, depth, layers: 1,
            mesh => mesh.AddPlate(width, depth, hasPegs: false), hasPegs: false);

    /// <summary>Returns a base plate: a large, thin board with pegs, on which the player can build.</summary>
    public static Toy BuildingBoard(Colour? colour = null, int width = 8, int depth = 6) =>
        CreateBrick("Building board", colour ?? Palette.Lime, width, depth, layers: .5f,
            mesh => mesh.AddBrick(width, depth, Grid.LayerHeight / 2));

    public static Toy Slope(Colour? colour = null, int width = 2, int depth = 2) =>
        CreateBrick("Slope", colour ?? Palette.Poppy, width, depth, layers: 2, mesh => mesh.AddSlope(width, depth), hasPegs: false);

    /// <summary>Returns a roof brick: the ridge of a roof, which slopes to the front and to the back.</summary>
    public static Toy RoofBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Roof brick", colour ?? Palette.Carrot, width, depth: 2, layers: 2,
            mesh => RoofBricks.DrawRoof(mesh, width), hasPegs: false);

    /// <summary>Returns a brick with a rounded slope.</summary>
    public static Toy BowBrick(Colour? colour = null, int width = 1) =>
        CreateBrick("Bow brick", colour ?? Palette.Lagoon, width, depth: 2, layers: 2,
            mesh => RoofBricks.DrawBow(mesh, width), hasPegs: false);

    public static Toy Arch(Colour? colour = null, int width = 4) =>
        CreateBrick("Arch", colour ?? Palette.Honey, width, depth: 1, layers: 4, mesh => mesh.AddArch(width));

    public static Toy RoundBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Round brick", colour ?? Palette.Plum, width, width, layers: 2, mesh => mesh.AddRoundBrick(width));

    public static Toy ConeBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Cone brick", colour ?? Palette.Poppy, width, width, layers: 4, mesh => mesh.AddCone(width), hasPegs: false);

    public static Toy DomeBrick(Colour? colour = null, int width = 2) => CreateBrick("Dome brick", colour ?? Palette.Sky, width, width,
        layers: 2, mesh => RoofBricks.DrawDome(mesh, width), hasPegs: false);

    public static Toy Pillar(Colour? colour = null, int bricks = 3) =>
        CreateBrick("Pillar", colour ?? Palette.Milk, width: 1, depth: 1, layers: 2 * bricks,
            mesh => SpecialBricks.DrawPillar(mesh, bricks));

    public static Toy StairBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Stair brick", colour ?? Palette.Carrot, width, depth: 3, layers: 4,
            mesh => SpecialBricks.DrawStairs(mesh, width), hasPegs: false);

    public static Toy FenceBrick(Colour? colour = null, int width = 4) =>
        CreateBrick("Fence brick", colour ?? Palette.Milk, width, depth: 1, layers: 2, mesh => SpecialBricks.DrawFence(mesh, width));

    public static Toy LadderBrick(Colour? colour = null) =>
        CreateBrick("Ladder brick", colour ?? Palette.Honey, width: 2, depth: 1, layers: 6,
            mesh => SpecialBricks.DrawLadder(mesh), hasPegs: false);

    public static Toy WindowBrick(Colour? colour = null, int width = 2) =>
        CreateBrick("Window brick", colour ?? Palette.Ocean, width, depth: 1, layers: 4,
            mesh => DoorAndWindowBricks.DrawWindow(mesh, width));

    /// <summary>Returns a door frame that fits into a wall of bricks, with a door that opens.</summary>
    public static Toy DoorBrick(Colour? frame = null, Colour? leaf = null) =>
        GetOrBuild((frame, leaf), () =>
        {
            const Joint Door = Joint.DoorRight;
            var model = CreateJointedModel(
                mesh => DoorAndWindowBricks.DrawDoorFrame(mesh.SetPaint(frame ?? Palette.Poppy)),
                (Door, new(DoorAndWindowBricks.DoorHingeDistance, .22f, -.12f),
                    mesh => DoorAndWindowBricks.DrawDoorLeaf(mesh, leaf ?? Palette.Honey)));
            return CreateOpeningToy("Door brick", model, (pose, open) => pose.Rotate(Door, y: -105 * open),
                [.. Pegs.CreateGrid(width: 3, depth: 1, new(0, 8 * Grid.LayerHeight, 0), Joint.Body)]);
        });

    /// <summary>Returns a brick with an eye that faces the camera.</summary>
    public static Toy EyeBrick(Colour? colour = null, Colour? iris = null) =>
        CreateBrick("Eye brick", colour ?? Palette.Lime, width: 1, depth: 1, layers: 2,
            mesh => DecorativeBricks.DrawEye(mesh, iris ?? Palette.Night), variant: iris);

    /// <summary>Returns a brick that glows in the dark.</summary>
    public static Toy LampBrick(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Lamp brick", mesh => mesh.SetPaint((colour ?? Palette.Honey).WithGlow(.6f, coloured: true)).AddRoundBrick())
                .WithSockets([.. Pegs.CreateGrid(width: 1, depth: 1, new(0, Grid.BrickHeight, 0))])
                .WithLamp(new(0, .5f, -.5f), radius: .9f));

    /// <summary>Returns a flower that plugs onto a single peg of a brick.</summary>
    public static Toy FlowerBrick(Colour? petals = null) =>
        CreateBrick("Flower brick", petals ?? Palette.Blossom, width: 1, depth: 1, layers: 3, DecorativeBricks.DrawFlower, hasPegs: false);

    public static Toy FlagBrick(Colour? colour = null) =>
        CreateBrick("Flag brick", colour ?? Palette.Poppy, width: 1, depth: 1, layers: 4, DecorativeBricks.DrawFlag, hasPegs: false);

    /// <summary>Returns a brick with wheels that drives along the z axis. Other bricks can be built on it.</summary>
    public static Toy WheelBrick(Colour? colour = null, Colour? rims = null) =>
        GetOrBuild((colour, rims), () => VehicleBricks.CreateWheels(colour ?? Palette.Ocean, rims ?? Palette.Honey));

    /// <summary>Returns a brick with a propeller that turns while the animator parameter "IsWorking" is set.</summary>
    public static Toy PropellerBrick(Colour? colour = null, Colour? blades = null) =>
        GetOrBuild((colour, blades), () =>
        {
            const float Height = 2 * Grid.BrickHeight;
            var model = CreateJointedModel(
                mesh => mesh.SetPaint(colour ?? Palette.Carrot).AddBrick(width: 1, depth: 1, Height),
                (Joint.Rotor, new(0, 1.1f, -.42f), mesh => VehicleBricks.DrawPropeller(mesh, blades ?? Palette.Milk)));
            return CreateWorkingToy("Propeller brick", model, seconds: 1, [Rotate(Joint.Rotor, z: Spin(turns: 2))],
                [.. Pegs.CreateGrid(width: 1, depth: 1, new(0, Height, 0), Joint.Body)]);
        });

    /// <summary>Returns a brick from the cache, and creates it on first use. Bricks that differ only in colour share one model.</summary>
    /// <param name="variant">Additional part of the cache key, for bricks with the same name and size but different models. Null for
    /// none.</param>
    static Toy CreateBrick(string name, Colour colour, int width, int depth, float layers, Action<MeshBuilder> draw, bool hasPegs = true,
        object? variant = null)
    {
        var shape = (name, width, depth, layers, variant);
        return GetOrBuild((shape, colour), () => GetOrBuild(shape, CreateUncoloured).WithColour(colour));

        Toy CreateUncoloured()
        {
            float top = layers * Grid.LayerHeight;
            Vector3 size = new(width * Grid.PegSpacing - Grid.Gap, top - Grid.Gap, depth * Grid.PegSpacing - Grid.Gap);
            var brick = CreateStaticToy(name, draw, CollisionShape.Box(size, new(0, size.Y / 2, 0)));
            return hasPegs ? brick.WithSockets([.. Pegs.CreateGrid(width, depth, new(0, top, 0))]) : brick;
        }
    }
}
