namespace Toybox.Toys.Parts;

/// <summary>
/// Windows and doors that fill whole cells of a wall: widths count pegs, heights bricks. They stand in the wall's middle and look at the
/// viewer.
/// </summary>
public static class WindowsAndDoors
{
    /// <summary>Pale blue by day, warm when the lights are on.</summary>
    public static readonly Paint Pane = Palette.Sky.Mix(Palette.Milk, .5f).Emissive(1);

    public static void Window(this MeshBuilder mesh, int width, int height, Colour frame, bool bars = true, bool glass = true)
    {
        const float Bar = .16f;
        float half = width * Grid.PegSpacing / 2 - .01f;
        float top = height * Grid.Brick - .02f;
        var outside = mesh.Closed(.12f, new(-half, 0), new(half, 0), new(half, top), new(-half, top));
        var holes = new List<Outline>();
        int columns = bars && width > 1 ? 2 : 1;
        int rows = bars && height > 1 ? 2 : 1;
        float paneWide = (2 * half - Bar * (columns + 1)) / columns;
        float paneHigh = (top - Bar * (rows + 1)) / rows;
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < rows; y++)
            {
                float left = -half + Bar + x * (paneWide + Bar);
                float low = Bar + y * (paneHigh + Bar);
                holes.Add(mesh.Closed(.12f, new(left, low), new(left + paneWide, low), new(left + paneWide, low + paneHigh),
                    new(left, low + paneHigh)));
            }
        mesh.Paint = frame;
        using (mesh.At(0, 0, -.24f)) mesh.Extrude(outside, .5f, .07f, [.. holes]);
        using (mesh.At(0, -.05f, -.5f)) mesh.AddBlock(new(2 * half + .3f, .2f, .45f), .08f);
        if (!glass) return;
        mesh.Paint = Pane;
        using (mesh.At(0, top / 2, 0)) mesh.AddBox(new(2 * half - .2f, top - .2f, .3f), .05f, 1);
    }

    /// <summary>A door with a round top. A grown figure needs four bricks of height, with a hat on too.</summary>
    public static void Door(this MeshBuilder mesh, int width, int height, Colour leaf, Colour frame)
    {
        float half = width * Grid.PegSpacing / 2;
        float radius = half - .12f;
        float spring = height * Grid.Brick - half - .1f;
        Vector2[] Shape(float grow)
        {
            int parts = mesh.Steps(12, 6);
            var arch = Enumerable.Range(0, parts + 1)
                .Select(i => new Vector2(0, spring) + (radius + grow) * Angle.Direction(i * 180f / parts));
            return [new(-radius - grow, 0), new(radius + grow, 0), .. arch];
        }
        mesh.Paint = frame;
        using (mesh.At(0, 0, -.3f)) mesh.Extrude(mesh.Closed(.05f, Shape(.2f)), .45f, .08f);
        mesh.Paint = leaf;
        using (mesh.At(0, .05f, -.44f)) mesh.Extrude(mesh.Closed(.05f, Shape(-.02f)), .36f, .08f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(radius - .22f, height * Grid.Brick * .42f, -.68f), .12f, 4);
    }
}
