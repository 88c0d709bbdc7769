namespace Toybox;

/// <summary>Renders a procedural mesh, either unlit like a sprite or lit like a model.</summary>
public sealed class MeshRenderer : FlatRenderer
{
    CachedBounds<(int TransformVersion, DynamicMesh Mesh, int MeshVersion)> bounds;

    public DynamicMesh Mesh { get; set; } = new();

    public Texture? Texture { get; set; }

    /// <summary>
    /// Whether the mesh is lit and casts shadows like a model. Lit meshes are opaque, except for those with <see cref="RenderRole.Water"/>.
    /// </summary>
    public bool IsLit { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var key = (Transform.Version, Mesh, Mesh.Version);
            if (!bounds.IsValidFor(key)) bounds.Store(key, Mesh.Bounds.Transformed(Transform.LocalToWorld));
            return bounds.Value;
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (Mesh.Triangles.Count == 0) return;
        batch.StartDrawCall(this, Surface.Texture ?? Texture);
        int firstVertex = batch.Vertices.Length;
        AddVertices(batch);
        for (int i = 0; i + 2 < Mesh.Triangles.Count; i += 3)
            batch.AddTriangle(firstVertex + Mesh.Triangles[i], firstVertex + Mesh.Triangles[i + 1], firstVertex + Mesh.Triangles[i + 2]);
    }

    void AddVertices(SpriteBatch batch)
    {
        var colour = FinalColour;
        var toWorld = Transform.LocalToWorld;
        var textureArea = Surface.TextureArea;
        for (int i = 0; i < Mesh.Vertices.Count; i++)
        {
            var vertexColour = Mesh.Colours.Count > i ? colour * Mesh.Colours[i] : colour;
            batch.Add(Vector3.Transform(Mesh.Vertices[i], toWorld), GetTextureCoordinate(i, textureArea), vertexColour);
        }
    }

    // Returns the texture coordinate of a vertex within an area of the texture. In the mesh, the coordinates start at the lower left
    // corner.
    Vector2 GetTextureCoordinate(int vertex, TextureArea area)
    {
        var coordinate = Mesh.TextureCoordinates.Count > vertex ? Mesh.TextureCoordinates[vertex] : new Vector2(0, 1);
        return area.PointAt(coordinate.X, 1 - coordinate.Y);
    }

    private protected override void InvalidateBounds() => bounds.Invalidate();
}
