namespace Toybox;

/// <summary>Builds meshes from the triangles of a <see cref="SurfaceNet"/>.</summary>
/// <param name="paints">Paints that the paint indices of the triangles refer to.</param>
sealed class SurfaceNetMesher(SurfaceNet net, Paint[] paints)
{
    readonly Vector3[] positions = SurfaceRelaxation.CompensateVolume(net);

    public Mesh BuildAll() => Build(net.Triangles);

    /// <summary>Builds a mesh from the triangles of a single paint.</summary>
    /// <param name="hiddenRegion">Region in which triangles are left out, or null.</param>
    public Mesh BuildPaint(int paintIndex, Shape? hiddenRegion) =>
        Build(net.Triangles.Where(triangle => triangle.PaintIndex == paintIndex && !IsInside(triangle, hiddenRegion)));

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
