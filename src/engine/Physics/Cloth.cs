using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Cloth simulation: a rectangular piece of cloth hangs from its object. Updates the <see cref="MeshRenderer"/> on the same object.
/// </summary>
public sealed class Cloth : Component
{
    // Constraint iterations per physics step. Higher values make the cloth stiffer.
    const int Iterations = 6;

    // Minimum distance between the cloth and the surface of a capsule.
    const float Thickness = .06f;

    // Number of consecutive steps without movement after which the cloth is put to sleep.
    const int StepsToSleep = 25;

    // Distance per step up to which a movement is ignored.
    const float SleepDistance = .002f;

    List<WorldCapsule> nearCapsules = [];
    List<WorldCapsule> previousCapsules = [];
    Vector3[] points = [];
    Vector3[] previousPoints = [];
    DynamicMesh? mesh;
    Matrix4x4 lastTransform;
    int stillSteps;

    /// <summary>Width and height in local space. Changes take effect when the component is next enabled.</summary>
    public Vector2 Size { get; set; } = new(1, 3);

    /// <summary>Approximate distance between neighbouring grid points. Changes take effect when the component is next enabled.</summary>
    public float CellSize { get; set; } = .3f;

    /// <summary>Damping: the approximate fraction of the velocity that is lost per second.</summary>
    public float Drag { get; set; } = 1.2f;

    /// <summary>Colliders that the cloth collides with. All others are ignored.</summary>
    public List<CapsuleCollider> Capsules { get; set; } = [];

    /// <summary>World positions of the grid points, row by row from the top.</summary>
    public IReadOnlyList<Vector3> Points => points;

    public int Columns { get; private set; }

    public int Rows { get; private set; }

    public bool IsAsleep => stillSteps >= StepsToSleep;

    /// <summary>Adds velocity to the cloth, for example for a gust of wind.</summary>
    /// <param name="velocity">Velocity added to the lower edge, in units per second. It decreases linearly to 0 at the upper edge.</param>
    public void Push(Vector3 velocity)
    {
        for (int i = Columns; i < points.Length; i++)
        {
            int row = i / Columns;
            float scaledStep = Time.PhysicsStep * row / (Rows - 1);
            previousPoints[i] -= velocity * scaledStep;
        }
        stillSteps = 0;
    }

    protected override void OnEnabled()
    {
        stillSteps = 0;
        Columns = Math.Max(2, (int)MathF.Round(Size.X / CellSize) + 1);
        Rows = Math.Max(2, (int)MathF.Round(Size.Y / CellSize) + 1);
        points = new Vector3[Columns * Rows];
        for (int i = 0; i < points.Length; i++) points[i] = RestPosition(i);
        previousPoints = [.. points];
        mesh = this.Get<MeshRenderer>()?.Mesh;
        if (mesh is not null) BuildMesh(mesh);
    }

