namespace Toybox.Toys;

// Factory methods for hand tools, which stand on their handles, and for other workshop equipment.
public partial record Toy
{
    public static Toy Hammer(Colour? handle = null) =>
        GetOrBuildStatic(handle, "Hammer", mesh => HammerModel.Draw(mesh, handle ?? Palette.Poppy));

    public static Toy Spanner(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Spanner", mesh => SpannerModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Screwdriver(Colour? handle = null) =>
        GetOrBuildStatic(handle, "Screwdriver", mesh => ScrewdriverModel.Draw(mesh, handle ?? Palette.Carrot));

    public static Toy Saw(Colour? handle = null) =>
        GetOrBuild(handle, () =>
            CreateStaticToy("Saw", mesh => SawModel.Draw(mesh, handle ?? Palette.Honey))
                .WithSockets(CreateGripSocket(height: .38f, x: -.76f)));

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
        GetOrBuild(paint, () =>
            CreateStaticToy("Paint pot", mesh => PaintPotModel.Draw(mesh, paint ?? Palette.Sky))
                .WithSockets(CreateGripSocket(height: 1.3f, z: .2f), CreateHoldSocket("Paint", height: .76f)));

    /// <summary>Returns an upright ladder without a stand, for leaning against something.</summary>
    /// <param name="rungs">Number of rungs, which determines the height.</param>
    public static Toy Ladder(Colour? colour = null, int rungs = 5) =>
        GetOrBuildStatic((colour, rungs), "Ladder", mesh => LadderModels.DrawLadder(mesh, rungs, colour ?? Palette.Honey));

    public static Toy StepLadder(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Step ladder", mesh => LadderModels.DrawStepLadder(mesh, colour ?? Palette.Ocean))
                .WithSockets(CreateStandSocket(height: 2.65f, z: .02f)));

    public static Toy Torch(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Torch", mesh => TorchModel.Draw(mesh, colour ?? Palette.Poppy))
                .WithSockets(CreateGripSocket(height: .24f, x: .1f))
                .WithLamp(new(-.6f, .24f, 0), radius: .7f));

    public static Toy Rope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Rope", mesh => RopeModel.Draw(mesh, colour ?? Palette.Straw));

    /// <summary>Returns a toolbox that opens.</summary>
    public static Toy ToolBox(Colour? colour = null) =>
        GetOrBuild(colour, () => ToolBoxModel.Create(colour ?? Palette.Poppy));

    public static Toy Workbench(Colour? top = null, Colour? board = null) =>
        GetOrBuild((top, board), () =>
            CreateStaticToy("Workbench", mesh => WorkbenchModel.Draw(mesh, top ?? wood, board ?? Palette.Lagoon))
                .WithSockets(CreateHoldSocket("Top", height: 1.68f, x: .2f, z: -.2f)));

    public static Toy Magnet(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Magnet", mesh => MagnetModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy MagnifyingGlass(Colour? rim = null) =>
        GetOrBuild(rim, () =>
        {
            var frame = CreateStaticToy("Magnifying glass", mesh => MagnifyingGlassModel.Draw(mesh, rim ?? Palette.Ocean));
            var lens = CreateTransparentToy(
                "Lens", Model.Create(MagnifyingGlassModel.DrawLens), Palette.Sky.Mix(Palette.Milk, .5f), opacity: .4f);
            return frame.WithPieces([new(lens)]);
        });

    public static Toy TapeMeasure(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tape measure", mesh => TapeMeasureModel.Draw(mesh, colour ?? Palette.Honey));
}
