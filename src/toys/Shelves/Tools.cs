using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Tools for building, gardening and cleaning. Hand tools stand on their handles.
public partial class Toy
{
    public static Toy Hammer(Colour? handle = null) =>
        GetOrBuildStatic(handle, "Hammer", mesh => HammerModel.Draw(mesh, handle ?? Palette.Poppy));

    public static Toy Spanner(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Spanner", mesh => SpannerModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Screwdriver(Colour? handle = null) =>
        GetOrBuildStatic(handle, "Screwdriver", mesh => ScrewdriverModel.Draw(mesh, handle ?? Palette.Carrot));

    public static Toy Saw(Colour? handle = null) =>
        GetOrBuild(handle, () => CreateStaticToy("Saw", mesh => SawModel.Draw(mesh, handle ?? Palette.Honey))
            .WithSockets(CreateGripSocket(-.76f, height: .38f)));

    /// <summary>Returns a drill whose bit spins while the animator parameter "IsWorking" is set.</summary>
    public static Toy Drill(Colour? colour = null) =>
        GetOrBuild(colour, () => DrillModel.Create(colour ?? Palette.Lagoon));

    public static Toy Pliers(Colour? handles = null) =>
        GetOrBuildStatic(handles, "Pliers", mesh => PliersModel.Draw(mesh, handles ?? Palette.Poppy));

    public static Toy Paintbrush(Colour? paint = null, Colour? handle = null) =>
        GetOrBuildStatic((paint, handle), "Paintbrush",
            mesh => PaintbrushModel.Draw(mesh, paint ?? Palette.Sky, handle ?? Palette.Poppy));

    public static Toy PaintRoller(Colour? paint = null, Colour? handle = null) =>
        GetOrBuildStatic((paint, handle), "Paint roller",
            mesh => PaintRollerModel.Draw(mesh, paint ?? Palette.Lime, handle ?? Palette.Poppy));

    public static Toy PaintPot(Colour? paint = null) =>
        GetOrBuild(paint, () => CreateStaticToy("Paint pot", mesh => PaintPotModel.Draw(mesh, paint ?? Palette.Sky))
            .WithSockets(CreateGripSocket(x: 0, height: 1.3f, z: .2f), CreateHoldSocket("Paint", 0, height: .76f)));

    /// <summary>Returns a ladder that leans against something.</summary>
    /// <param name="rungs">Number of rungs, which determines the height.</param>
    public static Toy Ladder(Colour? colour = null, int rungs = 5) =>
        GetOrBuildStatic((colour, rungs), "Ladder", mesh => LadderModels.DrawLadder(mesh, rungs, colour ?? Palette.Honey));

    public static Toy StepLadder(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Step ladder", mesh => LadderModels.DrawStepLadder(mesh, colour ?? Palette.Ocean))
            .WithSockets(new Socket(SocketKind.Stand, new(0, 2.65f, .02f), facingViewer)));

    public static Toy Torch(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Torch", mesh => TorchModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithSockets(CreateGripSocket(.1f, height: .24f)).WithLamps((new(-.6f, .24f, 0), .7f)));

    public static Toy Rope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Rope", mesh => RopeModel.Draw(mesh, colour ?? Palette.Straw));

    /// <summary>Returns a tool box that opens.</summary>
    public static Toy ToolBox(Colour? colour = null) =>
        GetOrBuild(colour, () => ToolBoxModel.Create(colour ?? Palette.Poppy));

    public static Toy Workbench(Colour? top = null, Colour? board = null) => GetOrBuild((top, board),
        () => CreateStaticToy("Workbench", mesh => WorkbenchModel.Draw(mesh, top ?? wood, board ?? Palette.Lagoon))
        .WithSockets(CreateHoldSocket("Top", .2f, height: 1.68f, -.2f)));

    public static Toy Magnet(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Magnet", mesh => MagnetModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy MagnifyingGlass(Colour? rim = null) => GetOrBuild(rim, () =>
    {
        var frame = CreateStaticToy("Magnifying glass", mesh => MagnifyingGlassModel.Draw(mesh, rim ?? Palette.Ocean));
        var lens = new Toy
        {
            Name = "Lens",
            Model = Model.Create(MagnifyingGlassModel.DrawLens),
            Colour = Palette.Sky.Mix(Palette.Milk, .5f),
            Role = RenderRole.Transparent,
            Opacity = .4f,
            CollisionShapes = [],
        };
        return frame.WithPieces([new(lens)]);
    });

    public static Toy TapeMeasure(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tape measure", mesh => TapeMeasureModel.Draw(mesh, colour ?? Palette.Honey));

    // Machine parts

    public static Toy Screw(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Screw", mesh => ScrewModel.Draw(mesh, colour ?? Palette.Sky));

    public static Toy Nut(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Nut", mesh => NutModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>
    /// Returns a gear that faces the camera and rotates while the animator parameter "IsWorking" is set. Its radius is a tenth of the
    /// number of teeth, in units.
    /// </summary>
    public static Toy Gear(Colour? colour = null, int teeth = 8) => GetOrBuild((colour, teeth), () =>
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, teeth * .1f + .09f, 0));
        model.AddPart(Joint.Body, Model.Create(mesh => GearModel.Draw(mesh, teeth, colour ?? Palette.Carrot)));
        return CreateWorkingToy("Gear", model, seconds: teeth * .4f, [Rotate(Joint.Body, z: Spin(turns: -1))]);
    });

    public static Toy Battery(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Battery", mesh => BatteryModel.Draw(mesh, colour ?? Palette.Honey));

    // Factory. Buttons and belts run with "IsWorking", levers and parcels open with "Open" or "IsOpen".

    public static Toy PushButton(Colour? colour = null) =>
        GetOrBuild(colour, () => PushButtonModel.Create(colour ?? Palette.Poppy));

    public static Toy Lever(Colour? colour = null) =>
        GetOrBuild(colour, () => LeverModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a conveyor belt along the x axis.</summary>
    public static Toy ConveyorBelt(float length = 5, Colour? frame = null) =>
        GetOrBuild((length, frame), () => ConveyorBeltModel.Create(length, frame ?? Palette.Lagoon));

    public static Toy Parcel(Colour? paper = null, Colour? tape = null) =>
        GetOrBuild((paper, tape), () => ParcelModel.Create(paper ?? Palette.Straw.Mix(Palette.Cocoa, .25f), tape ?? Palette.Honey));

    // Cleaning

    public static Toy Broom(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Broom", mesh => BroomModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithSockets(CreateGripSocket(0, height: 1.5f)));

    public static Toy Mop(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Mop", mesh => MopModel.Draw(mesh, colour ?? Palette.Ocean))
            .WithSockets(CreateGripSocket(0, height: 1.5f)));

    public static Toy MopBucket(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Mop bucket", mesh => MopBucketModel.Draw(mesh, colour ?? Palette.Lagoon))
            .WithSockets(CreateGripSocket(x: 0, height: 1.6f, z: -.28f)));

    public static Toy Dustpan(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Dustpan", mesh => DustpanModel.Draw(mesh, colour ?? Palette.Lime));

    public static Toy Duster(Colour? feathers = null) =>
        GetOrBuildStatic(feathers, "Duster", mesh => DusterModel.Draw(mesh, feathers ?? Palette.Plum));

    public static Toy SprayBottle(Colour? colour = null, Colour? trigger = null) =>
        GetOrBuildStatic((colour, trigger), "Spray bottle",
            mesh => SprayBottleModel.Draw(mesh, colour ?? Palette.Sky, trigger ?? Palette.Poppy));

    /// <summary>Returns a vacuum cleaner whose hose wriggles while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hoover(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => VacuumCleanerModel.Create(colour ?? Palette.Poppy, trim ?? Palette.Honey));

    /// <summary>Returns a bin with a lid that opens.</summary>
    public static Toy Bin(Colour? colour = null) =>
        GetOrBuild(colour, () => BinModel.Create(colour ?? Palette.Ocean, "Bin", sign: null));

    /// <summary>Returns a recycling bin. For a set, use a different colour for each bin.</summary>
    public static Toy RecyclingBin(Colour? colour = null) =>
        GetOrBuild(colour, () => BinModel.Create(colour ?? Palette.Leaf, "Recycling bin", RecyclingSign.Draw));

    // Gardening

    public static Toy WateringCan(Colour? colour = null, Colour? rose = null) =>
        GetOrBuild((colour, rose), () =>
            CreateStaticToy("Watering can", mesh => WateringCanModel.Draw(mesh, colour ?? Palette.Lagoon, rose ?? Palette.Honey))
                .WithSockets(CreateGripSocket(.1f, height: 1.2f), CreateHoldSocket("Spout", -1.15f, height: 1.1f)));

    public static Toy Rake(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Rake", mesh => LongGardenTools.DrawRake(mesh, colour ?? Palette.Poppy))
            .WithSockets(CreateGripSocket(0, height: 1.5f)));

    public static Toy GardenFork(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Garden fork", mesh => LongGardenTools.DrawFork(mesh, colour ?? Palette.Honey))
            .WithSockets(CreateGripSocket(0, height: 1.6f)));

    public static Toy Shovel(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Shovel", mesh => LongGardenTools.DrawShovel(mesh, colour ?? Palette.Ocean))
            .WithSockets(CreateGripSocket(0, height: 1.6f)));

    public static Toy Trowel(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Trowel", mesh => TrowelModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Shears(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shears", mesh => ShearsModel.Draw(mesh, colour ?? Palette.Carrot));

    /// <summary>Returns a wheelbarrow that drives along the z axis.</summary>
    public static Toy Wheelbarrow(Colour? tray = null, Colour? frame = null) =>
        GetOrBuild((tray, frame), () => WheelbarrowModel.Create(tray ?? Palette.Leaf, frame ?? Palette.Honey));

    /// <summary>Returns a garden hose on a reel. Water flows while the animator parameter "IsOpen" is set.</summary>
    public static Toy GardenHose(Colour? colour = null, Colour? reel = null) =>
        GetOrBuild((colour, reel), () => GardenHoseModel.Create(colour ?? Palette.Leaf, reel ?? Palette.Carrot));

    // Roadworks and firefighting

    public static Toy TrafficCone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Traffic cone", mesh => TrafficConeModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy RoadBarrier(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Road barrier", mesh => RoadBarrierModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithLamps((new(1.05f, 1.65f, -.3f), .6f)));

    public static Toy FireExtinguisher(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Fire extinguisher", mesh => FireExtinguisherModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Hydrant(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hydrant", mesh => HydrantModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy HardHat(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hard hat", mesh => HardHatModel.Draw(mesh, colour ?? Palette.Honey));
}
