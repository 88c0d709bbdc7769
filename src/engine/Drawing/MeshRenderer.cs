namespace Toybox;

/// <summary>Draws a mesh that is built by code, either flat like a sprite or lit like a model.</summary>
public sealed class MeshRenderer : FlatRenderer
{
    Bounds bounds;
    (int TransformVersion, DynamicMesh? Mesh, int MeshVersion) boundsKey = (-1, null, -1);

    public DynamicMesh Mesh { get; set; } = new();

    public Texture? Texture { get; set; }

    /// <summary>
    /// Whether the mesh is lit and casts shadows like a model. Apart from <see cref="RenderRole.Water"/>, a lit mesh is opaque.
    /// </summary>
    public bool IsLit { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (boundsKey == (Transform.Version, Mesh, Mesh.Version)) return bounds;
            bounds = Mesh.Bounds.Transformed(Transform.ToWorld);
            boundsKey = (Transform.Version, Mesh, Mesh.Version);
            return bounds;
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (Mesh.Triangles.Count == 0) return;
        var colour = FinalColour;
        batch.SetTexture(this, Surface.Texture ?? Texture);
        var toWorld = Transform.ToWorld;
        var area = Surface.Window;
        int firstIndex = -1;
        for (int i = 0; i < Mesh.Vertices.Count; i++)
        {
            var coordinate = Mesh.TextureCoordinates.Count > i ? Mesh.TextureCoordinates[i] : new Vector2(0, 1);
            var textureCoordinate = new Vector2(area.X + coordinate.X * area.Z, area.Y + (1 - coordinate.Y) * area.W);
            var vertexColour = Mesh.Colours.Count > i ? colour * Mesh.Colours[i] : colour;
            int index = batch.Add(Vector3.Transform(Mesh.Vertices[i], toWorld), textureCoordinate, vertexColour);
            if (i == 0) firstIndex = index;
        }
        for (int i = 0; i + 2 < Mesh.Triangles.Count; i += 3)
            batch.AddTriangle(firstIndex + Mesh.Triangles[i], firstIndex + Mesh.Triangles[i + 1], firstIndex + Mesh.Triangles[i + 2]);
    }

    private protected override void InvalidateBounds() => boundsKey.TransformVersion = -1;
}
