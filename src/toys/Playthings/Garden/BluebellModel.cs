namespace Toybox.Toys.Playthings;

/// <summary>Model of a bluebell.</summary>
static class BluebellModel
{
    /// <summary>Draws a bluebell.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        mesh.SetPaint(Palette.Leaf)
            .AddTube(radius: .045f, segments: 7, new(0, 0, 0), new(.02f, .7f, 0), new(-.08f, 1.15f, 0), new(-.38f, 1.25f, 0));
        FlowerParts.DrawLongLeaves(mesh, radius: .07f, bend: new(1.6f, .4f), tip: new(3, .62f));
        (float X, float Y, float Z)[] bells = [(-.4f, 1.24f, 0), (-.2f, 1.2f, -.12f), (.06f, 1, -.1f), (-.16f, .84f, .02f)];
        foreach (var (x, y, z) in bells)
        {
            mesh.SetPaint(Palette.Leaf).AddTube(radius: .02f, segments: 4, new(MathF.Max(x, -.1f), y + .02f, 0), new(x, y, z));
            mesh.SetPaint(petals).AddRevolved(new(x, y - .27f, z), segments: 16, mesh.CreateSmoothProfile(
                new(.08f, .04f), new(.15f, 0), new(.12f, .08f), new(.1f, .2f), new(.04f, .27f), new(0, .28f)));
        }
    }
}
