namespace Mobbi.ConstructionSite;

/// <summary>3D models of the tracks and the booms of diggers and cranes, in world units. They face +z.</summary>
static class MachineModels
{
    /// <summary>Height of the tracks that the rotating body of a digger or crane stands on, in units.</summary>
    public const float TurntableHeight = .62f;

    /// <summary>Local position of the driver in the body of a digger or crane.</summary>
    public static readonly Vector3 Seat = new(-.32f, .48f, .22f);

    public static Model Tracks { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(SiteModels.Rubber).AddStandingBox(0, .15f, 0, new(1.2f, .35f, 1.3f), edgeRadius: .06f);
        using (mesh.PushTransform(0, .45f, 0)) mesh.SetPaint(SiteModels.Steel).AddCylinder(radius: .6f, height: .2f);
        mesh.ForBothSides(.72f, x => DrawTrack(mesh, x));
    });

    /// <summary>Creates the model of a crane's lattice boom extending along +z, with a wheel at its tip.</summary>
    public static Model CreateBoom(float length, Colour colour) => Model.Create(mesh =>
    {
        int strutCount = (int)(length / .5f);
        mesh.Paint = colour;
        mesh.ForBothSides(1, side => mesh.AddTube(radius: .085f, segments: 8, PointAt(0, side), PointAt(1, side)));
        for (int i = 0; i < strutCount; i++)
        {
            int startSide = i % 2 == 0 ? -1 : 1;
            mesh.AddTube(radius: .05f, segments: 6, PointAt(i / (float)strutCount, startSide), PointAt((i + 1f) / strutCount, -startSide));
        }
        mesh.SetPaint(SiteModels.Steel).AddCrossPin(0, radius: .3f, width: .45f);
        mesh.SetPaint(Palette.Milk).AddCrossPin(length, radius: .25f, width: .26f);

        // Returns a point on the lower (-1) or upper (1) beam of the crane's boom, which becomes narrower towards its tip.
        Vector3 PointAt(float progress, float side) => new(0, side * (.24f - .1f * progress), progress * length);
    });

    /// <summary>Adds a pin across the arm of a digger or crane, at the given distance along the arm.</summary>
    public static void AddCrossPin(this MeshBuilder mesh, float z, float radius, float width)
    {
        using (mesh.PushTransform(new Vector3(-width / 2, 0, z), roll: -90))
            mesh.AddCylinder(radius, width, edgeRadius: .04f, segments: 18);
    }

    /// <summary>Adds one of the two tracks of a digger or crane, with treads and three wheels on its outer side.</summary>
    static void DrawTrack(MeshBuilder mesh, float x)
    {
        Paint tread = SiteModels.Rubber.WithGloss(.35f);
        mesh.SetPaint(tread).AddStandingBox(x, 0, 0, new(.46f, .56f, 2.2f), edgeRadius: .22f, steps: 3);
        for (int i = -3; i <= 3; i++) mesh.AddBox(x, .56f, i * .25f, new(.48f, .06f, .12f), edgeRadius: .02f, steps: 1);
        for (int i = -1; i <= 1; i++)
        {
            using var wheel = mesh.PushTransform(new Vector3(x * 1.27f, .28f, i * .72f), roll: -90 * MathF.Sign(x));
            mesh.SetPaint(Palette.Honey).AddCylinder(radius: .19f, height: .07f, edgeRadius: .03f, segments: 16);
        }
    }
}
