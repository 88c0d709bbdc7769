namespace Toybox.Toys.Furniture;

/// <summary>3D models of a cooking pot with soup, and of its lid.</summary>
static class CookingPotModel
{
    /// <summary>Adds a cooking pot with soup to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float Height = .7f;
        Vector2[] outside = [new(0, 0), new(.6f, 0), new(.62f, .06f), new(.62f, .66f), new(.66f, Height)];
        Vector2[] inside = [new(.56f, Height), new(.55f, .2f), new(0, .16f)];
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .06f, [.. outside, .. inside]);
        DrawSoup(mesh);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.62f, DrawHandle);

        void DrawHandle(float x) => mesh.AddTube(radius: .07f, segments: 8,
            new(x, .55f, -.18f), new(x * 1.32f, .57f, -.14f), new(x * 1.32f, .57f, .14f), new(x, .55f, .18f));
    }

    static void DrawSoup(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .3f).WithGloss(.6f))
            .AddLiquidSurface(y: .44f, radius: .56f, segments: 24);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Lime).AddSphere(new(.2f, .46f, -.15f), radii: new(.13f, .07f, .13f), detail: 3);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.22f, .46f, .05f), radii: new(.12f, .07f, .12f), detail: 3);
    }

    /// <summary>Adds the lid of a cooking pot to the mesh.</summary>
    public static void DrawLid(MeshBuilder mesh, Colour colour)
    {
        const float Height = .2f;
        Vector2[] lid = [new(0, 0), new(.64f, 0), new(.62f, .07f), new(.2f, Height), new(0, Height)];
        Vector2[] knob = [new(0, 0), new(.07f, 0), new(.13f, .13f), new(0, .16f)];
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f)).AddRevolved(segments: 30, edgeRadius: .04f, lid);
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, Height - .02f, 0), segments: 14, edgeRadius: .04f, knob);
    }
}
