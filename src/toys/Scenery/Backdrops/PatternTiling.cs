namespace Toybox.Toys.Scenery;

/// <summary>Covers rectangles with a pattern. Whole repeats are copies of one model; those at the rim are cut to fit.</summary>
sealed class PatternTiling
{
    const float Side = Pattern.RepeatLength;

    // Places are built anew whenever a child comes by again.
    static readonly Cache<Pattern, PatternTiling> cache = new(room: 16);

    readonly Pattern pattern;
    readonly Mesh repeat;
    readonly Cache<(Vector2 Low, Vector2 High), Model> croppedModels = new(room: 32);

    PatternTiling(Pattern pattern)
    {
        this.pattern = pattern;
        var mesh = new MeshBuilder(DetailLevel.Middle);
        using (pattern.IsRotated ? mesh.At(0, 0, Side, yaw: 90) : mesh.At(0, 0, 0)) pattern.Draw(mesh, pattern);
        repeat = mesh.Build();
    }

    public static PatternTiling Of(Pattern pattern) => cache.Get(pattern, static pattern => new(pattern));

    /// <summary>Lays it flat below an object, between two corners in x and z. Rectangles on one object continue each other.</summary>
    public void Tile(SceneObject parent, Vector2 from, Vector2 to)
    {
        Vector2 low = from / pattern.Size;
        Vector2 high = to / pattern.Size;
        for (float z = MathF.Floor(low.Y / Side) * Side; z < high.Y; z += Side)
            for (float x = MathF.Floor(low.X / Side) * Side; x < high.X; x += Side)
            {
                (Vector2 Low, Vector2 High) part =
                    (Vector2.Max(low - new Vector2(x, z), default), Vector2.Min(high - new Vector2(x, z), new(Side)));
                if (part.High.X - part.Low.X < 1e-3f || part.High.Y - part.Low.Y < 1e-3f) continue;
                var model = croppedModels.Get(part, part => BackdropParts.SingleLevelModel(CropMesh(part.Low, part.High)));
                parent.Show("Pattern", model, new Vector3(x, 0, z) * pattern.Size, pattern.Size);
            }
    }

    Mesh CropMesh(Vector2 low, Vector2 high)
    {
        // Neighbours overlap by a hair, or single pixels of sky would twinkle between them.
        const float Hair = .002f;
        List<Vertex> vertices = [];
        List<uint> indices = [];
        Dictionary<Vertex, uint> known = [];
        Plane[] rim = [new(1, 0, 0, Hair - low.X), new(-1, 0, 0, Hair + high.X), new(0, 0, 1, Hair - low.Y), new(0, 0, -1, Hair + high.Y)];
        for (int i = 0; i < repeat.Indices.Length; i += 3)
        {
            List<Vertex> corners =
                [repeat.Vertices[repeat.Indices[i]], repeat.Vertices[repeat.Indices[i + 1]], repeat.Vertices[repeat.Indices[i + 2]]];
            foreach (var edge in rim) corners = ClipToPlane(edge, corners);
            for (int k = 2; k < corners.Count; k++) indices.AddRange(IndexOf(corners[0]), IndexOf(corners[k - 1]), IndexOf(corners[k]));
        }
        return new([.. vertices], [.. indices]);

        uint IndexOf(Vertex vertex)
        {
            if (known.TryAdd(vertex, (uint)vertices.Count)) vertices.Add(vertex);
            return known[vertex];
        }
    }

    static List<Vertex> ClipToPlane(Plane edge, List<Vertex> corners)
    {
        List<Vertex> kept = [];
        for (int i = 0; i < corners.Count; i++)
        {
            Vertex here = corners[i];
            Vertex next = corners[(i + 1) % corners.Count];
            float inside = Plane.DotCoordinate(edge, here.Position);
            float nextInside = Plane.DotCoordinate(edge, next.Position);
            if (inside >= 0) kept.Add(here);
            if (inside >= 0 == nextInside >= 0) continue;
            float progress = inside / (inside - nextInside);
            kept.Add(new(Vector3.Lerp(here.Position, next.Position, progress),
                Vector3.Lerp(here.Normal, next.Normal, progress), here.Paint));
        }
        return kept;
    }
}
