namespace Toybox;

/// <summary>Builds meshes from the triangles of a <see cref="SurfaceNet"/>.</summary>
/// <param name="paints">Paints, indexed by the paint indices of the triangles.</param>
sealed class SurfaceNetMesher(SurfaceNet net, Paint[] paints)
{
    // Fraction of the lost volume that is restored.
    const float VolumeStrength = .6f;

    readonly Vector3[] positions = CompensateVolume(net);

    public Mesh BuildAll() => Build(net.Triangles);

    /// <summary>Builds a mesh from all triangles with the given paint.</summary>
    /// <param name="hiddenRegion">Region in which triangles are left out, or null.</param>
    public Mesh BuildPaint(int paintIndex, Shape? hiddenRegion) =>
        Build(net.Triangles.Where(triangle => triangle.PaintIndex == paintIndex && !IsInside(triangle, hiddenRegion)));

    // Returns the points, moved outwards so that the flat triangles enclose about the same volume as the shape. Otherwise, simplified
    // models would look thinner.
    static Vector3[] CompensateVolume(SurfaceNet net)
    {
        var points = net.Points;
        var depthSums = new float[points.Count];
        var counts = new int[points.Count];
        foreach (var (a, b, c, _) in net.Triangles)
        {
            // Distance between the centre of the triangle and the surface above it.
            float depth = -net.Shape((points[a] + points[b] + points[c]) / 3);
            foreach (int point in (ReadOnlySpan<int>)[a, b, c])
            {
                depthSums[point] += depth;
                counts[point]++;
            }
        }
        var positions = points.ToArray();
        for (int i = 0; i < positions.Length; i++)
            if (counts[i] > 0) positions[i] += net.Normals[i] * MathF.Max(depthSums[i] / counts[i], 0) * VolumeStrength;
        return positions;
    }

    bool IsInside(SurfaceNet.Triangle triangle, Shape? region)
    {
        return region is not null && IsPointInside(triangle.A) && IsPointInside(triangle.B) && IsPointInside(triangle.C);

        bool IsPointInside(int point) => region(net.Points[point]) < 0;
    }

    Mesh Build(IEnumerable<SurfaceNet.Triangle> triangles)
    {
        var vertices = new List<Vertex>();
        var indexOf = new Dictionary<(int Point, int Paint), uint>();
        var indices = new List<uint>(net.Triangles.Count * 3);
        foreach (var (a, b, c, paintIndex) in triangles)
        {
            indices.Add(GetOrAddVertex(a, paintIndex));
            indices.Add(GetOrAddVertex(b, paintIndex));
            indices.Add(GetOrAddVertex(c, paintIndex));
        }
        return new([.. vertices], [.. indices]);

        // Neighbouring triangles share a vertex if they have the same paint.
        uint GetOrAddVertex(int point, int paintIndex)
        {
            if (indexOf.TryGetValue((point, paintIndex), out uint index)) return index;
            index = (uint)vertices.Count;
            vertices.Add(new(positions[point], net.Normals[point], paints[paintIndex]));
            indexOf[(point, paintIndex)] = index;
            return index;
        }
    }
}
