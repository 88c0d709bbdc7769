namespace Toybox;

/// <summary>
/// Turns a shape into a model: a fine net is thrown over it and pulled tight, cut where the paint changes,
/// and thinned out wherever the skin is flat enough for larger triangles; a little more for each level.
/// </summary>
public static class Mould
{
    /// <param name="grain">The width of the net's holes: no more than the thickness of the finest detail. By itself it fits the size
    /// of the shape.</param>
    public static Model Cast(Shape shape, Paint paint, Coat[]? coats = null, float? grain = null)
    {
        var net = new Net(shape, grain);
        for (int i = 0; i < coats?.Length; i++) net.Cut(coats[i].Where, i + 1);
        Paint[] paints = [paint, .. coats?.Select(coat => coat.Paint) ?? []];
        return Model.Of(level =>
        {
            net.Thin(Finish.Of(level));
            return Mesh(net, paints);
        });
    }

    /// <summary>
    /// Casts one skin in several pieces that meet without a gap, each to be coloured by itself. The last region that holds a spot gets
    /// it.
    /// </summary>
    /// <param name="hidden">What lies in here is never seen and left out.</param>
    public static Model[] Pieces(Shape shape, Paint paint, Shape? hidden, params Shape[] regions)
    {
        var net = new Net(shape);
        for (int i = 0; i < regions.Length; i++) net.Cut(regions[i], i + 1);
        var paints = Enumerable.Repeat(paint, regions.Length + 1).ToArray();
        var pieces = new Dictionary<(Level, int), Mesh>();
        foreach (var level in Enum.GetValues<Level>())
        {
            net.Thin(Finish.Of(level));
            for (int i = 0; i < paints.Length; i++) pieces[(level, i)] = Mesh(net, paints, t => t.Coat == i && !Hides(t));
        }
        return [.. Enumerable.Range(0, paints.Length).Select(i => Model.Of(level => pieces[(level, i)]))];

        bool Hides(Net.Triangle t) =>
            hidden is not null && hidden(net.Points[t.A]) < 0 && hidden(net.Points[t.B]) < 0 && hidden(net.Points[t.C]) < 0;
    }

    public static Model Mirrored(this Model model) => model.With(mesh =>
    {
        var flip = new Vector3(-1, 1, 1);
        var indices = (uint[])mesh.Indices.Clone();
        for (int i = 0; i < indices.Length; i += 3) (indices[i], indices[i + 1]) = (indices[i + 1], indices[i]);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * flip, Normal = v.Normal * flip })], indices, mesh.Body);
    });

    /// <summary>Thin things, such as wings, are cast thick and then pressed: a net cannot hold what is thinner than its grain.</summary>
    public static Model Pressed(this Model model, float x = 1, float y = 1, float z = 1) => model.With(mesh =>
    {
        var size = new Vector3(x, y, z);
        return new([.. mesh.Vertices.Select(v => v with { Position = v.Position * size, Normal = Vector3.Normalize(v.Normal / size) })],
            mesh.Indices, mesh.Body);
    });

    static Mesh Mesh(Net net, Paint[] paints, Func<Net.Triangle, bool>? only = null)
    {
        var points = net.Filled();
        var vertices = new List<Vertex>();
        var known = new Dictionary<(int Point, int Coat), uint>();
        uint At(int point, int coat)
        {
            if (known.TryGetValue((point, coat), out uint index)) return index;
            vertices.Add(new(points[point], net.Shape.Outward(net.Points[point]), paints[coat]));
            return known[(point, coat)] = (uint)vertices.Count - 1;
        }
        uint[] indices = [.. net.Triangles.Where(only ?? (_ => true))
            .SelectMany(t => (uint[])[At(t.A, t.Coat), At(t.B, t.Coat), At(t.C, t.Coat)])];
        return new([.. vertices], indices);
    }
}
