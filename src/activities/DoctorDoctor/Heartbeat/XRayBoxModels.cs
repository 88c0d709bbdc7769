namespace Mobbi.DoctorDoctor;

/// <summary>3D models of the X-ray box and its door.</summary>
static class XRayBoxModels
{
    /// <summary>Width of the X-ray box between the centres of its side walls, in units.</summary>
    public const float BoxWidth = 3;

    /// <summary>Height of the X-ray box without its siren, in units.</summary>
    public const float BoxHeight = 4.5f;

    /// <summary>Z coordinate of the X-ray box's open front, relative to its centre.</summary>
    public const float BoxFrontZ = -.8f;

    /// <summary>Adds the glowing cabinet of the X-ray box to a mesh, with its control lights and the dark dome of its siren.</summary>
    public static void DrawCabinet(MeshBuilder mesh)
    {
        Vector3 sideWallSize = new(.36f, BoxHeight, 1.9f);
        mesh.SetPaint(Palette.Milk).ForBothSides(BoxWidth / 2, x => mesh.AddStandingBox(x, 0, .15f, sideWallSize, edgeRadius: .14f));
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, BoxHeight - .1f, .1f, new(BoxWidth + .6f, .6f, 2.2f), edgeRadius: .22f);
        var glowingBlue = new Colour(0x38B8D8).WithGlow(.7f, coloured: true);
        mesh.SetPaint(glowingBlue).AddStandingBox(0, 0, 1, new(BoxWidth, BoxHeight, .2f), edgeRadius: .05f);
        DrawControlLights(mesh);
        // Dark dome of the siren.
        using (mesh.PushTransform(0, BoxHeight + .5f, 0)) mesh.SetPaint(Palette.Berry).AddSphere(default, radius: .48f);
    }

    /// <summary>Adds the door of the X-ray box to a mesh. The origin is at the hinge, on the right edge.</summary>
    public static void DrawDoor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-BoxWidth / 2, .08f, 0);
        var outline = Symbols.CreateRectangle(mesh, BoxWidth, BoxHeight - .2f, cornerRadius: .3f);
        var window = Symbols.CreateRectangle(mesh, BoxWidth - .6f, BoxHeight - .8f, cornerRadius: .3f, bottom: .3f);
        mesh.SetPaint(Palette.Sky).AddExtruded(outline, thickness: .18f, edgeRadius: .06f, window);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-BoxWidth / 2 + .15f, 2, -.2f), radius: .2f, detail: 5);
    }

    static void DrawControlLights(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
        foreach (var (i, colour) in colours.Index())
            mesh.SetPaint(colour.Unlit()).AddSphere(new(.6f * (i - 1), BoxHeight + .2f, -1), radius: .14f, detail: 4);
    }
}
