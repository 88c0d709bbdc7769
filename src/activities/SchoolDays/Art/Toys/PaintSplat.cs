namespace Mobbi.SchoolDays;

/// <summary>Paint splat with a few drops around it.</summary>
static class PaintSplat
{
    public static readonly Toy Toy = ArtToys.Create("Splat", static mesh =>
    {
        DrawPuddle(mesh);
        DrawDrops(mesh);
        Vector3 highlightRadii = new(.2f, .12f, .03f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.35f, 1.8f, -.18f), highlightRadii);
    });

    static void DrawPuddle(MeshBuilder mesh)
    {
        Vector2 centre = new(0, 1.4f);
        var rim = new Vector2[22];
        for (int i = 0; i < rim.Length; i++)
        {
            float radius = i % 2 == 0 ? .8f : 1.15f + .3f * MathF.Sin(i * 2.7f);
            rim[i] = centre + Angle.Direction(i * 360f / rim.Length) * radius;
        }
        mesh.SetPaint(Palette.Plum.WithGloss(.8f)).AddExtruded(Outline.SmoothClosed(rim), thickness: .35f, edgeRadius: .17f);
    }

    static void DrawDrops(MeshBuilder mesh)
    {
        (float X, float Y, float Radius)[] drops = [(-1.5f, 2.4f, .2f), (1.6f, .6f, .25f), (1.2f, 2.6f, .16f), (-1.35f, .3f, .15f)];
        foreach (var (x, y, radius) in drops) mesh.AddSphere(new Vector3(x, y, 0), radius);
    }
}
