namespace Toybox;

/// <summary>
/// Converts shapes to models: triangulates the surface, splits it along the borders of its paint regions, and simplifies it where it is
/// flat. Lower levels of detail are simplified more.
/// </summary>
public static class ShapeMesher
{
    /// <summary>Converts a shape to a model.</summary>
    /// <param name="cellSize">Cell size of the sampling grid, in units. It must not exceed the thickness of the finest detail. By default,
    /// it depends on the size of the shape.</param>
    /// <param name="paintRegions">Regions with other paints. Later regions cover earlier ones.</param>
    public static Model Build(Shape shape, Paint paint, PaintRegion[]? paintRegions = null, float? cellSize = null)
    {
        var meshes = new MeshedShape(shape, paint, paintRegions ?? [], static mesher => [mesher.BuildAll()], cellSize);
        return Model.Create(level => meshes[level][0], () => meshes.Bounds);
    }

    /// <summary>
    /// Converts a shape to several models that fit together without gaps, so that each can have its own colour. The first model is the part
    /// outside all regions. Where regions overlap, the last one applies.
    /// </summary>
    /// <param name="hidden">Part of the surface that is never visible and can be left out, or null.</param>
    public static Model[] BuildPieces(Shape shape, Paint paint, Shape? hidden, params Shape[] regions)
    {
        PaintRegion[] paintRegions = [.. regions.Select(region => new PaintRegion(region, paint))];
        var pieces = Enumerable.Range(0, regions.Length + 1);
        var meshes = new MeshedShape(shape, paint, paintRegions, mesher => [.. pieces.Select(piece => mesher.BuildPaint(piece, hidden))]);
        // Without its own bounds, the first piece would still reach as far as the regions if it is used alone, such as hair below a hat.
        var uncovered = regions.Aggregate(shape, static (rest, region) => rest.SubtractedBy(blendDistance: 0, region));
        var uncoveredBounds = new Lazy<Bounds>(uncovered.FindBounds);
        return [.. pieces.Select(piece =>
            Model.Create(level => meshes[level][piece], () => piece == 0 ? uncoveredBounds.Value : meshes.Bounds))];
    }
}
