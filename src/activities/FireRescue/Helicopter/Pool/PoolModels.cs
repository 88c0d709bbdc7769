namespace Mobbi.FireRescue;

/// <summary>A pool that is sunk into the meadow, in the units of the world. Its deep end is on the left.</summary>
static class PoolModels
{
    public const float Depth = .75f, Left = -4.4f, Right = -.7f, Front = -3.7f, Back = -.6f;

    static readonly Colour tiles = new(0x8FE0EC), rim = new(0xFFF3DC);

    public static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Front + Back) / 2);

    /// <summary>Cuts the meadow open.</summary>
    public static readonly Model Mouth = BackdropParts.Draw(static b => Sheet(b, 0, .012f, Palette.Milk));

    public static readonly Model Surface = BackdropParts.Draw(static b => Sheet(b, 0, 0, Paint.Tinted));

    public static readonly Model Basin = BackdropParts.Draw(static b =>
    {
        const float Shallow = -.1f;
        Vector3 farLeft = new(Left, -Depth, Back), nearLeft = new(Left, -Depth, Front);
        Vector3 farRight = new(Right, Shallow, Back), nearRight = new(Right, Shallow, Front);
        Face(b, tiles, new(-.2f, 1, 0), nearLeft, farLeft, farRight, nearRight);
        Face(b, tiles.Mix(Palette.Lagoon, .18f), -Vector3.UnitZ, farLeft, farLeft with { Y = 0 }, farRight with { Y = 0 }, farRight);
        Face(b, tiles.Mix(Palette.Lagoon, .3f), Vector3.UnitX, nearLeft, nearLeft with { Y = 0 }, farLeft with { Y = 0 }, farLeft);
        // A stripe tells how deep it is.
        const float Before = Back - .01f;
        Face(b, Palette.Poppy.Mix(Palette.Milk, .2f), -Vector3.UnitZ, new(Left, -.17f, Before), new(Left, -.08f, Before),
            new(Right, -.08f, Before),
            new(Right, -.17f, Before));
    });

    public static readonly Model Rim = Model.Of(static b =>
    {
        b.Paint = rim.Shine(.5f);
        using var _ = b.At(new Vector3(0, .03f, 0), pitch: 90);
        b.Extrude(Edge(.32f), .16f, .07f, Edge(0));
    });

    public static readonly Model Puddle = BackdropParts.Draw(static b =>
    {
        b.Paint = new Colour(0x58ACD8).Shine(1);
        using var _ = b.At(new Vector3(0, .015f, 0), pitch: 90);
        Vector2[] shore = [.. Angle.Directions(18).Select(static (way, i) =>
            way * new Vector2(.95f, .5f) * (1 + .1f * MathF.Sin(i * 1.1f)))];
        b.Extrude(Outline.Curve(shore), .02f, .008f);
        b.Paint = new Colour(0x9ED8F2).Shine(1);
        using (b.At(-.12f, .06f, -.012f)) b.Extrude(Outline.Curve([.. shore.Select(static point => point * .72f)]), .02f, .008f);
    });

    public static readonly Model Reeds = Model.Of(static b =>
    {
        for (int i = -3; i <= 3; i++)
        {
            float high = 3.4f - .35f * Math.Abs(i), x = .2f * i;
            b.Paint = (i % 2 == 0 ? Palette.Leaf : Palette.Lime).Shine(.3f);
            b.Tube(6, t => .1f - .05f * t, new(x, -.1f, 0), new(x * 1.4f, high / 2, .08f * i), new(x * 2.4f, high, 0));
            b.Paint = Palette.Cocoa.Shine(.3f);
            if (i % 2 == 0) b.Ball(new(x * 2.2f, high - .2f, 0), new Vector3(.17f, .45f, .17f), 5);
        }
    });

    static void Face(MeshBuilder b, Paint paint, Vector3 normal, params ReadOnlySpan<Vector3> corners)
    {
        b.Paint = paint.Shine(.4f);
        b.Quad(b.Add(corners[0], normal), b.Add(corners[1], normal), b.Add(corners[2], normal), b.Add(corners[3], normal));
    }

    static void Sheet(MeshBuilder b, float grown, float top, Paint paint)
    {
        b.Paint = paint;
        using var _ = b.At(new Vector3(0, top - .01f, 0), pitch: 90);
        b.Extrude(Edge(grown), .02f, .005f);
    }

    // In x and z.
    static Outline Edge(float grown) => Outline.Closed(.35f + grown, 6,
        new(Left - grown, Front - grown), new(Right + grown, Front - grown), new(Right + grown, Back + grown),
        new(Left - grown, Back + grown));
}
