namespace Toybox.Toys.Scenery;

/// <summary>Covers rectangles with the tiles of a pattern. All whole tiles share one model, and tiles at the edges are cropped.</summary>
sealed class PatternTiling
{
    const float TileSide = Pattern.RepeatLength;

    // Cache of the tilings, for scenes that are rebuilt when the player returns.
    static readonly Cache<Pattern, PatternTiling> cache = new(capacity: 16);

    readonly Pattern pattern;
    readonly Mesh repeatedMesh;
    readonly Cache<Area, Model> croppedModels = new(capacity: 32);

    readonly record struct Area(Vector2 Low, Vector2 High);

    PatternTiling(Pattern pattern)
    {
        this.pattern = pattern;
        var mesh = new MeshBuilder(DetailLevel.Middle);
        using (pattern.IsRotated ? mesh.PushTransform(0, 0, TileSide, yaw: 90) : mesh.PushTransform(0, 0, 0)) pattern.Draw(mesh, pattern);
        repeatedMesh = mesh.Build();
    }

    public static PatternTiling ForPattern(Pattern pattern) => cache.GetOrCreate(pattern, static pattern => new(pattern));

    /// <summary>
    /// Covers a horizontal rectangle with the pattern, as children of an object. The pattern continues across all rectangles of the same
    /// object.
    /// </summary>
    /// <param name="from">Corner with the smallest x and z.</param>
    /// <param name="to">Corner with the largest x and z.</param>
    public void AddTiles(SceneObject parent, Vector2 from, Vector2 to)
    {
        const float MinTileSize = 1e-3f;
        // The tiles are arranged at the original size of the pattern, and then scaled.
        Vector2 unscaledFrom = from / pattern.Size;
        Vector2 unscaledTo = to / pattern.Size;
        foreach (Vector2 origin in GetTileOrigins(unscaledFrom, unscaledTo))
        {
            Area visible = new(Vector2.Max(unscaledFrom - origin, default), Vector2.Min(unscaledTo - origin, new(TileSide)));
            if (visible.High.X - visible.Low.X < MinTileSize || visible.High.Y - visible.Low.Y < MinTileSize) continue;
            var model = croppedModels.GetOrCreate(visible, area => BackdropParts.CreateSingleLevelModel(CropMesh(area.Low, area.High)));
            parent.AddModel("Pattern", model, new Vector3(origin.X, 0, origin.Y) * pattern.Size, pattern.Size);
        }
    }

    // Returns the corners with the smallest x and z of all tiles that overlap a rectangle.
    static IEnumerable<Vector2> GetTileOrigins(Vector2 from, Vector2 to)
    {
        for (float z = MathF.Floor(from.Y / TileSide) * TileSide; z < to.Y; z += TileSide)
            for (float x = MathF.Floor(from.X / TileSide) * TileSide; x < to.X; x += TileSide)
                yield return new(x, z);
    }

    Mesh CropMesh(Vector2 low, Vector2 high)
    {
        // Neighbouring sections overlap slightly, so that the sky does not flicker between them.
        const float Overlap = .002f;
        List<Vertex> vertices = [];
        List<uint> indices = [];
        Dictionary<Vertex, uint> indexByVertex = [];
        Plane[] edges =
        [
            new(1, 0, 0, Overlap - low.X),
            new(-1, 0, 0, Overlap + high.X),
            new(0, 0, 1, Overlap - low.Y),
            new(0, 0, -1, Overlap + high.Y),
        ];
        for (int i = 0; i < repeatedMesh.Indices.Length; i += 3)
        {
            List<Vertex> corners = [GetVertex(i), GetVertex(i + 1), GetVertex(i + 2)];
            foreach (var edge in edges) corners = ClipToPlane(edge, corners);
            for (int k = 2; k < corners.Count; k++) indices.AddRange(IndexOf(corners[0]), IndexOf(corners[k - 1]), IndexOf(corners[k]));
        }
        return new([.. vertices], [.. indices]);

        Vertex GetVertex(int index) => repeatedMesh.Vertices[repeatedMesh.Indices[index]];

        uint IndexOf(Vertex vertex)
        {
            if (indexByVertex.TryAdd(vertex, (uint)vertices.Count)) vertices.Add(vertex);
            return indexByVertex[vertex];
        }
    }

    /// <summary>Clips a polygon against a plane. Uses the Sutherland–Hodgman algorithm.</summary>
    static List<Vertex> ClipToPlane(Plane edge, List<Vertex> corners)
    {
        List<Vertex> kept = [];
        for (int i = 0; i < corners.Count; i++)
        {
            Vertex current = corners[i];
            Vertex next = corners[(i + 1) % corners.Count];
            float distance = Plane.DotCoordinate(edge, current.Position);
            float nextDistance = Plane.DotCoordinate(edge, next.Position);
            if (distance >= 0) kept.Add(current);
            if (distance >= 0 == nextDistance >= 0) continue;
            float progress = distance / (distance - nextDistance);
            kept.Add(new(Vector3.Lerp(current.Position, next.Position, progress), Vector3.Lerp(current.Normal, next.Normal, progress),
                current.Paint));
        }
        return kept;
    }
}
