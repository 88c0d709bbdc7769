namespace Toybox.Toys.Scenery;

/// <summary>Crops a horizontal mesh to a rectangle.</summary>
sealed class MeshCropper
{
    // Neighbouring sections overlap slightly, so that the sky does not flicker between them.
    const float Overlap = .002f;

    readonly List<Vertex> vertices = [];
    readonly List<uint> indices = [];
    readonly Dictionary<Vertex, uint> indexByVertex = [];

    MeshCropper() { }

    /// <summary>Returns the part of a horizontal mesh that is inside a rectangle.</summary>
    /// <param name="low">Corner of the rectangle with the smallest x and z.</param>
    /// <param name="high">Corner of the rectangle with the largest x and z.</param>
    public static Mesh Crop(Mesh mesh, Vector2 low, Vector2 high)
    {
        Plane[] edges =
        [
            new(1, 0, 0, Overlap - low.X),
            new(-1, 0, 0, Overlap + high.X),
            new(0, 0, 1, Overlap - low.Y),
            new(0, 0, -1, Overlap + high.Y),
        ];
        var cropper = new MeshCropper();
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            List<Vertex> corners = [GetVertex(i), GetVertex(i + 1), GetVertex(i + 2)];
            foreach (var edge in edges) corners = ClipToPlane(edge, corners);
            cropper.AddPolygon(corners);
        }
        return new([.. cropper.vertices], [.. cropper.indices]);

        Vertex GetVertex(int index) => mesh.Vertices[mesh.Indices[index]];
    }

    // Adds a convex polygon as a fan of triangles.
    void AddPolygon(List<Vertex> corners)
    {
        for (int i = 2; i < corners.Count; i++) indices.AddRange(IndexOf(corners[0]), IndexOf(corners[i - 1]), IndexOf(corners[i]));
    }

    uint IndexOf(Vertex vertex)
    {
        if (indexByVertex.TryAdd(vertex, (uint)vertices.Count)) vertices.Add(vertex);
        return indexByVertex[vertex];
    }

    /// <summary>Clips a polygon against a plane, using the Sutherland–Hodgman algorithm.</summary>
    static List<Vertex> ClipToPlane(Plane edge, List<Vertex> corners)
    {
        List<Vertex> kept = [];
        for (int i = 0; i < corners.Count; i++)
        {
            Vertex current = corners[i];
            Vertex next = corners[(i + 1) % corners.Count];
            float distance = Plane.DotCoordinate(edge, current.Position);
            float nextDistance = Plane.DotCoordinate(edge, next.Position);
            if (distance >= 0) kept.Add(current);
            if (distance >= 0 == nextDistance >= 0) continue;
            float progress = distance / (distance - nextDistance);
            kept.Add(new(Vector3.Lerp(current.Position, next.Position, progress), Vector3.Lerp(current.Normal, next.Normal, progress),
                current.Paint));
        }
        return kept;
    }
}
