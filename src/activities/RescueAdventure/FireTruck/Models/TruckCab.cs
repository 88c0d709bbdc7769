namespace Mobbi.RescueAdventure;

/// <summary>Cab of the fire engine. The driver is visible through its large windows. All dimensions are in toy units.</summary>
static class TruckCab
{
    /// <summary>X coordinate of the fire engine's front end, in toy units.</summary>
    public const float FrontX = 6.3f;

    /// <summary>X coordinate of the cab's back wall, in toy units.</summary>
    public const float BackX = 1.7f;

    public const float RoofHeight = 5.9f;

    /// <summary>X coordinate of the fire engine's front axle, in toy units.</summary>
    public const float FrontWheelX = 4;

    /// <summary>X coordinate of the driver's seat, in toy units.</summary>
    public const float DriverX = 3.75f;

    /// <summary>Height of the driver's seat above the ground, in toy units.</summary>
    public const float DriverHeight = 2;

    /// <summary>
    /// Reference X coordinate for the cab's sloping front, in toy units. The windows and the windscreen are placed relative to it.
    /// </summary>
    const float NoseX = FrontX - .35f;

    /// <summary>Height of the window sills above the ground, in toy units.</summary>
    const float SillHeight = 3.1f;

    /// <summary>Height of the top of the cab's nose above the ground, in toy units.</summary>
    const float NoseTop = SillHeight - .1f;

    const float Width = TruckBody.Width;
    const float BaseHeight = TruckBody.BaseHeight;

    /// <summary>Adds the cab to the mesh of the fire engine.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawSides(mesh);
        DrawNose(mesh);
        DrawBackWall(mesh);
        DrawRoof(mesh);
        DrawInterior(mesh);
        DrawDetails(mesh);
    }

    static void DrawSides(MeshBuilder mesh)
    {
        const float WindowBackX = BackX + .5f;
        const float WindowTop = RoofHeight - .35f - .1f;
        var window = mesh.RoundedOutline(.4f, new(WindowBackX, SillHeight), new(NoseX - .25f, SillHeight), new(NoseX - .75f, WindowTop),
            new(WindowBackX, WindowTop));
        var side = mesh.CreateBodyOutline(.5f, BaseHeight, TruckBody.WheelArchRadius, [FrontWheelX], new(BackX, RoofHeight),
            new(NoseX - .45f, RoofHeight), new(FrontX, NoseTop));
        mesh.SetPaint(TruckColours.Red.WithGloss(.7f)).AddSidePanels(Width, thickness: .26f, edgeRadius: .11f, side, window);
    }

    /// <summary>Adds the cab's nose, below the windscreen, to the mesh.</summary>
    static void DrawNose(MeshBuilder mesh)
    {
        const float NoseBackX = FrontX - .6f;
        const float NoseFrontX = FrontX + .04f;
        mesh.SetPaint(TruckColours.Red.WithGloss(.7f)).AddSideProfile(Width - .1f, cornerRadius: .4f, edgeRadius: .22f,
            new(NoseBackX, BaseHeight), new(NoseFrontX, BaseHeight), new(NoseFrontX, NoseTop), new(NoseBackX, NoseTop));
    }

    static void DrawBackWall(MeshBuilder mesh)
    {
        Vector3 size = new(.24f, RoofHeight - BaseHeight - .1f, Width - .3f);
        mesh.SetPaint(TruckColours.Red).AddStandingBox(BackX + .12f, BaseHeight, 0, size, edgeRadius: .1f);
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        const float RoofBackX = BackX - .12f;
        const float Bottom = RoofHeight - .15f;
        const float Top = RoofHeight + .28f;
        mesh.SetPaint(Palette.Milk.WithGloss(.6f)).AddSideProfile(Width + .16f, cornerRadius: .3f, edgeRadius: .2f, new(RoofBackX, Bottom),
            new(NoseX - .15f, Bottom), new(NoseX - .5f, Top), new(RoofBackX, Top));
    }

    static void DrawInterior(MeshBuilder mesh)
    {
        Vector3 floorSize = new(FrontX - BackX - .8f, .3f, Width - .5f);
        mesh.SetPaint(TruckColours.Navy).AddStandingBox((BackX + FrontX) / 2, BaseHeight, 0, floorSize, edgeRadius: .1f);
        mesh.AddSeat(DriverX, DriverHeight, Palette.Ocean, width: 1.6f, backrestHeight: 1.1f);
        mesh.AddTiltedSteeringWheel(DriverX + 1.05f, DriverHeight + 1.05f);
    }

    /// <summary>Adds the headlights and the round signs on the cab doors to the mesh.</summary>
    static void DrawDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).DrawOnBothSides(3.9f, 2.72f, Width + .02f, static mesh =>
            mesh.AddExtruded(Outline.Circle(default, radius: .3f, mesh.GetStepCount(20, min: 10)), thickness: .2f, edgeRadius: .06f));
        mesh.AddFrontEnd(FrontX + .06f, height: 2.05f, Width / 2 - .7f, Palette.Milk, bumperHeight: 1.2f, lampSize: .46f);
    }
}
