namespace Toybox.Toys.Parts;

/// <summary>Short ways to say what toys are made of.</summary>
public static class Drawing
{
    /// <summary>Takes a colour for what is drawn next.</summary>
    public static MeshBuilder In(this MeshBuilder mesh, Paint paint)
    {
        mesh.Paint = paint;
        return mesh;
    }

    /// <summary>Sets a finished shape down where the builder stands.</summary>
    /// <param name="tint">For the parts that take the toy's colour.</param>
    public static void Put(this MeshBuilder mesh, Model model, Colour? tint = null) => mesh.Put(model[mesh.Level], tint);

    public static void Put(this MeshBuilder builder, Mesh mesh, Colour? tint = null)
    {
        var at = new uint[mesh.Vertices.Length];
        for (int i = 0; i < at.Length; i++)
        {
            var vertex = mesh.Vertices[i];
            builder.Paint = tint is { } colour && vertex.Paint.Tint > 0 ? ((Paint)colour) with { Gloss = vertex.Paint.Gloss }
                : vertex.Paint;
            at[i] = builder.Add(vertex.Position, vertex.Normal);
        }
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            builder.IsTrimming = i >= mesh.Body;
            builder.AddTriangle(at[mesh.Indices[i]], at[mesh.Indices[i + 1]], at[mesh.Indices[i + 2]]);
        }
        builder.IsTrimming = false;
    }

    /// <summary>A box around a place.</summary>
    public static void Box(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edge, int steps = 2)
    {
        using (mesh.At(x, y, z)) mesh.AddBox(size, edge, steps);
    }

    /// <summary>A box that stands on a place.</summary>
    public static void Block(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edge, int steps = 2)
    {
        using (mesh.At(x, y, z)) mesh.AddBlock(size, edge, steps);
    }

    /// <summary>Turned on a lathe, to stand on a place.</summary>
    public static void Turn(this MeshBuilder mesh, Vector3 position, int segments, float edge, params ReadOnlySpan<Vector2> profile)
    {
        using (mesh.At(position)) mesh.Revolve(segments, edge, profile);
    }

    public static void Turn(this MeshBuilder mesh, Vector3 position, int segments, Outline profile)
    {
        using (mesh.At(position)) mesh.Revolve(segments, profile);
    }

    /// <summary>The same call at the left and at the right.</summary>
    public static void Both(this MeshBuilder mesh, float sideOffset, Action<float> draw)
    {
        draw(-sideOffset);
        draw(sideOffset);
    }

    /// <summary>A profile for the lathe that runs smoothly through the points.</summary>
    public static Outline SmoothProfile(this MeshBuilder mesh, params ReadOnlySpan<Vector2> points) =>
        Outline.SmoothOpen([.. CatmullRom([.. points.ToArray().Select(p => new Vector3(p, 0))], mesh.Steps(4, 1)).Select(p =>
            new Vector2(MathF.Max(p.X, 0), p.Y))]);

    /// <summary>
    /// So many places from each point to the next, along a line that runs smoothly through them. Where it ends at its first point it
    /// closes without a kink.
    /// </summary>
    public static Vector3[] CatmullRom(Vector3[] points, int parts)
    {
        int last = points.Length - 1;
        bool closes = last > 2 && points[0] == points[last];
        var line = new List<Vector3>();
        for (int i = 0; i < last; i++)
        {
            Vector3 a = points[i > 0 ? i - 1 : closes ? last - 1 : 0];
            Vector3 b = points[i];
            Vector3 c = points[i + 1];
            Vector3 d = points[i + 2 <= last ? i + 2 : closes ? 1 : last];
            for (int k = 0; k < parts; k++)
            {
                float t = k / (float)parts;
                line.Add(.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        return [.. line, points[last]];
    }

    /// <summary>A flat drop of paint on a skin.</summary>
    public static void Dot(this MeshBuilder mesh, Vector3 position, Vector3 outward, float radius, int detail = 3)
    {
        using (mesh.At(Matrix4x4.CreateFromQuaternion(Angle.LookRotation(outward)) * Matrix4x4.CreateTranslation(position)))
            mesh.AddSphere(default, new Vector3(radius, radius, radius * .35f), detail);
    }

    /// <summary>A flat disc that stands on the builder's place, with a round rim.</summary>
    public static void Coin(this MeshBuilder mesh, float radius, float height, float edge = .06f, int segments = 28) =>
        mesh.Revolve(segments, edge, new(0, 0), new(radius, 0), new(radius, height), new(0, height));

    /// <summary>A disc that looks at the viewer, its back at the builder's place.</summary>
    public static void Plaque(this MeshBuilder mesh, float radius, float thickness, float edge = .05f, int segments = 28)
    {
        using (mesh.At(Vector3.Zero, pitch: -90)) mesh.Coin(radius, thickness, edge, segments);
    }

    /// <summary>A ring that looks at the viewer.</summary>
    public static void Hoop(this MeshBuilder mesh, float radius, float thickness, int segments = 24) =>
        mesh.AddTube(thickness, 10,
        [.. Angle.DirectionsBetween(0, 360, mesh.Steps(segments, 10)).Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>A ring that lies flat.</summary>
    public static void Ring(this MeshBuilder mesh, float radius, float thickness, int segments = 24)
    {
        using (mesh.At(Vector3.Zero, pitch: 90)) mesh.Hoop(radius, thickness, segments);
    }
}
