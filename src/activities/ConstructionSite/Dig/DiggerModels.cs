namespace Mobbi.ConstructionSite;

/// <summary>
/// 3D models of the digger's body and the segments of its arm, in world units. The segments extend along the positive z axis.
/// </summary>
static class DiggerModels
{
    public const float Arm1Length = 1.2f;
    public const float Arm2Length = 1.1f;

    static readonly Colour orange = new(0xFF7A14);

    public static Model House { get; } = MachineBody.Create(orange, hasRoof: true);

    public static Model Foot { get; } =
        Model.Create(mesh => mesh.SetPaint(SiteModels.Rubber).AddStandingBox(new(.38f, .65f, .45f), edgeRadius: .1f));

    public static Model Arm1 { get; } = CreateBeam(Arm1Length, .22f);

    public static Model Arm2 { get; } = CreateBeam(Arm2Length, .17f);

    /// <summary>3D model of the digger's bucket, with its opening towards -y.</summary>
    public static Model Claw { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(SiteModels.Steel).AddCrossPin(0, radius: .13f, width: .44f);
        DrawClawWalls(mesh.SetPaint(Palette.Lagoon));
        mesh.SetPaint(Palette.Milk).DrawInRow(4, spacing: .21f, _ =>
            mesh.AddBox(0, -.33f, .76f, new(.12f, .22f, .09f), edgeRadius: .035f, steps: 1));
    });

    /// <summary>Creates the model of a digger arm segment, with a pin at its joint and a hydraulic cylinder on top.</summary>
    static Model CreateBeam(float length, float halfHeight) => Model.Create(mesh =>
    {
        DrawBeam(mesh.SetPaint(orange), length, halfHeight);
        mesh.SetPaint(SiteModels.Steel).AddCrossPin(0, radius: .13f, width: .42f);
        DrawCylinder(mesh, length, halfHeight);
    });

    static void DrawBeam(MeshBuilder mesh, float length, float halfHeight)
    {
        float end = length + .1f;
        var outline = mesh.RoundedOutline(.12f, new(-.18f, -halfHeight), new(end, -halfHeight * .6f), new(end, halfHeight * .6f),
            new(length * .4f, halfHeight * 1.5f), new(-.18f, halfHeight));
        AddPlate(mesh, outline, x: 0, thickness: .3f, edgeRadius: .07f);
    }

    /// <summary>Adds a plate perpendicular to the x axis. Its outline is drawn in a side view, with the arm pointing right.</summary>
    static void AddPlate(MeshBuilder mesh, Outline outline, float x, float thickness, float edgeRadius)
    {
        using (mesh.PushTransform(x, 0, 0, yaw: -90)) mesh.AddExtruded(outline, thickness, edgeRadius);
    }

    static void DrawCylinder(MeshBuilder mesh, float length, float halfHeight)
    {
        Vector3 start = new(0, halfHeight * 1.9f, length * .3f);
        Vector3 middle = new(0, halfHeight * 1.6f, length * .7f);
        Vector3 end = new(0, halfHeight * 1.2f, length * 1.05f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .07f, segments: 8, start, middle);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .04f, segments: 8, middle, end);
    }

    /// <summary>Adds the sides of the digger's bucket, and the curved wall between them.</summary>
    static void DrawClawWalls(MeshBuilder mesh)
    {
        Vector2 centre = new(.38f, -.1f);
        Vector2[] outerEdge = [new(.8f, -.26f), new(.78f, .02f), new(.5f, .34f), new(.12f, .3f), new(-.02f, -.05f)];
        var innerEdge = Enumerable.Reverse(outerEdge).Select(corner => Vector2.Lerp(corner, centre, .2f));
        var side = mesh.RoundedOutline(.08f, outerEdge);
        mesh.ForBothSides(.38f, x => AddPlate(mesh, side, x, thickness: .08f, edgeRadius: .03f));
        var curvedWall = mesh.RoundedOutline(.03f, [.. innerEdge, .. outerEdge]);
        AddPlate(mesh, curvedWall, x: 0, thickness: .78f, edgeRadius: .03f);
    }
}
