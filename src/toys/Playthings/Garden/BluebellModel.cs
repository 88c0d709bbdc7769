namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bluebell.</summary>
static class BluebellModel
{
    /// <summary>Draws a bluebell with four flowers on a stem that bends to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        mesh.SetPaint(Palette.Leaf)
            .AddTube(radius: .045f, segments: 7, default, new(.02f, .7f, 0), new(-.08f, 1.15f, 0), new(-.38f, 1.25f, 0));
        FlowerParts.DrawLongLeaves(mesh, radius: .07f, bend: new(1.6f, .4f), tip: new(3, .62f));
        DrawBell(mesh, petals, new(-.4f, 1.24f, 0));
        DrawBell(mesh, petals, new(-.2f, 1.2f, -.12f));
        DrawBell(mesh, petals, new(.06f, 1, -.1f));
        DrawBell(mesh, petals, new(-.16f, .84f, .02f));
    }

    static void DrawBell(MeshBuilder mesh, Colour petals, Vector3 top)
    {
        const float Height = .27f;
        Vector3 stalkStart = new(MathF.Max(top.X, -.1f), top.Y + .02f, 0);
        var bell = mesh.CreateSmoothProfile(
            new(.08f, .04f), new(.15f, 0), new(.12f, .08f), new(.1f, .2f), new(.04f, Height), new(0, .28f));
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .02f, segments: 4, stalkStart, top);
        mesh.SetPaint(petals).AddRevolved(top - new Vector3(0, Height, 0), segments: 16, bell);
    }
}
