namespace Mobbi.CreativeBuilding.Models;

/// <summary>What the bricks of the models are made of.</summary>
static class Parts
{
    public const float Deep = 2 * Grid.Pitch - Grid.Gap;

    /// <summary>Where pictures on the front of a brick begin.</summary>
    public const float Front = -Deep / 2;

    /// <summary>The body of a brick, seen from the side, with round corners: lower left, lower right, upper right, upper left.</summary>
    public static void Body(this MeshBuilder b, Vector2 size,
        float lowLeft = 0, float lowRight = 0, float highRight = 0, float highLeft = 0, float deep = Deep)
    {
        float half = size.X / 2;
        if (lowLeft + lowRight + highRight + highLeft == 0) b.Block(new(size.X, size.Y, deep), Grid.Edge);
        else b.Board(deep, [.. b.Corner(new(half, 0), lowRight, -90), .. b.Corner(new(half, size.Y), highRight, 0),
            .. b.Corner(new(-half, size.Y), highLeft, 90), .. b.Corner(new(-half, 0), lowLeft, 180)]);
    }

    /// <summary>Sawn along a line of corners, and as thick as a brick is deep unless it says otherwise.</summary>
    public static void Board(this MeshBuilder b, float deep, params ReadOnlySpan<Vector2> corners) =>
        b.Extrude(b.Closed(.07f, corners), deep, Grid.Edge);

    /// <summary>A round corner of a board. The angle is where its arc begins.</summary>
    public static Vector2[] Corner(this MeshBuilder b, Vector2 corner, float radius, float from)
    {
        if (radius == 0) return [corner];
        var inward = -(Angle.Direction(from) + Angle.Direction(from + 90));
        var middle = corner + inward * radius;
        return [.. Angle.Fan(from, from + 90, b.Steps(8, 3)).Select(way => middle + way * radius)];
    }

    /// <summary>A round eye that looks at the child.</summary>
    public static void Eye(this MeshBuilder b, float x, float y, float radius = .26f, Colour? iris = null)
    {
        using var _ = b.At(x, y, Front + .03f);
        b.In(Palette.Milk).Plaque(radius, .09f, .04f);
        using (b.At(0, -.02f, -.06f)) b.In(iris ?? Palette.Night).Plaque(radius * .66f, .07f, .03f, 20);
        b.In(Palette.Milk).Ball(new(radius * .24f, radius * .3f, -.14f), radius * .2f, 3);
    }

    /// <summary>A round picture, such as a cheek or a lamp.</summary>
    public static void Spot(this MeshBuilder b, float x, float y, float radius, Paint paint, float thick = .06f)
    {
        using var _ = b.At(x, y, Front + .02f);
        b.In(paint).Plaque(radius, thick + .02f, .03f, 24);
    }

    /// <summary>A mouth: from its left corner down to its middle and up again.</summary>
    public static void Smile(this MeshBuilder b, float x, float y, float wide, float deep, Paint? paint = null) =>
        b.In(paint ?? Palette.Night).Tube(.045f, 8, [.. Enumerable.Range(0, b.Steps(9, 5)).Select(i => i / (b.Steps(9, 5) - 1f) * 2 - 1)
            .Select(t => new Vector3(x + t * wide / 2, y - deep * (1 - t * t), Front - .02f))]);

    /// <summary>A round window in a frame.</summary>
    public static void Porthole(this MeshBuilder b, float x, float y, float radius, Paint frame)
    {
        b.Spot(x, y, radius, frame, .11f);
        b.Spot(x, y, radius * .72f, WindowsAndDoors.Pane, .13f);
    }

    /// <summary>A pane with a frame, its middle at a place.</summary>
    public static void Pane(this MeshBuilder b, float x, float y, float wide, float high, Paint frame, float round = .12f)
    {
        using var _ = b.At(x, y - high / 2, Front);
        b.In(frame);
        b.Body(new(wide, high), round, round, round, round, .16f);
        b.In(WindowsAndDoors.Pane);
        using (b.At(0, .1f, -.03f)) b.Body(new(wide - .2f, high - .2f), round * .7f, round * .7f, round * .7f, round * .7f, .16f);
    }

    /// <summary>A flat strip on the front.</summary>
    public static void Strip(this MeshBuilder b, float x, float y, float wide, float high, Paint paint, float thick = .08f)
    {
        using var _ = b.At(x, y, Front);
        b.In(paint).Box(new(wide, high, thick), .04f);
    }

    /// <summary>A wheel at the front and one at the back, of a brick that rolls to the side.</summary>
    public static void Wheels(this MeshBuilder b, float x, float y, float radius, Colour rim)
    {
        foreach (float z in stackalloc[] { Front - .1f, -Front + .1f + .3f })
            using (b.At(x, y, z + .1f))
            {
                b.In(((Paint)Palette.Night).Shine(.35f)).Plaque(radius, .3f, .1f, 30);
                using (b.At(0, 0, -.26f)) b.In(rim).Plaque(radius * .56f, .09f, .04f, 24);
                using (b.At(0, 0, -.33f)) b.In(Palette.Milk).Plaque(radius * .2f, .06f, .03f, 14);
            }
    }
}
