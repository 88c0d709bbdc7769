using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Factory methods for bricks that plug into each other. Widths and depths are in pegs. Standard bricks are two layers high, flat bricks one
// layer.
public partial record Toy
{
    public static Toy Brick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick(new("Brick", width, depth, Layers: 2), colour ?? Palette.Poppy,
            mesh => mesh.AddBrick(width, depth));

    public static Toy FlatBrick(Colour? colour = null, int width = 4, int depth = 2) =>
        CreateBrick(new("Flat brick", width, depth, Layers: 1), colour ?? Palette.Leaf,
            mesh => mesh.AddPlate(width, depth));

    /// <summary>Returns a flat, smooth brick without pegs on top.</summary>
    public static Toy SmoothBrick(Colour? colour = null, int width = 2, int depth = 1) =>
        CreateBrick(new("Smooth brick", width, depth, Layers: 1, HasPegs: false), colour ?? Palette.Sky,
            mesh => mesh.AddPlate(width, depth, hasPegs: false));

    /// <summary>Returns a base plate: a large, thin board with pegs for building on.</summary>
    public static Toy BuildingBoard(Colour? colour = null, int width = 8, int depth = 6) =>
        CreateBrick(new("Building board", width, depth, Layers: .5f), colour ?? Palette.Lime,
            mesh => mesh.AddBrick(width, depth, Grid.LayerHeight / 2));

    public static Toy Slope(Colour? colour = null, int width = 2, int depth = 2) =>
        CreateBrick(new("Slope", width, depth, Layers: 2, HasPegs: false), colour ?? Palette.Poppy,
            mesh => mesh.AddSlope(width, depth));

    /// <summary>Returns a roof ridge brick, which slopes down to the front and to the back.</summary>
    public static Toy RoofBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Roof brick", width, Depth: 2, Layers: 2, HasPegs: false), colour ?? Palette.Carrot,
            mesh => RoofBricks.DrawRoof(mesh, width));

    /// <summary>Returns a brick with a curved slope.</summary>
    public static Toy BowBrick(Colour? colour = null, int width = 1) =>
        CreateBrick(new("Bow brick", width, Depth: 2, Layers: 2, HasPegs: false), colour ?? Palette.Lagoon,
            mesh => RoofBricks.DrawBow(mesh, width));

    public static Toy Arch(Colour? colour = null, int width = 4) =>
        CreateBrick(new("Arch", width, Depth: 1, Layers: 4), colour ?? Palette.Honey,
            mesh => mesh.AddArch(width));

    public static Toy RoundBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Round brick", width, width, Layers: 2), colour ?? Palette.Plum,
            mesh => mesh.AddRoundBrick(width));

    public static Toy ConeBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Cone brick", width, width, Layers: 4, HasPegs: false), colour ?? Palette.Poppy,
            mesh => mesh.AddCone(width));

    public static Toy DomeBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Dome brick", width, width, Layers: 2, HasPegs: false), colour ?? Palette.Sky,
            mesh => RoofBricks.DrawDome(mesh, width));

    public static Toy Pillar(Colour? colour = null, int bricks = 3) =>
        CreateBrick(new("Pillar", Width: 1, Depth: 1, Layers: 2 * bricks), colour ?? Palette.Milk,
            mesh => SpecialBricks.DrawPillar(mesh, bricks));

    public static Toy StairBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Stair brick", width, Depth: 3, Layers: 4, HasPegs: false), colour ?? Palette.Carrot,
            mesh => SpecialBricks.DrawStairs(mesh, width));

    public static Toy FenceBrick(Colour? colour = null, int width = 4) =>
        CreateBrick(new("Fence brick", width, Depth: 1, Layers: 2), colour ?? Palette.Milk,
            mesh => SpecialBricks.DrawFence(mesh, width));

    public static Toy LadderBrick(Colour? colour = null) =>
        CreateBrick(new("Ladder brick", Width: 2, Depth: 1, Layers: 6, HasPegs: false), colour ?? Palette.Honey,
            mesh => SpecialBricks.DrawLadder(mesh));

    public static Toy WindowBrick(Colour? colour = null, int width = 2) =>
        CreateBrick(new("Window brick", width, Depth: 1, Layers: 4), colour ?? Palette.Ocean,
            mesh => DoorAndWindowBricks.DrawWindow(mesh, width));

    /// <summary>Returns a door frame with a door that opens, for a wall of bricks.</summary>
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
        CreateBrick(new("Eye brick", Width: 1, Depth: 1, Layers: 2, DetailColour: iris), colour ?? Palette.Lime,
            mesh => DecorativeBricks.DrawEye(mesh, iris ?? Palette.Night));

    /// <summary>Returns a brick that glows in the dark.</summary>
    public static Toy LampBrick(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Lamp brick", mesh => mesh.SetPaint((colour ?? Palette.Honey).WithGlow(.6f, coloured: true)).AddRoundBrick())
                .WithSockets([.. Pegs.CreateGrid(width: 1, depth: 1, new(0, Grid.BrickHeight, 0))])
                .WithLamp(new(0, .5f, -.5f), radius: .9f));

    /// <summary>Returns a flower that fits onto a single peg of a brick.</summary>
    public static Toy FlowerBrick(Colour? petals = null) =>
        CreateBrick(new("Flower brick", Width: 1, Depth: 1, Layers: 3, HasPegs: false), petals ?? Palette.Blossom,
            DecorativeBricks.DrawFlower);

    public static Toy FlagBrick(Colour? colour = null) =>
        CreateBrick(new("Flag brick", Width: 1, Depth: 1, Layers: 4, HasPegs: false), colour ?? Palette.Poppy,
            DecorativeBricks.DrawFlag);

    /// <summary>Returns a brick with wheels that rolls along the z axis. Other bricks can be built on it.</summary>
    public static Toy WheelBrick(Colour? colour = null, Colour? rims = null) =>
        GetOrBuild((colour, rims), () => VehicleBricks.CreateWheels(colour ?? Palette.Ocean, rims ?? Palette.Honey));

    /// <summary>Returns a brick with a propeller that spins while the animator parameter "IsWorking" is set.</summary>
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

    /// <summary>Returns a brick from the cache, creating it on first use. Bricks that differ only in colour share one model.</summary>
    static Toy CreateBrick(BrickType type, Colour colour, Action<MeshBuilder> draw) =>
        GetOrBuild((type, colour), () => GetOrBuild(type, () => CreateUncolouredBrick(type, draw)).WithColour(colour));

    static Toy CreateUncolouredBrick(BrickType type, Action<MeshBuilder> draw)
    {
        var brick = CreateStaticToy(type.Name, draw, CollisionShape.Box(type.Size, new(0, type.Size.Y / 2, 0)));
        return type.HasPegs ? brick.WithSockets([.. Pegs.CreateGrid(type.Width, type.Depth, new(0, type.Height, 0))]) : brick;
    }
}