    protected override void OnPhysicsStep()
    {
        bool haveCapsulesMoved = FindNearCapsules();
        if (haveCapsulesMoved || lastTransform != Transform.LocalToWorld)
        {
            stillSteps = 0;
            lastTransform = Transform.LocalToWorld;
        }
        if (IsAsleep) return;
        MovePoints();
        for (int i = 0; i < Iterations; i++)
        {
            ApplyConstraints();
            foreach (var capsule in nearCapsules) PushOut(capsule);
        }
        stillSteps++;
        for (int i = 0; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], previousPoints[i]) > SleepDistance * SleepDistance) stillSteps = 0;
    }

    protected override void OnLateUpdate()
    {
        if (mesh is not null && !IsAsleep) UpdateVertices(mesh);
    }

    void UpdateVertices(DynamicMesh mesh)
    {
        var toLocal = Transform.WorldToLocal;
        for (int i = 0; i < points.Length; i++)
        {
            // Front and back need separate vertices, because their normals are opposite.
            var vertex = Vector3.Transform(points[i], toLocal);
            mesh.Vertices[i] = vertex;
            mesh.Vertices[i + points.Length] = vertex;
        }
        mesh.ApplyChanges();
    }

    // Verlet integration. The upper edge is fixed to the object.
    void MovePoints()
    {
        var fall = Physics.Gravity * (Time.PhysicsStep * Time.PhysicsStep);
        float velocityFactor = 1 - Math.Clamp(Drag * Time.PhysicsStep, 0, 1);
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[i];
            points[i] = i < Columns ? RestPosition(i) : point + (point - previousPoints[i]) * velocityFactor + fall;
            previousPoints[i] = point;
        }
    }

    // Restores the distances between neighbouring points, including diagonal neighbours.
    void ApplyConstraints()
    {
        var cell = new Vector2(Size.X / (Columns - 1), Size.Y / (Rows - 1));
        float diagonal = cell.Length();
        for (int i = 0; i < points.Length; i++)
        {
            bool isLastColumn = i % Columns == Columns - 1;
            if (!isLastColumn) Constrain(i, i + 1, cell.X);
            if (i + Columns >= points.Length) continue;
            Constrain(i, i + Columns, cell.Y);
            if (isLastColumn) continue;
            Constrain(i, i + Columns + 1, diagonal);
            Constrain(i + 1, i + Columns, diagonal);
        }
    }

    Vector3 RestPosition(int i) =>
        Transform.PointToWorld(new((i % Columns / (Columns - 1f) - .5f) * Size.X, -(i / Columns) / (Rows - 1f) * Size.Y, 0));

    void Constrain(int first, int second, float restLength)
    {
        var correction = points[second] - points[first];
        float length = correction.Length();
        if (length < 1e-6f) return;
        correction *= (length - restLength) / length;
        bool isFirstFixed = first < Columns;
        bool isSecondFixed = second < Columns;
        if (isFirstFixed && isSecondFixed) return;
        if (!isFirstFixed) points[first] += correction / 2;
        points[second] -= isFirstFixed ? correction : correction / 2;
    }

    // Updates the list of capsules that the cloth can reach. Returns whether any of them has changed since the last step.
    bool FindNearCapsules()
    {
        (nearCapsules, previousCapsules) = (previousCapsules, nearCapsules);
        nearCapsules.Clear();
        float reach = Size.Length() * MathF.Abs(Transform.Scale.Y);
        foreach (var capsule in Capsules)
        {
            if (!capsule.IsAlive() || !capsule.Object.IsActiveInHierarchy) continue;
            var transform = capsule.Transform;
            var shape = capsule.ShapeAt(transform.Scale);
            var centre = transform.PointToWorld(capsule.ShapeCentre);
            if (Vector3.Distance(centre, Transform.Position) < reach + shape.HalfSize.Y + shape.Radius + Thickness)
                nearCapsules.Add(new(centre, Vector3.Transform(shape.HalfSize, transform.Rotation), shape.Radius + Thickness));
        }
        bool hasChanged = !CollectionsMarshal.AsSpan(nearCapsules).SequenceEqual(CollectionsMarshal.AsSpan(previousCapsules));
        return hasChanged;
    }

    void PushOut(WorldCapsule capsule)
    {
        var (centre, halfAxis, radius) = capsule;
        float squaredLength = MathF.Max(halfAxis.LengthSquared(), 1e-9f);
        for (int i = Columns; i < points.Length; i++)
        {
            var offset = points[i] - centre;
            offset -= halfAxis * Math.Clamp(Vector3.Dot(offset, halfAxis) / squaredLength, -1, 1);
            float distance = offset.Length();
            if (distance < radius && distance > 1e-6f) points[i] += offset * (radius / distance - 1);
        }
    }

    void BuildMesh(DynamicMesh mesh)
    {
        mesh.Clear();
        for (int side = 0; side < 2; side++)
            for (int i = 0; i < points.Length; i++)
            {
                mesh.Vertices.Add(default);
                mesh.TextureCoordinates.Add(new(i % Columns / (Columns - 1f), 1 - i / Columns / (Rows - 1f)));
            }
        for (int i = 0; i + Columns < points.Length; i++)
        {
            if (i % Columns == Columns - 1) continue;
            int topLeft = i;
            int topRight = i + 1;
            int bottomLeft = i + Columns;
            int bottomRight = bottomLeft + 1;
            int back = points.Length;
            mesh.Triangles.AddRange([topLeft, topRight, bottomLeft, bottomLeft, topRight, bottomRight]);
            mesh.Triangles.AddRange([back + topLeft, back + bottomLeft, back + topRight]);
            mesh.Triangles.AddRange([back + bottomLeft, back + bottomRight, back + topRight]);
        }
        UpdateVertices(mesh);
    }

    /// <summary>A capsule in world space, enlarged by the thickness of the cloth.</summary>
    /// <param name="HalfAxis">Vector from the centre of the capsule to the centre of one of its hemispheres.</param>
    readonly record struct WorldCapsule(Vector3 Centre, Vector3 HalfAxis, float Radius);
}
