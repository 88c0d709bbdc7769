using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>The rock of the cave. One outline gives a piece its model, its walls and the edge that hides its coin.</summary>
static class CaveRock
{
    /// <summary>Half a cell, and how thick the walls are within it.⧉2</summary>
    public const float HalfCell = CaveGenerator.segmentScale / 2;
    public const float Wall = 2.05f;

    static readonly Colour rim = new(0x1E6C7C);
    static readonly Colour dark = new(0x0C3448);
    static readonly Colour stone = new(0x3C9CA4);
    static readonly Colour sand = new(0xF0D4A4);

    // Every cave is made of the same few.
    static readonly ConcurrentDictionary<(Openings, int), (List<List<EdgePoint>> Edges, Model Look)> cache = [];
    static readonly ConcurrentDictionary<int, Model> blanks = [];

    // Clockwise, as Openings is: the corner with the same number comes after its side.
    static readonly Vector2[] directions = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    // From the front to the back: the depth, and how far the wall gives way there.
    static readonly Vector2[] rings =
        [new(-HalfCell, 1.3f), new(-5.6f, .6f), new(-4, .15f), new(-1.5f, 0), new(1.5f, 0), new(4, -.2f), new(HalfCell, -.9f)];

    /// <param name="Inward">The way into the rock.</param>
    /// <param name="Outer">The nearest point on the border of the piece.</param>
    readonly record struct EdgePoint(Vector2 Position, Vector2 Inward, Vector2 Outer);

    /// <summary>Gives a piece its rock.</summary>
    /// <returns>The edges of its walls.</returns>
    public static Vector2[][] Carve(SceneObject piece, Openings open, int cellsWide = 1)
    {
        var (edges, look) =
            cache.GetOrAdd((open, cellsWide), static piece => Draw(Edges(piece.Item1, new(HalfCell * piece.Item2, HalfCell))));
        foreach (var edge in edges)
            for (int i = 0; i + 2 < edge.Count; i += 2)
            {
                Vector2 from = edge[i].Position;
                Vector2 along = edge[i + 2].Position - from;
                Vector2 centre = from + along / 2 + edge[i + 1].Inward * .5f;
                var box = piece.AddChild("Wall", new(centre, 0), new(0, 0, float.RadiansToDegrees(MathF.Atan2(along.Y, along.X))))
                    .Add<BoxCollider>();
                box.Size = new(along.Length() + .1f, 1, 6);
                box.Friction = 0;
            }
        piece.AddRenderer(look, RenderRole.Backdrop);
        return [.. edges.Select(static edge => edge.Select(static point => point.Position).ToArray())];
    }

