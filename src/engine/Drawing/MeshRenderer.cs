namespace Toybox;

/// <summary>Shows a shape that code writes: flat and coloured like a picture, or lit like a toy.</summary>
public sealed class MeshRenderer : FlatRenderer
{
    Bounds bounds;
    (int Place, LiveMesh? Mesh, int Shape) boundsOf = (-1, null, -1);

    public LiveMesh Mesh { get; set; } = new();

    public Picture? Picture { get; set; }

    /// <summary>Takes part in light and shade like a moulded toy, and gives up being seen through.</summary>
    public bool IsLit { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (boundsOf == (Transform.Version, Mesh, Mesh.Version)) return bounds;
            bounds = Mesh.Bounds.At(Transform.ToWorld);
            boundsOf = (Transform.Version, Mesh, Mesh.Version);
            return bounds;
        }
    }

    internal override void Draw(Brush brush)
    {
        if (Mesh.Triangles.Count == 0) return;
        var colour = FullColour;
        brush.Dip(this, Surface.Picture ?? Picture);
        var (place, window) = (Transform.ToWorld, Surface.Window);
        int first = -1;
        for (int i = 0; i < Mesh.Points.Count; i++)
        {
            var spot = Mesh.Spots.Count > i ? new Vector2(Mesh.Spots[i].X, 1 - Mesh.Spots[i].Y) : default;
            int at = brush.Add(Vector3.Transform(Mesh.Points[i], place), new(window.X + spot.X * window.Z, window.Y + spot.Y * window.W),
                Mesh.Colours.Count > i ? colour * Mesh.Colours[i] : colour);
            if (first < 0) first = at;
        }
        for (int i = 0; i + 2 < Mesh.Triangles.Count; i += 3)
            brush.Triangle(first + Mesh.Triangles[i], first + Mesh.Triangles[i + 1], first + Mesh.Triangles[i + 2]);
    }

    private protected override void ForgetBounds() => boundsOf.Place = -1;
}
