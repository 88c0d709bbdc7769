namespace Toybox.Toys;

// Tools for building, gardening and cleaning. Hand tools stand on their handles.
public partial class Toy
{
    public static Toy Hammer(Colour? handle = null) => Once((nameof(Hammer), handle), () =>
        StaticToy("Hammer", mesh => HandTools.Hammer(mesh, handle ?? Palette.Poppy)));

    public static Toy Spanner(Colour? colour = null) => Once((nameof(Spanner), colour), () =>
        StaticToy("Spanner", mesh => HandTools.Spanner(mesh, colour ?? Palette.Ocean)));

    public static Toy Screwdriver(Colour? handle = null) => Once((nameof(Screwdriver), handle), () =>
        StaticToy("Screwdriver", mesh => HandTools.Screwdriver(mesh, handle ?? Palette.Carrot)));

    public static Toy Saw(Colour? handle = null) => Once((nameof(Saw), handle), () =>
        StaticToy("Saw", mesh => HandTools.Saw(mesh, handle ?? Palette.Honey)).With(GripSocket(-.76f, .38f)));

    /// <summary>Drill whose bit spins while the animator parameter "IsWorking" is set.</summary>
    public static Toy Drill(Colour? colour = null) => Once((nameof(Drill), colour), () => HandTools.Drill(colour ?? Palette.Lagoon));

    public static Toy Pliers(Colour? handles = null) => Once((nameof(Pliers), handles), () =>
        StaticToy("Pliers", mesh => HandTools.Pliers(mesh, handles ?? Palette.Poppy)));

    public static Toy Paintbrush(Colour? paint = null, Colour? handle = null) => Once((nameof(Paintbrush), paint, handle), () =>
        StaticToy("Paintbrush", mesh => HandTools.Paintbrush(mesh, paint ?? Palette.Sky, handle ?? Palette.Poppy)));

    public static Toy PaintRoller(Colour? paint = null, Colour? handle = null) => Once((nameof(PaintRoller), paint, handle), () =>
        StaticToy("Paint roller", mesh => HandTools.PaintRoller(mesh, paint ?? Palette.Lime, handle ?? Palette.Poppy)));

    public static Toy PaintPot(Colour? paint = null) => Once((nameof(PaintPot), paint), () =>
        StaticToy("Paint pot", mesh => HandTools.PaintPot(mesh, paint ?? Palette.Sky))
            .With(GripSocket(0, 1.3f, .2f), HoldSocket("Paint", 0, .76f)));

    /// <summary>Ladder that leans against something.</summary>
    /// <param name="rungs">Number of rungs, which determines the height.</param>
    public static Toy Ladder(Colour? colour = null, int rungs = 5) => Once((nameof(Ladder), colour, rungs), () =>
        StaticToy("Ladder", mesh => HandTools.Ladder(mesh, rungs, colour ?? Palette.Honey)));

    public static Toy StepLadder(Colour? colour = null) => Once((nameof(StepLadder), colour), () =>
        StaticToy("Step ladder", mesh => HandTools.StepLadder(mesh, colour ?? Palette.Ocean))
            .With(new Socket(SocketKind.Stand, new(0, 2.65f, .02f), facingViewer)));

    public static Toy Torch(Colour? colour = null) => Once((nameof(Torch), colour), () =>
        StaticToy("Torch", mesh => HandTools.Torch(mesh, colour ?? Palette.Poppy)).With(GripSocket(.1f, .24f))
            .WithLamps((new(-.6f, .24f, 0), .7f)));

    public static Toy Rope(Colour? colour = null) => Once((nameof(Rope), colour), () =>
        StaticToy("Rope", mesh => HandTools.Rope(mesh, colour ?? Palette.Straw)));

    /// <summary>Tool box that opens.</summary>
    public static Toy ToolBox(Colour? colour = null) => Once((nameof(ToolBox), colour), () => HandTools.ToolBox(colour ?? Palette.Poppy));

    public static Toy Workbench(Colour? top = null, Colour? board = null) => Once((nameof(Workbench), top, board), () =>
        StaticToy("Workbench", mesh => HandTools.Workbench(mesh, top ?? wood, board ?? Palette.Lagoon))
            .With(HoldSocket("Top", .2f, 1.68f, -.2f)));

    public static Toy Magnet(Colour? colour = null) => Once((nameof(Magnet), colour), () =>
        StaticToy("Magnet", mesh => HandTools.Magnet(mesh, colour ?? Palette.Poppy)));

