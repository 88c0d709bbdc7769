namespace Toybox;

/// <summary>
/// Turns a shape into a model: a fine net is thrown over it and pulled tight, cut where the paint changes,
/// and thinned out wherever the skin is flat enough for larger triangles; a little more for each level.
/// </summary>
public static class ShapeMesher
{
    /// <param name="grain">The width of the net's holes: no more than the thickness of the finest detail. By itself it fits the size
    /// of the shape.</param>
    public static Model Build(Shape shape, Paint paint, PaintRegion[]? coats = null, float? grain = null)
    {
        var casting = new MeshedShape(shape, grain, paint, coats ?? []);
        return Model.Create(level => casting[level, null], () => casting.Bounds);
    }

    /// <summary>
    /// Casts one skin in several pieces that meet without a gap, each to be coloured by itself. The last region that holds a spot gets
    /// it.
    /// </summary>
    /// <param name="hidden">What lies in here is never seen and left out.</param>
    public static Model[] BuildPieces(Shape shape, Paint paint, Shape? hidden, params Shape[] regions)
    {
        var casting = new MeshedShape(shape, null, paint, [.. regions.Select(region => new PaintRegion(region, paint))], hidden);
        return [.. Enumerable.Range(0,
            regions.Length + 1).Select(piece => Model.Create(level => casting[level, piece], () => casting.Bounds))];
    }

    public static Model Mirrored(this Model model) => model.With(mesh =>
    {
        var flip = new Vector3(-1, 1, 1);
        var indices = (uint[])mesh.Indices.Clone();
        for (int i = 0; i < indices.Length; i += 3) (indices[i], indices[i + 1]) = (indices[i + 1], indices[i]);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * flip, Normal = v.Normal * flip })], indices, mesh.Body,
            mesh.TextureCoordinates);
    }, bounds => new(new(-bounds.Max.X, bounds.Min.Y, bounds.Min.Z), new(-bounds.Min.X, bounds.Max.Y, bounds.Max.Z)));

    /// <summary>Thin things, such as wings, are cast thick and then pressed: a net cannot hold what is thinner than its grain.</summary>
    public static Model Flattened(this Model model, float x = 1, float y = 1, float z = 1) => model.With(mesh =>
    {
        var size = new Vector3(x, y, z);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * size, Normal = Vector3.Normalize(v.Normal / size) })],
            mesh.Indices, mesh.Body);
    }, bounds => new(bounds.Min * new Vector3(x, y, z), bounds.Max * new Vector3(x, y, z)));
}
