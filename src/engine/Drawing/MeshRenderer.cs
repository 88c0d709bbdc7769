namespace Toybox;

/// <summary>Shows a shape that code writes: flat and coloured like a picture, or lit like a toy.</summary>
public sealed class MeshRenderer : FlatRenderer
{
    Bounds bounds;
    (int Place, DynamicMesh? Mesh, int Shape) boundsOf = (-1, null, -1);

    public DynamicMesh Mesh { get; set; } = new();

    public Texture? Texture { get; set; }

    /// <summary>Takes part in light and shade like a moulded toy, and gives up being seen through.</summary>
    public bool IsLit { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (boundsOf == (Transform.Version, Mesh, Mesh.Version)) return bounds;
            bounds = Mesh.Bounds.Transformed(Transform.ToWorld);
            boundsOf = (Transform.Version, Mesh, Mesh.Version);
            return bounds;
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (Mesh.Triangles.Count == 0) return;
        var colour = FinalColour;
        batch.SetTexture(this, Surface.Texture ?? Texture);
        var place = Transform.ToWorld;
        var window = Surface.Window;
        int first = -1;
        for (int i = 0; i < Mesh.Vertices.Count; i++)
        {
            var position = Mesh.TextureCoordinates.Count > i
                ? new Vector2(Mesh.TextureCoordinates[i].X, 1 - Mesh.TextureCoordinates[i].Y) : default;
            int at = batch.Add(Vector3.Transform(Mesh.Vertices[i], place),
                new(window.X + position.X * window.Z, window.Y + position.Y * window.W),
                Mesh.Colours.Count > i ? colour * Mesh.Colours[i] : colour);
            if (first < 0) first = at;
        }
        for (int i = 0; i + 2 < Mesh.Triangles.Count; i += 3)
            batch.AddTriangle(first + Mesh.Triangles[i], first + Mesh.Triangles[i + 1], first + Mesh.Triangles[i + 2]);
    }

    private protected override void InvalidateBounds() => boundsOf.Place = -1;
}
