using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the airport terminal's furniture and glass wall, and of the visitors' suitcase.</summary>
static class TerminalModels
{
    public const float SeatHeight = .8f;

    /// <summary>3D model of a waiting-area seat. It faces the positive z axis.</summary>
    public static readonly Toy Seat = CreateProp("Waiting seat", mesh =>
    {
        mesh.SetPaint(PlaneParts.Metal).AddCylinder(radius: .6f, height: .12f);
        mesh.AddTube(radius: .16f, segments: 8, new(0, .1f, 0), new(0, .5f, 0));
        mesh.SetPaint(Palette.Carrot).AddStandingBox(0, SeatHeight - .35f, .1f, new(1.9f, .35f, 1.7f), edgeRadius: .16f);
        mesh.AddStandingBox(0, SeatHeight - .2f, -.85f, new(1.9f, 1.7f, .34f), edgeRadius: .16f);
        // Armrests.
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.98f, x => mesh.AddTube(radius: .08f, segments: 7, new(x, 1.4f, -.8f), new(x, 1.38f, .35f), new(x, .65f, .55f)));
    }, collisionShapes: []);

    /// <summary>3D model of a visitor's suitcase. The renderer's tint sets the main colour.</summary>
    public static readonly Toy Suitcase = CreateProp("Suitcase", mesh =>
    {
        mesh.AddStandingBox(new(1.5f, 1.1f, .55f), edgeRadius: .18f);
        // Straps, handle and badges.
        mesh.SetPaint(Palette.Milk).ForBothSides(.42f, x => mesh.AddStandingBox(x, -.01f, 0, new(.14f, 1.13f, .6f), edgeRadius: .06f));
        mesh.SetPaint(Palette.Night)
            .AddTube(radius: .07f, segments: 7, new(-.25f, 1.05f, 0), new(-.18f, 1.3f, 0), new(.18f, 1.3f, 0), new(.25f, 1.05f, 0));
        mesh.SetPaint(Palette.Honey).ForBothSides(.28f, z => mesh.AddDot(new(0, .55f, z), new(0, 0, z), radius: .2f));
    });

    /// <summary>
    /// 3D model of the terminal's glass wall frame, with a handrail. The gap in the handrail is the gate to the airliner.
    /// </summary>
    public static readonly Toy GlassWall = CreateProp("Glass wall", mesh =>
    {
        const float Width = 26;
        const float GateX = 4.4f;
        const float GateWidth = 3.6f;
        AddMullions(mesh, Width);
        AddHandrail(mesh, start: 0, end: GateX - GateWidth / 2);
        AddHandrail(mesh, start: GateX + GateWidth / 2, Width);
        using (mesh.PushTransform(GateX, 0, 0)) AddGate(mesh, GateWidth);
    }, collisionShapes: []);

    public static readonly Toy DeparturesBoard = CreateProp("Departures", mesh =>
    {
        mesh.SetPaint(Palette.Night).AddBox(new(6, 2.5f, .3f), edgeRadius: .14f);
        AddFlight(mesh, y: .72f, flag: Palette.Blossom, nameWidth: 2.8f);
        AddFlight(mesh, y: 0, flag: Palette.Honey, nameWidth: 2.1f);
        AddFlight(mesh, y: -.72f, flag: Palette.Sky, nameWidth: 2.8f);
    });

    static void AddMullions(MeshBuilder mesh, float width)
    {
        const float Y = 9;
        const int PaneCount = 6;
        mesh.SetPaint(Palette.Milk).AddBox(width / 2, Y, 0, new(width, .2f, .2f), edgeRadius: .06f, steps: 1);
        for (int i = 1; i < PaneCount; i++)
            mesh.AddStandingBox(i * width / PaneCount, Y, 0, new(.18f, 3, .18f), edgeRadius: .05f, steps: 1);
    }

    static void AddHandrail(MeshBuilder mesh, float start, float end)
    {
        const float Height = 1.1f;
        const float PostSpacing = 2.6f;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .09f, segments: 8, new(start, Height, 0), new(end, Height, 0));
        for (float x = start; x <= end; x += PostSpacing) mesh.AddTube(radius: .07f, segments: 6, new(x, 0, 0), new(x, Height, 0));
    }

    /// <summary>Adds the boarding gate to the mesh: two posts and a floor mat.</summary>
    static void AddGate(MeshBuilder mesh, float width)
    {
        mesh.SetPaint(Palette.Honey).ForBothSides(width / 2, x => mesh.AddStandingBox(x, 0, 0, new(.4f, 1.5f, .4f), edgeRadius: .16f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddStandingBox(0, 0, -.4f, new(3, .06f, 3.4f), edgeRadius: .03f, steps: 1);
    }

    /// <summary>
    /// Adds a flight to the departures board: the country's flag, bars that stand for the city name, and a green status field.
    /// </summary>
    static void AddFlight(MeshBuilder mesh, float y, Colour flag, float nameWidth)
    {
        const float NameX = -1.7f;
        mesh.SetPaint(flag.Unlit()).AddSphere(new(-2.3f, y, -.15f), new Vector3(.24f, .24f, .08f), detail: 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f));
        mesh.AddBox(NameX + nameWidth / 2, y, -.16f, new(nameWidth, .22f, .06f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Lime.Unlit()).AddBox(2.1f, y, -.16f, new(.9f, .22f, .06f), edgeRadius: .03f, steps: 1);
    }
}
