namespace Toybox;

/// <summary>Collects painted shapes, each placed where the builder stands, into one mesh.</summary>
public sealed class MeshBuilder(DetailLevel level = DetailLevel.Near)
{
    // New lists would be copied again and again while they grow: so each builder leaves its own to the next.
    [ThreadStatic] static List<Vertex>? spareVertices;
    [ThreadStatic]
    static List<uint>? spareBody;
    [ThreadStatic]
    static List<uint>? spareTrimmings;

    readonly List<Vertex> vertices = Take(ref spareVertices);
    readonly List<uint> body = Take(ref spareBody);
    readonly List<uint> trimmings = Take(ref spareTrimmings);
    readonly Stack<Matrix4x4> outerTransforms = new();
    Matrix4x4 place = Matrix4x4.Identity;
    Matrix4x4 normalMatrix = Matrix4x4.Identity;

    /// <summary>What the next shapes are painted with.</summary>
    public Paint Paint { get; set; } = Paint.Tinted;

    /// <summary>Set while adding small things, like pegs, whose shadows nobody misses.</summary>
    public bool IsTrimming { get; set; }

    public DetailLevel Level => level;

    /// <summary>Segments or steps for this level; never fewer than the least that keeps the shape.</summary>
    public int Steps(int wanted, int min = 1) => level switch
    {
        DetailLevel.Near => wanted,
        DetailLevel.Middle => Math.Max(min, wanted / 2),
        _ => Math.Max((2 * min + 1) / 3, wanted / 4),
    };

    /// <summary>A closed line whose corners get as many steps as their size deserves.</summary>
    public Outline Closed(float radius, params ReadOnlySpan<Vector2> corners) =>
        Outline.Closed(radius, Steps(radius < .1f ? 2 : radius < .3f ? 3 : 5, 0), corners);

    /// <summary>Moves the builder until the returned value is disposed of. Angles are in degrees.</summary>
    public TransformScope At(Vector3 position, float yaw = 0, float pitch = 0, float roll = 0, float scale = 1) =>
        At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angle.Euler(pitch, yaw, roll))
            * Matrix4x4.CreateTranslation(position));

    public TransformScope At(float x, float y, float z, float yaw = 0) => At(new Vector3(x, y, z), yaw);

    /// <summary>Draws wider, higher or deeper until the returned value is disposed of.</summary>
    public TransformScope Scaled(float x = 1, float y = 1, float z = 1) => At(Matrix4x4.CreateScale(x, y, z));

    public TransformScope At(Matrix4x4 inner)
    {
        outerTransforms.Push(place);
        Stand(inner * place);
        return new(this);
    }

    public uint Add(Vector3 position, Vector3 normal)
    {
        vertices.Add(new(Vector3.Transform(position, place), Vector3.Normalize(Vector3.TransformNormal(normal, normalMatrix)), Paint));
        return (uint)vertices.Count - 1;
    }

    /// <summary>The order of the corners does not matter: the side that the normals point to is the front.</summary>
    public void AddTriangle(uint a, uint b, uint c)
    {
        Vertex first = vertices[(int)a];
        Vertex second = vertices[(int)b];
        Vertex third = vertices[(int)c];
        if (Coincide(first, second) || Coincide(second, third) || Coincide(third, first)) return;
        var front = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        bool swap = Vector3.Dot(front, first.Normal + second.Normal + third.Normal) > 0;
        (IsTrimming ? trimmings : body).AddRange(a, swap ? c : b, swap ? b : c);
    }

    public void AddQuad(uint a, uint b, uint c, uint d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>The last that a builder does.</summary>
    public Mesh Build()
    {
        var mesh = new Mesh([.. vertices], [.. body, .. trimmings], body.Count);
        spareVertices = vertices;
        spareBody = body;
        spareTrimmings = trimmings;
        return mesh;
    }

    static List<T> Take<T>(ref List<T>? spare)
    {
        var taken = spare ?? [];
        spare = null;
        taken.Clear();
        return taken;
    }

    // Where a shape comes to a point, triangles shrink to nothing.
    static bool Coincide(Vertex a, Vertex b) => Vector3.DistanceSquared(a.Position, b.Position) < 1e-7f;

    void Stand(Matrix4x4 where)
    {
        place = where;
        Matrix4x4.Invert(where, out var inverse);
        normalMatrix = Matrix4x4.Transpose(inverse with { M41 = 0, M42 = 0, M43 = 0 });
    }

    public readonly struct TransformScope(MeshBuilder mesh) : IDisposable
    {
        public void Dispose() => mesh.Stand(mesh.outerTransforms.Pop());
    }
}