    public static Toy MagnifyingGlass(Colour? rim = null) => Once((nameof(MagnifyingGlass), rim), () =>
        StaticToy("Magnifying glass", mesh => HandTools.MagnifyingGlass(mesh, rim ?? Palette.Ocean))
            .WithPieces([new(new() { Name = "Lens", Model = Model.Create(HandTools.Lens), Colour = Palette.Sky.Mix(Palette.Milk, .5f),
            Role = RenderRole.Transparent, Opacity = .4f, CollisionShapes = [] })]));

    public static Toy TapeMeasure(Colour? colour = null) => Once((nameof(TapeMeasure), colour), () =>
        StaticToy("Tape measure", mesh => HandTools.TapeMeasure(mesh, colour ?? Palette.Honey)));

    // Machine parts

    public static Toy Screw(Colour? colour = null) => Once((nameof(Screw), colour), () =>
        StaticToy("Screw", mesh => HandTools.Screw(mesh, colour ?? Palette.Sky)));

    public static Toy Nut(Colour? colour = null) => Once((nameof(Nut), colour), () =>
        StaticToy("Nut", mesh => HandTools.Nut(mesh, colour ?? Palette.Honey)));

    /// <summary>
    /// Gear that faces the camera and rotates while the animator parameter "IsWorking" is set. Its radius is a tenth of the number of
    /// teeth, in units.
    /// </summary>
    public static Toy Gear(Colour? colour = null, int teeth = 8) => Once((nameof(Gear), colour, teeth), () =>
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, teeth * .1f + .09f, 0));
        model.Add(Joint.Body, Model.Create(mesh => HandTools.Gear(mesh, teeth, colour ?? Palette.Carrot)));
        return WorkingToy("Gear", model, teeth * .4f, (pose, t) => pose.Turn(Joint.Body, z: -t * 900 / teeth));
    });

    public static Toy Battery(Colour? colour = null) => Once((nameof(Battery), colour), () =>
        StaticToy("Battery", mesh => HandTools.Battery(mesh, colour ?? Palette.Honey)));

    // Factory. Buttons and belts run with "IsWorking", levers and parcels open with "Open" or "IsOpen".

    public static Toy PushButton(Colour? colour = null) => Once((nameof(PushButton), colour), () =>
        Controls.Button(colour ?? Palette.Poppy));

    public static Toy Lever(Colour? colour = null) => Once((nameof(Lever), colour), () => Controls.Lever(colour ?? Palette.Poppy));

    /// <summary>Conveyor belt along the x axis.</summary>
    public static Toy ConveyorBelt(float length = 5, Colour? frame = null) =>
        Once((nameof(ConveyorBelt), length, frame), () => Controls.Belt(length, frame ?? Palette.Lagoon));

    public static Toy Parcel(Colour? paper = null, Colour? tape = null) =>
        Once((nameof(Parcel), paper, tape), () => Controls.Parcel(paper ?? Palette.Straw.Mix(Palette.Cocoa, .25f), tape ?? Palette.Honey));

    // Cleaning

    public static Toy Broom(Colour? colour = null) => Once((nameof(Broom), colour), () =>
        StaticToy("Broom", mesh => Cleaners.Broom(mesh, colour ?? Palette.Poppy)).With(GripSocket(0, 1.5f)));

    public static Toy Mop(Colour? colour = null) => Once((nameof(Mop), colour), () =>
        StaticToy("Mop", mesh => Cleaners.Mop(mesh, colour ?? Palette.Ocean)).With(GripSocket(0, 1.5f)));

    public static Toy MopBucket(Colour? colour = null) => Once((nameof(MopBucket), colour), () =>
        StaticToy("Mop bucket", mesh => Cleaners.MopBucket(mesh, colour ?? Palette.Lagoon)).With(GripSocket(0, 1.6f, -.28f)));

    public static Toy Dustpan(Colour? colour = null) => Once((nameof(Dustpan), colour), () =>
        StaticToy("Dustpan", mesh => Cleaners.Dustpan(mesh, colour ?? Palette.Lime)));

    public static Toy Duster(Colour? feathers = null) => Once((nameof(Duster), feathers), () =>
        StaticToy("Duster", mesh => Cleaners.Duster(mesh, feathers ?? Palette.Plum)));

    public static Toy SprayBottle(Colour? colour = null, Colour? trigger = null) => Once((nameof(SprayBottle), colour, trigger), () =>
        StaticToy("Spray bottle", mesh => Cleaners.Spray(mesh, colour ?? Palette.Sky, trigger ?? Palette.Poppy)));

    /// <summary>Vacuum cleaner whose hose wriggles while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hoover(Colour? colour = null, Colour? trim = null) => Once((nameof(Hoover), colour, trim), () =>
        Cleaners.Hoover(colour ?? Palette.Poppy, trim ?? Palette.Honey));

    /// <summary>Bin with a lid that opens.</summary>
    public static Toy Bin(Colour? colour = null) => Once((nameof(Bin), colour), () => Cleaners.Bin(colour ?? Palette.Ocean, "Bin", null));

    /// <summary>Recycling bin. For a set, use a different colour for each bin.</summary>
    public static Toy RecyclingBin(Colour? colour = null) => Once((nameof(RecyclingBin), colour), () =>
        Cleaners.Bin(colour ?? Palette.Leaf, "Recycling bin", Cleaners.Arrows));

    // Gardening

    public static Toy WateringCan(Colour? colour = null, Colour? rose = null) => Once((nameof(WateringCan), colour, rose), () =>
        StaticToy("Watering can", mesh => GardenTools.WateringCan(mesh, colour ?? Palette.Lagoon, rose ?? Palette.Honey))
            .With(GripSocket(.1f, 1.2f), HoldSocket("Spout", -1.15f, 1.1f)));

    public static Toy Rake(Colour? colour = null) => Once((nameof(Rake), colour), () =>
        StaticToy("Rake", mesh => GardenTools.Rake(mesh, colour ?? Palette.Poppy)).With(GripSocket(0, 1.5f)));

    public static Toy GardenFork(Colour? colour = null) => Once((nameof(GardenFork), colour), () =>
        StaticToy("Garden fork", mesh => GardenTools.Fork(mesh, colour ?? Palette.Honey)).With(GripSocket(0, 1.6f)));

    public static Toy Shovel(Colour? colour = null) => Once((nameof(Shovel), colour), () =>
        StaticToy("Shovel", mesh => GardenTools.Shovel(mesh, colour ?? Palette.Ocean)).With(GripSocket(0, 1.6f)));

    public static Toy Trowel(Colour? colour = null) => Once((nameof(Trowel), colour), () =>
        StaticToy("Trowel", mesh => GardenTools.Trowel(mesh, colour ?? Palette.Poppy)));

    public static Toy Shears(Colour? colour = null) => Once((nameof(Shears), colour), () =>
        StaticToy("Shears", mesh => GardenTools.Shears(mesh, colour ?? Palette.Carrot)));

    /// <summary>Wheelbarrow that drives along the z axis.</summary>
    public static Toy Wheelbarrow(Colour? tray = null, Colour? frame = null) =>
        Once((nameof(Wheelbarrow), tray, frame), () => GardenTools.Wheelbarrow(tray ?? Palette.Leaf, frame ?? Palette.Honey));

    /// <summary>Garden hose on a reel. Water flows while the animator parameter "IsOpen" is set.</summary>
    public static Toy GardenHose(Colour? colour = null, Colour? reel = null) =>
        Once((nameof(GardenHose), colour, reel), () => GardenTools.Hose(colour ?? Palette.Leaf, reel ?? Palette.Carrot));

    // Roadworks and firefighting

    public static Toy TrafficCone(Colour? colour = null) => Once((nameof(TrafficCone), colour), () =>
        StaticToy("Traffic cone", mesh => Roadworks.Cone(mesh, colour ?? Palette.Carrot)));

    public static Toy RoadBarrier(Colour? colour = null) => Once((nameof(RoadBarrier), colour), () =>
        StaticToy("Road barrier", mesh => Roadworks.Barrier(mesh, colour ?? Palette.Poppy)).WithLamps((new(1.05f, 1.65f, -.3f), .6f)));

    public static Toy FireExtinguisher(Colour? colour = null) => Once((nameof(FireExtinguisher), colour), () =>
        StaticToy("Fire extinguisher", mesh => Roadworks.FireExtinguisher(mesh, colour ?? Palette.Poppy)));

    public static Toy Hydrant(Colour? colour = null) => Once((nameof(Hydrant), colour), () =>
        StaticToy("Hydrant", mesh => Roadworks.Hydrant(mesh, colour ?? Palette.Poppy)));

    public static Toy HardHat(Colour? colour = null) => Once((nameof(HardHat), colour), () =>
        StaticToy("Hard hat", mesh => Roadworks.HardHat(mesh, colour ?? Palette.Honey)));
}
