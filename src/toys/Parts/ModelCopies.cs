namespace Toybox.Toys.Parts;

/// <summary>Adds finished models and meshes to the mesh of another model.</summary>
public static class ModelCopies
{
    /// <summary>Adds a finished model at the origin of the builder.</summary>
    /// <param name="tint">Colour for the parts that are painted with <see cref="Paint.Tinted"/>. Null keeps their paint.</param>
    public static void AddModel(this MeshBuilder mesh, Model model, Colour? tint = null) => mesh.AddMesh(model[mesh.Level], tint);

    /// <summary>Adds an existing mesh at the builder's origin.</summary>
    /// <param name="tint">Colour for the parts that are painted with <see cref="Paint.Tinted"/>. Null keeps their paint.</param>
    public static void AddMesh(this MeshBuilder builder, Mesh mesh, Colour? tint = null)
    {
        var indices = new uint[mesh.Vertices.Length];
        for (int i = 0; i < indices.Length; i++)
        {
            var vertex = mesh.Vertices[i];
            builder.Paint = tint is { } colour && vertex.Paint.Tint > 0
                ? (Paint)colour with { Gloss = vertex.Paint.Gloss }
                : vertex.Paint;
            indices[i] = builder.AddVertex(vertex.Position, vertex.Normal);
        }
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            builder.AddsSmallDetails = i >= mesh.BodyIndexCount;
            builder.AddTriangle(indices[mesh.Indices[i]], indices[mesh.Indices[i + 1]], indices[mesh.Indices[i + 2]]);
        }
        builder.AddsSmallDetails = false;
    }
}
