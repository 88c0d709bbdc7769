namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a wall that faces the camera. Rotate the object for a side wall.</summary>
public sealed record WallPanel(Pattern Pattern) : IPrefab
{
    public string Name => "Wall";

    public float Width { get; init; } = 64;

    public float Height { get; init; } = 24;

    /// <summary>Pattern of the lower part of the wall, below a dado rail. Null for a wall with a single pattern.</summary>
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
        if (LowerPattern is null) Cover(face, Pattern, 0, Height);
        else
        {
            Cover(face, LowerPattern, 0, LowerHeight);
            Cover(face, Pattern, LowerHeight, Height);
        }
        bool hasTrim = HasSkirting || LowerPattern is not null || Windows.Count > 0;
        if (hasTrim) sceneObject.AddModel("Trim", BackdropParts.CreateModel(DrawTrim));
    }

    /// <summary>Covers the wall with a pattern between two heights, leaving the windows open.</summary>
    void Cover(SceneObject face, Pattern pattern, float bottom, float top)
    {
        var tiling = PatternTiling.ForPattern(pattern);
        foreach (var area in GetSolidAreas())
        {
            var (from, to) = area.Clip(bottom, top);
            tiling.AddTiles(face, from, to);
        }
    }

    /// <summary>Returns rectangles that cover the whole wall except for its windows.</summary>
    IEnumerable<WallArea> GetSolidAreas() =>
        [.. GetSectionsBetween(Windows), .. Windows.SelectMany(window => window.GetSurroundings(Height))];

    void DrawTrim(MeshBuilder mesh)
    {
        if (HasSkirting) DrawRail(mesh, 0, height: .6f);
        if (LowerPattern is not null) DrawRail(mesh, LowerHeight - .15f, height: .3f);
        foreach (var window in Windows) window.Draw(mesh, Trim);
    }

    /// <summary>Draws a horizontal rail along the wall, interrupted at the windows.</summary>
    void DrawRail(MeshBuilder mesh, float bottom, float height)
    {
        float top = bottom + height;
        mesh.Paint = Trim.WithGloss(.4f);
        foreach (var (from, to) in GetSectionsBetween(Windows.Where(window => window.SillHeight < top && window.Top > bottom)))
            mesh.AddStandingBox((from.X + to.X) / 2, bottom, -.05f, size: new(to.X - from.X, height, .34f), edgeRadius: .08f);
    }

    /// <summary>Returns the full-height wall sections between the windows and at both ends of the wall.</summary>
    IEnumerable<WallArea> GetSectionsBetween(IEnumerable<WallWindow> windows)
    {
        float left = -Width / 2;
        foreach (var window in windows.OrderBy(static window => window.X))
        {
            yield return new(left, 0, window.Left, Height);
            left = window.Right;
        }
        yield return new(left, 0, Width / 2, Height);
    }
}
