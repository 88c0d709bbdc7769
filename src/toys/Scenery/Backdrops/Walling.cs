namespace Toybox.Toys.Scenery;

/// <summary>A wall that stands on its object and looks at the viewer; turn the object for a side wall.</summary>
public sealed record Walling(Pattern Pattern) : IDesign
{
    public string Name => "Wall";

    public float Wide { get; init; } = 64;

    public float High { get; init; } = 24;

    /// <summary>Another pattern for the lower part, with a rail above it.</summary>
    public Pattern? Lower { get; init; }

    public float LowerHigh { get; init; } = 3.4f;

    /// <summary>Of skirting, rail and window frames.</summary>
    public Colour Trim { get; init; } = Palette.Milk;

    /// <summary>Not for rock or a curtain.</summary>
    public bool HasSkirting { get; init; } = true;

    public IReadOnlyList<WallWindow> Windows { get; init; } = [];

    public void Furnish(SceneObject thing)
    {
        // Patterns lie flat: on this object their z is up.
        var face = thing.Child("Face", angles: new(-90, 0, 0));
        if (Lower is not null) Cover(face, Covering.Of(Lower), 0, LowerHigh);
        Cover(face, Covering.Of(Pattern), Lower is null ? 0 : LowerHigh, High);
        if (!HasSkirting && Lower is null && Windows.Count == 0) return;
        thing.Show("Trim", Flats.Draw(builder =>
        {
            if (HasSkirting) Rail(builder, 0, .6f);
            if (Lower is not null) Rail(builder, LowerHigh - .15f, .3f);
            foreach (var window in Windows) window.Draw(builder, Trim);
        }));
    }

    void Cover(SceneObject face, Covering covering, float low, float high)
    {
        foreach (var (from, to) in Between(Windows)) covering.Lay(face, new(from, low), new(to, high));
        foreach (var window in Windows)
        {
            float left = window.X - window.Wide / 2, right = window.X + window.Wide / 2;
            covering.Lay(face, new(left, low), new(right, MathF.Min(window.Sill, high)));
            covering.Lay(face, new(left, MathF.Max(window.Sill + window.High, low)), new(right, high));
            foreach (var (start, end) in window.Corners)
                covering.Lay(face, new(start.X, MathF.Max(start.Y, low)), new(end.X, MathF.Min(end.Y, high)));
        }
    }

    void Rail(MeshBuilder builder, float y, float high)
    {
        builder.Paint = Trim.Shine(.4f);
        foreach (var (from, to) in Between(Windows.Where(window => window.Sill < y + high && window.Sill + window.High > y)))
            using (builder.At((from + to) / 2, y, -.05f)) builder.Block(new(to - from, high, .34f), .08f);
    }

    IEnumerable<(float From, float To)> Between(IEnumerable<WallWindow> windows)
    {
        float from = -Wide / 2;
        foreach (var window in windows.OrderBy(window => window.X))
        {
            yield return (from, window.X - window.Wide / 2);
            from = window.X + window.Wide / 2;
        }
        yield return (from, Wide / 2);
    }
}
