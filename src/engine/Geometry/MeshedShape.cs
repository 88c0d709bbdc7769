namespace Toybox;

/// <summary>
/// A shape in its mould. It is cast when its first mesh is needed; each level takes a little more away from the one before.
/// </summary>
sealed class MeshedShape(Shape shape, float? grain, Paint paint, PaintRegion[] coats, Shape? hidden = null)
{
    readonly Paint[] paints = [paint, .. coats.Select(coat => coat.Paint)];
    readonly Dictionary<(DetailLevel, int?), Mesh> meshes = [];
    readonly Lazy<Bounds> bounds = new(() => SurfaceNet.BoundsOf(shape));
    SurfaceNet? net;
    DetailLevel next;

    public Bounds Bounds => bounds.Value;

    /// <param name="piece">The part of the skin within one coat, or all of it.</param>
    public Mesh this[DetailLevel level, int? piece]
    {
        get
        {
            lock (meshes)
            {
                while (next <= level) BuildNextLevel(inPieces: piece is not null);
                return meshes[(level, piece)];
            }
        }
    }

    void BuildNextLevel(bool inPieces)
    {
        if (net is null)
        {
            net = new(shape, Bounds, grain);
            for (int i = 0; i < coats.Length; i++) net.Cut(coats[i].Region, i + 1);
        }
        net.Simplify(SimplificationLimits.Of(next));
        var points = net.CompensateVolume();
        if (!inPieces) meshes[(next, null)] = Pour(points, _ => true);
        else
            for (int i = 0; i < paints.Length; i++) meshes[(next, i)] = Pour(points, t => t.PaintIndex == i && !IsHidden(t));
        if (next++ == DetailLevel.Far) net = null;
    }

    bool IsHidden(SurfaceNet.Triangle t) =>
        hidden is not null && hidden(net!.Points[t.A]) < 0 && hidden(net.Points[t.B]) < 0 && hidden(net.Points[t.C]) < 0;

    Mesh Pour(Vector3[] points, Func<SurfaceNet.Triangle, bool> takes)
    {
        var vertices = new List<Vertex>();
        var known = new Dictionary<(int Point, int Coat), uint>();
        var indices = new List<uint>(net!.Triangles.Count * 3);
        foreach (var t in net.Triangles)
        {
            if (!takes(t)) continue;
            indices.Add(At(t.A, t.PaintIndex));
            indices.Add(At(t.B, t.PaintIndex));
            indices.Add(At(t.C, t.PaintIndex));
        }
        return new([.. vertices], [.. indices]);

        uint At(int point, int coat)
        {
            if (known.TryGetValue((point, coat), out uint index)) return index;
            vertices.Add(new(points[point], net.Normals[point], paints[coat]));
            return known[(point, coat)] = (uint)vertices.Count - 1;
        }
    }
}
