namespace Toybox;

/// <summary>
/// Creates the meshes of a <see cref="Shape"/> on first use. Each level of detail is a simplified version of the previous one.
/// </summary>
sealed class MeshedShape(Shape shape, float? cellSize, Paint paint, PaintRegion[] regions, Shape? hidden = null)
{
    readonly Paint[] paints = [paint, .. regions.Select(region => region.Paint)];
    readonly Dictionary<(DetailLevel, int?), Mesh> meshes = [];
    readonly Lazy<Bounds> bounds = new(() => SurfaceNet.FindBounds(shape));
    SurfaceNet? net;
    DetailLevel nextLevel;

    public Bounds Bounds => bounds.Value;

    /// <summary>Returns the mesh for a level of detail.</summary>
    /// <param name="paintIndex">Index of a paint, to get only the part of the surface with that paint: 0 for the main paint, then the
    /// regions. Null for the whole surface.</param>
    public Mesh this[DetailLevel level, int? paintIndex]
    {
        get
        {
            lock (meshes)
            {
                while (nextLevel <= level) BuildNextLevel(separatesPaints: paintIndex is not null);
                return meshes[(level, paintIndex)];
            }
        }
    }

    void BuildNextLevel(bool separatesPaints)
    {
        if (net is null)
        {
            net = new(shape, Bounds, cellSize);
            for (int i = 0; i < regions.Length; i++) net.CutPaintRegion(regions[i].Region, i + 1);
        }
        net.Simplify(SimplificationLimits.ForLevel(nextLevel));
        var positions = net.CompensateVolume();
        if (separatesPaints)
        {
            for (int i = 0; i < paints.Length; i++)
                meshes[(nextLevel, i)] = BuildMesh(positions, triangle => triangle.PaintIndex == i && !IsHidden(triangle));
        }
        else meshes[(nextLevel, null)] = BuildMesh(positions, _ => true);
        if (nextLevel == DetailLevel.Far) net = null;
        nextLevel++;
    }

    bool IsHidden(SurfaceNet.Triangle t) =>
        hidden is not null && hidden(net!.Points[t.A]) < 0 && hidden(net.Points[t.B]) < 0 && hidden(net.Points[t.C]) < 0;

    Mesh BuildMesh(Vector3[] positions, Func<SurfaceNet.Triangle, bool> filter)
    {
        var vertices = new List<Vertex>();
        var indexOf = new Dictionary<(int Point, int Paint), uint>();
        var indices = new List<uint>(net!.Triangles.Count * 3);
        foreach (var triangle in net.Triangles)
        {
            if (!filter(triangle)) continue;
            indices.Add(GetOrAddVertex(triangle.A, triangle.PaintIndex));
            indices.Add(GetOrAddVertex(triangle.B, triangle.PaintIndex));
            indices.Add(GetOrAddVertex(triangle.C, triangle.PaintIndex));
        }
        return new([.. vertices], [.. indices]);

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
