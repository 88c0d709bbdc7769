namespace Toybox;

/// <summary>
/// Converts shapes to models. The surface is triangulated, split along the borders of its paint regions, and simplified where it is flat.
/// Lower levels of detail are simplified more.
/// </summary>
public static class ShapeMesher
{
    /// <summary>Converts a shape to a model.</summary>
    /// <param name="cellSize">Size of the grid cells used for sampling, in units. It must not exceed the thickness of the finest detail. By
    /// default, it depends on the size of the shape.</param>
    /// <param name="paintRegions">Regions with other paints. Later regions cover earlier ones.</param>
    public static Model Build(Shape shape, Paint paint, PaintRegion[]? paintRegions = null, float? cellSize = null)
    {
        var meshes = new MeshedShape(shape, cellSize, paint, paintRegions ?? [], separatesPaints: false);
        return Model.Create(level => meshes[level], () => meshes.Bounds);
    }

    /// <summary>
    /// Converts a shape to several models that fit together without gaps, so that each can have its own colour. The first model is the part
    /// outside all regions. Where regions overlap, the last one applies.
    /// </summary>
    /// <param name="hidden">Part of the surface that is never visible and can be left out, or null.</param>
    public static Model[] BuildPieces(Shape shape, Paint paint, Shape? hidden, params Shape[] regions)
    {
        PaintRegion[] paintRegions = [.. regions.Select(region => new PaintRegion(region, paint))];
        var meshes = new MeshedShape(shape, cellSize: null, paint, paintRegions, separatesPaints: true, hidden);
        var pieces = Enumerable.Range(0, regions.Length + 1);
        return [.. pieces.Select(piece => Model.Create(level => meshes[level, piece], () => meshes.Bounds))];
    }

    /// <summary>Returns the mirror image of the model, with left and right exchanged.</summary>
    public static Model Mirrored(this Model model) => model.ConvertMeshes(mesh =>
    {
        var flip = new Vector3(-1, 1, 1);
        var indices = (uint[])mesh.Indices.Clone();
        for (int i = 0; i < indices.Length; i += 3) (indices[i], indices[i + 1]) = (indices[i + 1], indices[i]);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * flip, Normal = v.Normal * flip })], indices,
            mesh.BodyIndexCount, mesh.TextureCoordinates);
    }, bounds => new(new(-bounds.Max.X, bounds.Min.Y, bounds.Min.Z), new(-bounds.Min.X, bounds.Max.Y, bounds.Max.Z)));

    /// <summary>
    /// Returns the model scaled along each axis. Use it for thin parts such as wings: build them thick and then flatten them, since a mesh
    /// cannot represent anything thinner than its grid cells.
    /// </summary>
    public static Model Scaled(this Model model, float x = 1, float y = 1, float z = 1) => model.ConvertMeshes(mesh =>
    {
        var scale = new Vector3(x, y, z);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * scale, Normal = Vector3.Normalize(v.Normal / scale) })],
            mesh.Indices, mesh.BodyIndexCount);
    }, bounds => new(bounds.Min * new Vector3(x, y, z), bounds.Max * new Vector3(x, y, z)));
}
