namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a wall that faces the camera. Rotate the object for a side wall.</summary>
public sealed record WallPanel(Pattern Pattern) : IPrefab
{
    public string Name => "Wall";

    public float Width { get; init; } = 64;

    public float Height { get; init; } = 24;

    /// <summary>Pattern of the lower part of the wall, below a rail. Null for a wall with a single pattern.</summary>
    public Pattern? LowerPattern { get; init; }

    public float LowerHeight { get; init; } = 3.4f;

    /// <summary>Colour of the skirting board, the rail and the window frames.</summary>
    public Colour Trim { get; init; } = Palette.Milk;

    /// <summary>Whether the wall has a skirting board. Walls of rock and curtains have none.</summary>
    public bool HasSkirting { get; init; } = true;

    public IReadOnlyList<WallWindow> Windows { get; init; } = [];

    public void Build(SceneObject sceneObject)
    {
        // Patterns are drawn flat on the ground. The rotation turns them upright.
        var face = sceneObject.AddChild("Face", angles: new(-90, 0, 0));
        if (LowerPattern is not null) AddCovering(face, PatternTiling.ForPattern(LowerPattern), 0, LowerHeight);
        AddCovering(face, PatternTiling.ForPattern(Pattern), LowerPattern is null ? 0 : LowerHeight, Height);
        if (!HasSkirting && LowerPattern is null && Windows.Count == 0) return;
        sceneObject.AddModel("Trim", BackdropParts.CreateModel(mesh =>
        {
            if (HasSkirting) DrawRail(mesh, 0, height: .6f);
            if (LowerPattern is not null) DrawRail(mesh, LowerHeight - .15f, height: .3f);
            foreach (var window in Windows) window.Draw(mesh, Trim);
        }));
    }

    void AddCovering(SceneObject face, PatternTiling covering, float bottom, float top)
    {
        foreach (var (from, to) in GetWallSections(Windows)) covering.AddTiles(face, new(from, bottom), new(to, top));
        foreach (var window in Windows) AddTilesAroundWindow(face, covering, window, bottom, top);
    }

    static void AddTilesAroundWindow(SceneObject face, PatternTiling covering, WallWindow window, float bottom, float top)
    {
        float left = window.X - window.Width / 2;
        float right = window.X + window.Width / 2;
        float topBelowWindow = MathF.Min(window.SillHeight, top);
        float bottomAboveWindow = MathF.Max(window.SillHeight + window.Height, bottom);
        covering.AddTiles(face, new(left, bottom), new(right, topBelowWindow));
        covering.AddTiles(face, new(left, bottomAboveWindow), new(right, top));
        foreach (var (lowerLeft, upperRight) in window.GetCornerFillers())
        {
            Vector2 from = new(lowerLeft.X, MathF.Max(lowerLeft.Y, bottom));
            Vector2 to = new(upperRight.X, MathF.Min(upperRight.Y, top));
            covering.AddTiles(face, from, to);
        }
    }

    void DrawRail(MeshBuilder mesh, float y, float height)
    {
        mesh.Paint = Trim.WithGloss(.4f);
        var crossingWindows = Windows.Where(window => window.SillHeight < y + height && window.SillHeight + window.Height > y);
        foreach (var (from, to) in GetWallSections(crossingWindows))
            mesh.AddStandingBox((from + to) / 2, y, -.05f, new(to - from, height, .34f), edgeRadius: .08f);
    }

    /// <summary>Returns the left and right x coordinates of the wall sections beside and between the windows.</summary>
    IEnumerable<(float From, float To)> GetWallSections(IEnumerable<WallWindow> windows)
    {
        float from = -Width / 2;
        foreach (var window in windows.OrderBy(window => window.X))
        {
            yield return (from, window.X - window.Width / 2);
            from = window.X + window.Width / 2;
        }
        yield return (from, Width / 2);
    }
}
