namespace Toybox;

/// <summary>
/// Meshes of a <see cref="Shape"/>, which are built on first use. Each level of detail is a simplified version of the previous one.
/// </summary>
/// <param name="createMeshes">Creates the meshes for a level of detail.</param>
/// <param name="cellSize">See <see cref="ShapeMesher.Build"/>.</param>
sealed class MeshedShape(Shape shape, Paint paint, PaintRegion[] regions, Func<SurfaceNetMesher, Mesh[]> createMeshes,
    float? cellSize = null)
{
    readonly Paint[] paints = [paint, .. regions.Select(region => region.Paint)];
    readonly List<Mesh[]> levels = [];
    readonly Lazy<Bounds> bounds = new(() => shape.FindBounds());

    // Net of the last level that was built, which the next level simplifies. Null before the first and after the last level.
    SurfaceNet? net;

    public Bounds Bounds => bounds.Value;

    /// <summary>Returns the meshes for a level of detail.</summary>
    public Mesh[] this[DetailLevel level]
    {
        get
        {
            lock (levels)
            {
                while (levels.Count <= (int)level) levels.Add(BuildLevel((DetailLevel)levels.Count));
                return levels[(int)level];
            }
        }
    }

    Mesh[] BuildLevel(DetailLevel level)
    {
        net ??= CreateNet();
        new SurfaceNetSimplifier(net, SimplificationLimits.ForLevel(level)).Run();
        var meshes = createMeshes(new SurfaceNetMesher(net, paints));
        if (level == DetailLevel.Far) net = null;
        return meshes;
    }

    SurfaceNet CreateNet()
    {
        var created = new SurfaceNet(shape, Bounds, cellSize);
        for (int i = 0; i < regions.Length; i++) created.CutPaintRegion(regions[i].Region, paintIndex: i + 1);
        return created;
    }
}
