namespace Toybox.Toys.Playthings;

/// <summary>3D model of a photo camera with a strap.</summary>
static class PhotoCameraModel
{
    /// <summary>Draws a photo camera with its lens towards the viewer.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim)
    {
        DrawBody(mesh, colour, trim);
        using (mesh.PushTransform(-.05f, .4f, -.22f)) DrawLens(mesh);
        DrawFlashAndShutterButton(mesh);
        DrawStrap(mesh.SetPaint(Palette.Cocoa));
    }

    static void DrawBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        const float Width = 1.25f, Depth = .5f;
        mesh.SetPaint(colour).AddStandingBox(new(Width, .82f, Depth), edgeRadius: .16f, steps: 4);
        mesh.SetPaint(trim).AddStandingBox(0, .5f, 0, size: new(Width + .04f, .2f, Depth + .04f), edgeRadius: .1f, steps: 3);
        mesh.SetPaint(colour).AddStandingBox(-.05f, .76f, 0, size: new(.45f, .16f, .36f), edgeRadius: .06f);
    }

    static void DrawLens(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddUprightDisc(radius: .33f, thickness: .22f, edgeRadius: .05f, segments: 30);
        using (mesh.PushTransform(0, 0, -.19f))
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f))
                .AddUprightDisc(radius: .25f, thickness: .1f, edgeRadius: .03f, segments: 26);
        mesh.SetPaint(Palette.Sky).AddSphere(new(0, 0, -.27f), radii: new(.19f, .19f, .05f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.07f, .07f, -.31f), radii: new(.04f, .04f, .015f), detail: 3);
    }

    static void DrawFlashAndShutterButton(MeshBuilder mesh)
    {
        Vector2[] button = [new(0, 0), new(.1f, 0), new(.09f, .08f), new(0, .09f)];
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(.8f))
            .AddBox(.42f, .6f, -.25f, size: new(.24f, .15f, .06f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(.43f, .81f, 0), segments: 16, edgeRadius: .02f, button);
    }

    static void DrawStrap(MeshBuilder mesh) => mesh.AddTube(radius: .03f, segments: 6,
        new(-.62f, .65f, 0), new(-.85f, .35f, .1f), new(-.7f, .04f, .3f), new(0, .03f, .42f), new(.7f, .04f, .3f), new(.85f, .35f, .1f),
        new(.62f, .65f, 0));
}