    /// <summary>A cell of mere rock, which is lighter toward the cave beside it, above or below it, or at its corners.</summary>
    /// <param name="isOpen">Whether the cell so many to the right and up is part of the cave.</param>
    public static Model SolidRock(Func<int, int, bool> isOpen)
    {
        int around = 0;
        for (int i = 0; i < 9; i++)
            if (i != 4 && isOpen(i % 3 - 1, i / 3 - 1)) around |= 1 << i;
        return blanks.GetOrAdd(around, static around =>
        {
            var builder = new MeshBuilder();
            foreach (var (right, up) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, -1), (-1, 1)])
                Fade(builder, right, up, IsOpen(right, 0), IsOpen(0, up), IsOpen(right, up));
            var mesh = builder.Build();
            return Model.Create(_ => mesh);

            bool IsOpen(int x, int y) => (around >> x + 1 + 3 * (y + 1) & 1) == 1;
        });
    }

    static (List<List<EdgePoint>>, Model) Draw(List<List<EdgePoint>> edges)
    {
        var builder = new MeshBuilder();
        foreach (var edge in edges)
        {
            AddGrid(builder, edge.Count, rings.Length, (i, j) => WallPoint(edge[i], rings[j]));
            DrawFront(builder, edge);
        }
        var mesh = builder.Build();
        return (edges, Model.Create(_ => mesh));
    }

    // The face of the rock beside the opening, which stands out in the middle.
    static void DrawFront(MeshBuilder mesh, List<EdgePoint> edge)
    {
        var random = new Random(edge.Count);
        Vector3[] middles = [.. edge.Select((point, i) => new Vector3((Rim(i) + point.Outer) / 2,
            -HalfCell - (i == 0 || i == edge.Count - 1 ? 0 : .3f + random.NextSingle())))];
        for (int i = 1; i < edge.Count; i++)
        {
            var colour = rim.Mix(stone, .35f * random.NextSingle());
            AddQuad(mesh, new(Rim(i - 1), -HalfCell), new(Rim(i), -HalfCell), middles[i], middles[i - 1], colour.Mix(stone, .25f));
            AddQuad(mesh, middles[i - 1], middles[i], new(edge[i].Outer, -HalfCell), new(edge[i - 1].Outer, -HalfCell), colour);
        }

        Vector2 Rim(int i) => edge[i].Position + edge[i].Inward * rings[0].Y;
    }

    // A quarter of a blank: rough within, and even at the rim, where others join.
    static void Fade(MeshBuilder mesh, int right, int up, bool beside, bool over, bool atCorner)
    {
        const int Last = 6;
        var random = new Random(right + 3 * up);
        var rough = new Vector3[Last + 1, Last + 1];
        for (int i = 1; i < Last; i++)
            for (int j = 1; j < Last; j++)
                rough[i, j] = new(random.NextSingle() - .5f, random.NextSingle() - .5f, -1.3f * random.NextSingle());
        for (int i = 0; i < Last; i++)
            for (int j = 0; j < Last; j++)
            {
                var from = new Vector2(i + .5f, j + .5f) / Last;
                float far = MathF.Min(MathF.Min(beside ? from.X : 1, over ? from.Y : 1), atCorner ? MathF.Max(from.X, from.Y) : 1);
                AddQuad(mesh, At(i, j), At(i + 1, j), At(i + 1, j + 1), At(i, j + 1),
                    rim.Mix(dark, far).Mix(stone, .12f * random.NextSingle()));
            }

        Vector3 At(int i, int j) =>
            new Vector3(new Vector2(right, up) * (Vector2.One - new Vector2(i, j) / Last) * HalfCell, -HalfCell) + rough[i, j];
    }

    // It looks at the viewer, whichever way its corners go round.
    static void AddQuad(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour)
    {
        var normal = Vector3.Cross(c - a, d - b);
        if (normal.LengthSquared() < 1e-8f) return;
        normal = Vector3.Normalize(normal);
        if (normal.Z > 0) (b, d, normal) = (d, b, -normal);
        mesh.Paint = colour.Shine(0);
        mesh.AddQuad(mesh.Add(a, normal), mesh.Add(b, normal), mesh.Add(c, normal), mesh.Add(d, normal));
    }

    static (Vector3, Vector3, Colour) WallPoint(EdgePoint point, Vector2 ring)
    {
        // Lumps die away toward the borders, where the next piece has to fit.
        float lump =
            MathF.Sin(point.Position.X / HalfCell * MathF.Tau + ring.X) * MathF.Cos(point.Position.Y / HalfCell * MathF.Tau + 2 * ring.X);
        float back = ring.Y + (ring.X > -5 ? .3f * lump : 0);
        float lean = ring.X < -5 ? -1.2f : ring.X > 5 ? -.5f : .25f * lump;
        var colour = ring.X < -6 ? rim : stone.Mix(rim, .4f + .4f * lump).Mix(sand, Math.Clamp(-2 * point.Inward.Y - .8f, 0, 1));
        return (new(point.Position + point.Inward * back, ring.X), Vector3.Normalize(new(-point.Inward, lean)), colour);
    }

    // One edge from each opening clockwise to the next, with an odd number of points.
    static List<List<EdgePoint>> Edges(Openings open, Vector2 half)
    {
        List<List<EdgePoint>> edges = [];
        for (int first = 0; first < 4; first++)
        {
            if (!IsOpen(first)) continue;
            List<EdgePoint> edge = [];
            int side = first;
            do
            {
                Vector2 previous = directions[side];
                Vector2 after = directions[(side + 1) % 4];
                Vector2 corner = (previous + after) * half;
                bool fromOpen = IsOpen(side);
                bool toOpen = IsOpen(side + 1);
                if (fromOpen && toOpen) AddBulge(edge, corner, previous, after);
                else if (fromOpen && half.X > HalfCell) AddMouth(edge, previous, after, isStart: true);
                if (!fromOpen && !toOpen || half.X > HalfCell) AddHollow(edge, corner, previous, after);
                else if (fromOpen != toOpen) Add(edge, corner - Wall * (fromOpen ? after : previous), fromOpen ? after : previous, corner);
                if (toOpen && half.X > HalfCell) AddMouth(edge, after, previous, isStart: false);
                side = (side + 1) % 4;
            }
            while (!IsOpen(side));
            edges.Add(edge);
        }
        return edges;

        bool IsOpen(int side) => open.HasFlag((Openings)(1 << side % 4));
    }

    // The lip of the hole in the roof of a wide piece.
    static void AddMouth(List<EdgePoint> edge, Vector2 up, Vector2 aside, bool isStart)
    {
        if (isStart) AddBulge(edge, (up + aside) * HalfCell, up, aside);
        else AddBulge(edge, (up + aside) * HalfCell, aside, up);
    }

    static void AddBulge(List<EdgePoint> edge, Vector2 corner, Vector2 previous, Vector2 after)
    {
        foreach (var direction in Angle.DirectionsBetween(0, 90, 3))
            Add(edge, corner - Wall * (after * direction.X + previous * direction.Y), after * direction.X + previous * direction.Y, corner);
    }

    static void AddHollow(List<EdgePoint> edge, Vector2 corner, Vector2 previous, Vector2 after)
    {
        const float Radius = 3;
        var centre = corner - (Wall + Radius) * (previous + after);
        foreach (var direction in Angle.DirectionsBetween(0, 90, 2))
        {
            var into = previous * direction.X + after * direction.Y;
            Add(edge, centre + into * Radius, into, centre + into * (Wall + Radius) / MathF.Max(direction.X, direction.Y));
        }
    }

    // With points on the way from the last one: every other is the middle of a wall box.
    static void Add(List<EdgePoint> edge, Vector2 position, Vector2 into, Vector2 outer)
    {
        if (edge is [.., var last])
            for (int i = 1, steps = 2 * (1 + (int)(Vector2.Distance(last.Position, position) / 4)); i < steps; i++)
                edge.Add(new(Vector2.Lerp(last.Position, position, i / (float)steps),
                    Vector2.Lerp(last.Inward, into, i / (float)steps).Normalized(),
                    Vector2.Lerp(last.Outer, outer, i / (float)steps)));
        edge.Add(new(position, into, outer));
    }

    // Each square has one colour, as a facet of the rock.
    static void AddGrid(MeshBuilder mesh, int columns, int rows, Func<int, int, (Vector3 At, Vector3 Normal, Colour Colour)> point)
    {
        for (int i = 1; i < columns; i++)
            for (int j = 1; j < rows; j++)
            {
                var a = point(i - 1, j - 1);
                var b = point(i, j - 1);
                var c = point(i, j);
                var d = point(i - 1, j);
                mesh.Paint = a.Colour.Mix(c.Colour, .5f).Shine(0);
                if (Vector3.Dot(Vector3.Cross(c.At - a.At, d.At - b.At), c.Normal) >= 0) (b, d) = (d, b);
                mesh.AddQuad(mesh.Add(a.At, a.Normal), mesh.Add(b.At, b.Normal), mesh.Add(c.At, c.Normal),
                    mesh.Add(d.At, d.Normal));
            }
    }
}
