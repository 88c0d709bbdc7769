namespace Mobbi.AirplaneAdventures;

/// <summary>Hinged glass canopy over the seats of the airliner and the world trip's plane.</summary>
static class Canopy
{
    // Distance from the middle of the canopy to each long side of its rim, in units.
    const float HalfWidth = 1.3f;

    static readonly Vector3 hinge = new(2.05f, 2.9f, 0);

    // Model of the canopy's glass. The pivot is the hinge.
    static readonly Model glass = CreateGlass();

    static readonly Model frame = Model.Create(mesh =>
    {
        AddRim(mesh);
        AddHoops(mesh);
        // Beam along the top of the canopy.
        mesh.AddBox(-3.2f, 2.34f, 0, new(4.5f, .24f, 1.25f), edgeRadius: .11f);
    });

    /// <summary>Adds a closed canopy to a plane.</summary>
    /// <param name="openAngle">Angle of the fully open canopy, in degrees.</param>
    public static CabinLid AddTo(SceneObject plane, float openAngle, out ModelRenderer frameRenderer)
    {
        var lid = plane.AddChild("Lid", hinge).Add<CabinLid>();
        lid.fullyOpenLidAngles = new(0, 0, -openAngle);
        lid.Object.AddChild("Glass").AddRenderer(glass).WithOpacity(opacity: .09f);
        lid.Object.AddTouchArea(new(6.4f, 2.3f, CabinLid.ClosedDepth), new(-3.2f, 1.3f, 0));
        frameRenderer = lid.Object.AddChild("Top").AddRenderer(frame);
        return lid;
    }

    static Model CreateGlass()
    {
        var shell = Sdf.Box(3.2f, 2.35f, 1.28f, cornerRadius: 1.25f).At(-3.2f, 0, 0);
        var upperHalf = Sdf.Above(0);
        return ShapeMesher.Build(shell.IntersectedWith(.05f, upperHalf), Palette.Sky.Mix(Palette.Milk, .4f));
    }

    static void AddRim(MeshBuilder mesh)
    {
        Vector3[] nearSide =
        [
            new(0, 0, 0), new(-.35f, 0, -.95f), new(-1.3f, 0, -HalfWidth), new(-3.2f, 0, -HalfWidth), new(-5.1f, 0, -HalfWidth),
            new(-6.05f, 0, -.95f), new(-6.4f, 0, 0),
        ];
        mesh.AddTube(radius: .16f, segments: 8, [.. nearSide, .. MirrorBack(nearSide)]);
    }

    static void AddHoops(MeshBuilder mesh)
    {
        foreach (float x in (float[])[-2.1f, -4])
        {
            Vector3[] nearSide = [new(x, 0, -HalfWidth), new(x, 1.15f, -HalfWidth), new(x, 2, -.92f), new(x, 2.37f, 0)];
            mesh.AddTube(radius: .08f, segments: 7, [.. nearSide, .. MirrorBack(nearSide)]);
        }
    }

    // Returns the way back on the far side of the canopy, without the last point, which both sides share.
    static IEnumerable<Vector3> MirrorBack(Vector3[] nearSide) =>
        nearSide[..^1].Reverse().Select(static point => point with { Z = -point.Z });
}
