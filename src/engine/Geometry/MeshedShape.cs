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

    // Net of the last level that was built, which the next level simplifies. Null before the first and after the last level.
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
        net ??= CreateNet();
        new SurfaceNetSimplifier(net, SimplificationLimits.ForLevel(nextLevel)).Run();
        var mesher = new SurfaceNetMesher(net, paints);
        if (separatesPaints)
            for (int i = 0; i < paints.Length; i++) meshes[(nextLevel, i)] = mesher.BuildPaint(i, hiddenRegion);
        else meshes[(nextLevel, 0)] = mesher.BuildAll();
        if (nextLevel == DetailLevel.Far) net = null;
        nextLevel++;
    }

    SurfaceNet CreateNet()
    {
        var created = new SurfaceNet(shape, Bounds, cellSize);
        for (int i = 0; i < regions.Length; i++) created.CutPaintRegion(regions[i].Region, paintIndex: i + 1);
        return created;
    }
}
