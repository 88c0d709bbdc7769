namespace Mobbi.AirplaneAdventures;

/// <summary>Hinged glass canopy over the seats of the airliner and of the plane of the world trip.</summary>
static class Canopy
{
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

    /// <summary>Adds the closed canopy to a plane.</summary>
    /// <param name="openAngle">Angle of the canopy when fully open, in degrees.</param>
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

    static void AddRim(MeshBuilder mesh) => mesh.AddTube(radius: .16f, segments: 8, new(0, 0, 0), new(-.35f, 0, -.95f),
        new(-1.3f, 0, -1.3f), new(-3.2f, 0, -1.3f), new(-5.1f, 0, -1.3f), new(-6.05f, 0, -.95f), new(-6.4f, 0, 0), new(-6.05f, 0, .95f),
        new(-5.1f, 0, 1.3f), new(-3.2f, 0, 1.3f), new(-1.3f, 0, 1.3f), new(-.35f, 0, .95f), new(0, 0, 0));

    static void AddHoops(MeshBuilder mesh)
    {
        foreach (float x in (float[])[-2.1f, -4])
            mesh.AddTube(radius: .08f, segments: 7, new(x, 0, -1.3f), new(x, 1.15f, -1.3f), new(x, 2, -.92f), new(x, 2.37f, 0),
                new(x, 2, .92f), new(x, 1.15f, 1.3f), new(x, 0, 1.3f));
    }
}
