namespace Toybox.Toys.Scenery;

/// <summary>Fills rectangles with the tiles of a pattern. All whole tiles share one model, and tiles at the edges are cropped.</summary>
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
    /// Fills a horizontal rectangle with the tiles of the pattern. Rectangles with the same parent share one tile grid, so that the pattern
    /// continues across them.
    /// </summary>
    /// <param name="parent">Parent of the tiles.</param>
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
            var model = croppedModels.GetOrCreate(visible, CropModel);
            parent.AddModel("Pattern", model, new Vector3(origin.X, 0, origin.Y) * pattern.Size, pattern.Size);
        }
    }

    Model CropModel(Area area) => BackdropParts.CreateSingleLevelModel(MeshCropper.Crop(repeatedMesh, area.Low, area.High));

    // Returns the corners with the smallest x and z of all tiles that overlap a rectangle.
    static IEnumerable<Vector2> GetTileOrigins(Vector2 from, Vector2 to)
    {
        for (float z = MathF.Floor(from.Y / TileSide) * TileSide; z < to.Y; z += TileSide)
            for (float x = MathF.Floor(from.X / TileSide) * TileSide; x < to.X; x += TileSide)
                yield return new(x, z);
    }
}
