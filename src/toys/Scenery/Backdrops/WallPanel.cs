namespace Toybox.Toys.Scenery;

/// <summary>A wall that stands on its object and looks at the viewer; turn the object for a side wall.</summary>
public sealed record WallPanel(Pattern Pattern) : IPrefab
{
    public string Name => "Wall";

    public float Width { get; init; } = 64;

    public float Height { get; init; } = 24;

    /// <summary>Another pattern for the lower part, with a rail above it.</summary>
    public Pattern? LowerPattern { get; init; }

    public float LowerHeight { get; init; } = 3.4f;

    /// <summary>Of skirting, rail and window frames.</summary>
    public Colour Trim { get; init; } = Palette.Milk;

    /// <summary>Not for rock or a curtain.</summary>
    public bool HasSkirting { get; init; } = true;

    public IReadOnlyList<WallWindow> Windows { get; init; } = [];

    public void Build(SceneObject sceneObject)
    {
        // Patterns lie flat: on this object their z is up.
        var face = sceneObject.AddChild("Face", angles: new(-90, 0, 0));
        if (LowerPattern is not null) AddCovering(face, PatternTiling.Of(LowerPattern), 0, LowerHeight);
        AddCovering(face, PatternTiling.Of(Pattern), LowerPattern is null ? 0 : LowerHeight, Height);
        if (!HasSkirting && LowerPattern is null && Windows.Count == 0) return;
        sceneObject.Show("Trim", BackdropParts.Draw(mesh =>
        {
            if (HasSkirting) Rail(mesh, 0, .6f);
            if (LowerPattern is not null) Rail(mesh, LowerHeight - .15f, .3f);
            foreach (var window in Windows) window.Draw(mesh, Trim);
        }));
    }

    void AddCovering(SceneObject face, PatternTiling covering, float low, float height)
    {
        foreach (var (from, to) in WallSections(Windows)) covering.Tile(face, new(from, low), new(to, height));
        foreach (var window in Windows)
        {
            float left = window.X - window.Width / 2;
            float right = window.X + window.Width / 2;
            covering.Tile(face, new(left, low), new(right, MathF.Min(window.SillHeight, height)));
            covering.Tile(face, new(left, MathF.Max(window.SillHeight + window.Height, low)), new(right, height));
            foreach (var (start, end) in window.Corners)
                covering.Tile(face, new(start.X, MathF.Max(start.Y, low)), new(end.X, MathF.Min(end.Y, height)));
        }
    }

    void Rail(MeshBuilder mesh, float y, float height)
    {
        mesh.Paint = Trim.Shine(.4f);
        foreach (var (from,
            to) in WallSections(Windows.Where(window => window.SillHeight < y + height && window.SillHeight + window.Height > y)))
            using (mesh.At((from + to) / 2, y, -.05f)) mesh.AddBlock(new(to - from, height, .34f), .08f);
    }

    IEnumerable<(float From, float To)> WallSections(IEnumerable<WallWindow> windows)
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
