namespace Toybox.Toys.Furniture;

/// <summary>3D models of cutlery. Each piece is one unit long, with its handle towards the camera.</summary>
static class Cutlery
{
    // Height of the metal parts above the table.
    const float MetalY = .06f;

    /// <summary>Adds a spoon to the mesh.</summary>
    public static void DrawSpoon(MeshBuilder mesh, Colour colour)
    {
        DrawHandle(mesh, colour);
        using (mesh.PushTransform(new Vector3(0, MetalY, .38f), pitch: -4))
        {
            mesh.SetPaint(Materials.StainlessSteel).AddSphere(default, radii: new(.15f, .05f, .21f), detail: 6);
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .3f)).AddSphere(new(0, .028f, .01f), radii: new(.11f, .03f, .165f), detail: 5);
        }
    }

    /// <summary>Adds a fork to the mesh.</summary>
    public static void DrawFork(MeshBuilder mesh, Colour colour)
    {
        const float ProngSpacing = .11f;
        DrawHandle(mesh, colour);
        mesh.SetPaint(Materials.StainlessSteel).AddBox(0, MetalY, .26f, size: new(.3f, .06f, .14f), edgeRadius: .03f);
        for (int i = -1; i <= 1; i++)
            mesh.AddTube(radius: .036f, segments: 6, new(i * ProngSpacing, MetalY, .28f), new(i * ProngSpacing, MetalY + .01f, .54f));
    }

    /// <summary>Adds a knife to the mesh.</summary>
    public static void DrawKnife(MeshBuilder mesh, Colour colour)
    {
        DrawHandle(mesh, colour);
        var blade = mesh.RoundedOutline(radius: .07f, new(-.08f, -.26f), new(.08f, -.26f), new(.1f, .14f), new(0, .27f), new(-.08f, .2f));
        mesh.SetPaint(Materials.StainlessSteel).AddFlatPlate(new(0, MetalY, .34f), blade, thickness: .06f, edgeRadius: .025f);
    }

    /// <summary>Adds the coloured handle of a piece of cutlery to the mesh.</summary>
    static void DrawHandle(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 12, t => .085f - .03f * t,
            new(0, .085f, -.5f), new(0, .075f, -.3f), new(0, .07f, -.1f), new(0, MetalY, .05f));
        mesh.SetPaint(Materials.StainlessSteel).AddTube(radius: .04f, segments: 7, new(0, MetalY, 0), new(0, MetalY, .24f));
    }
}
