namespace Toybox;

/// <summary>
/// Acceleration structure for ray casts against a <see cref="Mesh"/>: chunks of consecutive triangles, each with a bounding box.
/// Consecutive triangles are close together, so a ray that misses their box misses all of them.
/// </summary>
sealed class MeshChunks
{
    const int IndicesPerChunk = 96;

    readonly Bounds[] boxes;

    public MeshChunks(MeshData data)
    {
        var (vertices, indices, _) = data;
        boxes = [.. indices.Chunk(IndicesPerChunk).Select(chunk => Bounds.FromPoints(chunk.Select(index => vertices[index].Position)))];
    }

    /// <summary>
    /// Returns the distance along a ray to the nearest triangle, in multiples of the direction's length, or infinity if the ray misses.
    /// </summary>
    /// <param name="mesh">Mesh to which the chunks belong. Its data is loaded only if the ray hits a bounding box.</param>
    public float RayCast(Mesh mesh, Vector3 from, Vector3 direction)
    {
        float nearest = float.PositiveInfinity;
        for (int chunk = 0; chunk < boxes.Length; chunk++)
        {
            bool mayBeNearer = boxes[chunk].GetRayEntryDistance(from, direction) < nearest;
            if (!mayBeNearer) continue;
            uint[] indices = mesh.Indices;
            Vertex[] vertices = mesh.Vertices;
            int start = chunk * IndicesPerChunk;
            int end = Math.Min(start + IndicesPerChunk, indices.Length);
            for (int i = start; i < end; i += 3)
            {
                float distance = RayCastTriangle(vertices[indices[i]].Position, vertices[indices[i + 1]].Position,
                    vertices[indices[i + 2]].Position, from, direction);
                nearest = MathF.Min(nearest, distance);
            }
        }
        return nearest;
    }

    /// <summary>
    /// Returns the distance along a ray to a triangle, or infinity if the ray misses. Both sides can be hit. Uses the Möller–Trumbore
    /// algorithm.
    /// </summary>
    static float RayCastTriangle(Vector3 a, Vector3 b, Vector3 c, Vector3 from, Vector3 direction)
    {
        Vector3 edge1 = b - a;
        Vector3 edge2 = c - a;
        Vector3 offset = from - a;
        Vector3 p = Vector3.Cross(direction, edge2);
        Vector3 q = Vector3.Cross(offset, edge1);
        float determinant = Vector3.Dot(edge1, p);
        if (determinant == 0) return float.PositiveInfinity;
        // Barycentric coordinates of the point where the ray meets the triangle's plane.
        float u = Vector3.Dot(offset, p) / determinant;
        float v = Vector3.Dot(direction, q) / determinant;
        float distance = Vector3.Dot(edge2, q) / determinant;
        bool isInside = u >= 0 && v >= 0 && u + v <= 1;
        return isInside && distance > 0 ? distance : float.PositiveInfinity;
    }
}
