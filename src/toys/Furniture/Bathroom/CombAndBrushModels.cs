namespace Toybox.Toys.Furniture;

/// <summary>3D models of a comb and a hairbrush.</summary>
static class CombAndBrushModels
{
    const float BrushHeadY = .88f;

    /// <summary>Adds a comb to the mesh.</summary>
    public static void DrawComb(MeshBuilder mesh, Colour colour)
    {
        const float ToothSpacing = .13f;
        mesh.SetPaint(colour).AddBox(0, .42f, 0, size: new(1.15f, .2f, .1f), edgeRadius: .045f);
        for (int i = -4; i <= 4; i++) mesh.AddBox(i * ToothSpacing, .2f, 0, size: new(.06f, .4f, .07f), edgeRadius: .025f, steps: 1);
    }

    /// <summary>Adds a hairbrush to the mesh.</summary>
    public static void DrawHairbrush(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 10, t => .09f - .03f * t, new(0, .09f, 0), new(0, .55f, 0));
        mesh.AddSphere(new(0, BrushHeadY, 0), radii: new(.27f, .38f, .1f), detail: 8);
        mesh.SetPaint(colour.Mix(Palette.Milk, .6f)).AddSphere(new(0, BrushHeadY, -.07f), radii: new(.2f, .3f, .06f), detail: 6);
        if (mesh.Level != DetailLevel.Far) DrawBristles(mesh.SetPaint(Palette.Night));
    }

    static void DrawBristles(MeshBuilder mesh)
    {
        (float X, float Y)[] bristles =
        [
            (0, -.2f), (-.09f, -.12f), (.09f, -.12f), (0, -.05f), (-.12f, 0),
            (.12f, 0), (0, .09f), (-.09f, .15f), (.09f, .15f), (0, .22f),
        ];
        foreach (var (x, y) in bristles)
            mesh.AddTube(radius: .018f, segments: 4, new(x, BrushHeadY + y, -.1f), new(x, BrushHeadY + y, -.24f));
    }
}
