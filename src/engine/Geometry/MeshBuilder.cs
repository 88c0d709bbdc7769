namespace Toybox;

/// <summary>Builds a mesh from painted shapes, each of which is added at the builder's current position and rotation.</summary>
public sealed class MeshBuilder(DetailLevel level = DetailLevel.Near)
{
    // Corner radii below which a rounded outline needs fewer steps, in units.
    const float SmallRadius = .1f;
    const float MediumRadius = .3f;

    // Shorter sides of a triangle count as a point.
    const float MinSquaredSideLength = 1e-7f;

    readonly MeshLists lists = MeshLists.Rent();
    readonly Stack<Matrix4x4> outerTransforms = new();
    Matrix4x4 transform = Matrix4x4.Identity;
    Matrix4x4 normalMatrix = Matrix4x4.Identity;

    /// <summary>Paint for all subsequent shapes.</summary>
    public Paint Paint { get; set; } = Paint.Tinted;

    /// <summary>Whether all subsequent shapes are small details, such as pegs, which cast no shadows.</summary>
    public bool AddsSmallDetails { get; set; }

    public DetailLevel Level => level;

    /// <summary>Returns the number of segments or steps for the builder's level of detail.</summary>
    /// <param name="fullCount">Number for the highest level of detail.</param>
    /// <param name="min">Minimum number at which the shape is recognisable. The lowest level of detail may use a third less.</param>
    public int GetStepCount(int fullCount, int min = 1) => level switch
    {
        DetailLevel.Near => fullCount,
        DetailLevel.Middle => Math.Max(min, fullCount / 2),
        _ => Math.Max(TwoThirdsOf(min), fullCount / 4),
    };

    static int TwoThirdsOf(int count) => (2 * count + 1) / 3;

    /// <summary>Creates a closed outline with rounded corners. The number of steps depends on the radius and the level of detail.</summary>
    public Outline RoundedOutline(float radius, params ReadOnlySpan<Vector2> corners)
    {
        int steps = radius switch { < SmallRadius => 2, < MediumRadius => 3, _ => 5 };
        return Outline.RoundedClosed(radius, GetStepCount(steps, min: 0), corners);
    }

    /// <summary>Transforms all shapes that are added until the returned scope is disposed. Angles are in degrees.</summary>
    public TransformScope PushTransform(Vector3 position, float yaw = 0, float pitch = 0, float roll = 0, float scale = 1) =>
        PushTransform(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angle.Euler(pitch, yaw, roll))
            * Matrix4x4.CreateTranslation(position));

    /// <summary>Moves and rotates all shapes that are added until the returned scope is disposed. The yaw is in degrees.</summary>
    public TransformScope PushTransform(float x, float y, float z, float yaw = 0) => PushTransform(new Vector3(x, y, z), yaw);

    /// <summary>Scales all shapes that are added until the returned scope is disposed.</summary>
    public TransformScope PushScale(float x = 1, float y = 1, float z = 1) => PushTransform(Matrix4x4.CreateScale(x, y, z));

    /// <summary>Applies a transform to all shapes that are added until the returned scope is disposed.</summary>
    public TransformScope PushTransform(Matrix4x4 inner)
    {
        outerTransforms.Push(transform);
        SetTransform(inner * transform);
        return new(this);
    }

    /// <summary>Adds a vertex with the current paint. Returns its index.</summary>
    public uint AddVertex(Vector3 position, Vector3 normal)
    {
        var worldNormal = Vector3.Normalize(Vector3.TransformNormal(normal, normalMatrix));
        lists.Vertices.Add(new(Vector3.Transform(position, transform), worldNormal, Paint));
        return (uint)lists.Vertices.Count - 1;
    }

    /// <summary>Adds a triangle. The order of the vertices does not matter, since their normals determine the front.</summary>
    public void AddTriangle(uint a, uint b, uint c)
    {
        Vertex first = lists.Vertices[(int)a];
        Vertex second = lists.Vertices[(int)b];
        Vertex third = lists.Vertices[(int)c];
        if (Coincide(first, second) || Coincide(second, third) || Coincide(third, first)) return;
        var front = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        bool isFlipped = Vector3.Dot(front, first.Normal + second.Normal + third.Normal) > 0;
        var indices = AddsSmallDetails ? lists.DetailIndices : lists.BodyIndices;
        if (isFlipped) indices.AddRange(a, c, b);
        else indices.AddRange(a, b, c);
    }

    public void AddQuad(uint a, uint b, uint c, uint d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>Connects two rows of vertices with a strip of quads.</summary>
    /// <param name="isClosed">Whether the last vertices of the rows are also connected to the first.</param>
    internal void ConnectRows(uint[] row, uint[] nextRow, bool isClosed)
    {
        int quadCount = isClosed ? row.Length : row.Length - 1;
        for (int i = 0; i < quadCount; i++)
        {
            int next = (i + 1) % row.Length;
            AddQuad(row[i], row[next], nextRow[next], nextRow[i]);
        }
    }

    /// <summary>Returns the finished mesh. The builder cannot be used afterwards.</summary>
    public Mesh Build()
    {
        var mesh = new Mesh([.. lists.Vertices], [.. lists.BodyIndices, .. lists.DetailIndices], lists.BodyIndices.Count);
        MeshLists.Return(lists);
        return mesh;
    }

    // Whether two vertices coincide, so that a triangle between them has no area. This happens where a shape ends in a point.
    static bool Coincide(Vertex a, Vertex b) => Vector3.DistanceSquared(a.Position, b.Position) < MinSquaredSideLength;

    void SetTransform(Matrix4x4 matrix)
    {
        transform = matrix;
        Matrix4x4.Invert(matrix, out var inverse);
        normalMatrix = Matrix4x4.Transpose(inverse with { M41 = 0, M42 = 0, M43 = 0 });
    }

    /// <summary>Scope that restores the builder's previous transform when it is disposed.</summary>
    public readonly struct TransformScope(MeshBuilder mesh) : IDisposable
    {
        public void Dispose() => mesh.SetTransform(mesh.outerTransforms.Pop());
    }
}
