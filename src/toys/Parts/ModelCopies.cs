namespace Toybox.Toys.Parts;

/// <summary>Extension methods that add existing models and meshes to the mesh of another model.</summary>
public static class ModelCopies
{
    /// <summary>Adds an existing model to the mesh, at the current origin.</summary>
    /// <param name="tint">Colour for the parts painted with <see cref="Paint.Tinted"/>, or null to keep their paint.</param>
    public static void AddModel(this MeshBuilder mesh, Model model, Colour? tint = null) => mesh.AddMesh(model[mesh.Level], tint);

    /// <summary>Adds an existing mesh to the mesh that is being built, at the current origin.</summary>
    /// <param name="tint">Colour for the parts painted with <see cref="Paint.Tinted"/>, or null to keep their paint.</param>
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
