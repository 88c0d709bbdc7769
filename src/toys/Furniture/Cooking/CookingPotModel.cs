namespace Toybox.Toys.Furniture;

/// <summary>Model of a cooking pot with soup.</summary>
static class CookingPotModel
{
    /// <summary>Adds a cooking pot with soup to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] wall =
            [new(0, 0), new(.6f, 0), new(.62f, .06f), new(.62f, .66f), new(.66f, .7f), new(.56f, .7f), new(.55f, .2f), new(0, .16f)];
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .06f, wall);
        DrawSoup(mesh);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.62f, DrawHandle);

        void DrawHandle(float x) => mesh.AddTube(radius: .07f, segments: 8,
            new(x, .55f, -.18f), new(x * 1.32f, .57f, -.14f), new(x * 1.32f, .57f, .14f), new(x, .55f, .18f));
    }

    static void DrawSoup(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .3f).WithGloss(.6f))
            .AddRevolved(new(0, .44f, 0), segments: 24, edgeRadius: .01f, new(.56f, 0), new(0, .02f));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Lime).AddSphere(new(.2f, .46f, -.15f), radii: new(.13f, .07f, .13f), detail: 3);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.22f, .46f, .05f), radii: new(.12f, .07f, .12f), detail: 3);
    }

    /// <summary>Adds the lid of a cooking pot to the mesh.</summary>
    public static void DrawLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddRevolved(segments: 30, edgeRadius: .04f,
            new(0, 0), new(.64f, 0), new(.62f, .07f), new(.2f, .2f), new(0, .2f));
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(0, .18f, 0), segments: 14, edgeRadius: .04f, new(0, 0), new(.07f, 0), new(.13f, .13f), new(0, .16f));
    }
}
