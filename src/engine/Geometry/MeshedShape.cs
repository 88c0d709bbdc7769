namespace Toybox;

/// <summary>
/// Creates the meshes of a <see cref="Shape"/> on first use. Each level of detail is a simplified version of the previous one.
/// </summary>
/// <param name="separatesPaints">Whether each paint gets its own mesh.</param>
/// <param name="hiddenRegion">Part of the surface that separate meshes leave out, or null.</param>
sealed class MeshedShape(Shape shape, float? cellSize, Paint paint, PaintRegion[] regions, bool separatesPaints, Shape? hiddenRegion = null)
{
    readonly Paint[] paints = [paint, .. regions.Select(region => region.Paint)];
    readonly Dictionary<(DetailLevel Level, int PaintIndex), Mesh> meshes = [];
    readonly Lazy<Bounds> bounds = new(() => shape.FindBounds());
    SurfaceNet? net;
    DetailLevel nextLevel;

    public Bounds Bounds => bounds.Value;

    /// <summary>Returns the mesh for a level of detail.</summary>
    /// <param name="paintIndex">Index of the paint if each paint has its own mesh: 0 for the main paint, then the regions. Otherwise 0.
    /// </param>
    public Mesh this[DetailLevel level, int paintIndex = 0]
    {
        get
        {
            lock (meshes)
            {
                while (nextLevel <= level) BuildNextLevel();
                return meshes[(level, paintIndex)];
            }
        }
    }

    void BuildNextLevel()
    {
        if (net is null)
        {
            net = new(shape, Bounds, cellSize);
            for (int i = 0; i < regions.Length; i++) net.CutPaintRegion(regions[i].Region, i + 1);
        }
        new SurfaceNetSimplifier(net, SimplificationLimits.ForLevel(nextLevel)).Run();
        var positions = SurfaceRelaxation.CompensateVolume(net);
        if (separatesPaints)
        {
            for (int i = 0; i < paints.Length; i++)
                meshes[(nextLevel, i)] = BuildMesh(positions, triangle => triangle.PaintIndex == i && !IsHidden(triangle));
        }
        else meshes[(nextLevel, 0)] = BuildMesh(positions, _ => true);
        if (nextLevel == DetailLevel.Far) net = null;
        nextLevel++;
    }

    bool IsHidden(SurfaceNet.Triangle triangle) =>
        hiddenRegion is not null && IsPointHidden(triangle.A) && IsPointHidden(triangle.B) && IsPointHidden(triangle.C);

    bool IsPointHidden(int point) => hiddenRegion!(net!.Points[point]) < 0;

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
