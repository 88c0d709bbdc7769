namespace Toybox;

/// <summary>Extension methods that return a mirrored or scaled copy of a model.</summary>
public static class ModelTransforms
{
    /// <summary>Returns a mirrored copy of the model, with left and right swapped.</summary>
    public static Model Mirrored(this Model model) => model.ConvertMeshes(Mirror, Mirror);

    /// <summary>
    /// Returns a copy of the model, scaled along each axis. Useful for thin parts such as wings: build them thick and then flatten them,
    /// since a meshed shape cannot be thinner than its grid cells.
    /// </summary>
    public static Model Scaled(this Model model, float x = 1, float y = 1, float z = 1)
    {
        var scale = new Vector3(x, y, z);
        return model.ConvertMeshes(mesh => Scale(mesh, scale), bounds => new(bounds.Min * scale, bounds.Max * scale));
    }

    static Mesh Mirror(Mesh mesh)
    {
        var flip = new Vector3(-1, 1, 1);
        var vertices = mesh.Vertices.Select(vertex => vertex with { Position = vertex.Position * flip, Normal = vertex.Normal * flip });
        // Mirrored triangles would face inwards, so two corners of each triangle are exchanged.
        var indices = (uint[])mesh.Indices.Clone();
        for (int i = 0; i < indices.Length; i += 3) (indices[i], indices[i + 1]) = (indices[i + 1], indices[i]);
        return new([.. vertices], indices, mesh.BodyIndexCount, mesh.TextureCoordinates);
    }

    static Bounds Mirror(Bounds bounds) =>
        new(new(-bounds.Max.X, bounds.Min.Y, bounds.Min.Z), new(-bounds.Min.X, bounds.Max.Y, bounds.Max.Z));

    static Mesh Scale(Mesh mesh, Vector3 scale)
    {
        var vertices = mesh.Vertices.Select(vertex =>
            vertex with { Position = vertex.Position * scale, Normal = Vector3.Normalize(vertex.Normal / scale) });
        return new([.. vertices], mesh.Indices, mesh.BodyIndexCount, mesh.TextureCoordinates);
    }
}
