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

    // Minimum distance between two points at which the direction between them can be computed.
    const float MinLength = 1e-6f;

    /// <summary>A capsule in world space, enlarged by the thickness of the cloth.</summary>
    /// <param name="HalfAxis">Vector from the centre of the capsule to the centre of one of its hemispheres.</param>
    readonly record struct WorldCapsule(Vector3 Centre, Vector3 HalfAxis, float Radius);

    ClothGrid grid;
    ClothGrid.Spring[] springs = [];
    Vector3[] points = [];
    Vector3[] previousPoints = [];
    List<WorldCapsule> nearCapsules = [];
    List<WorldCapsule> previousCapsules = [];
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

    public int Columns => grid.Columns;

    public int Rows => grid.Rows;

    public bool IsAsleep => stillSteps >= StepsToSleep;

    /// <summary>Adds velocity to the cloth, for example for a gust of wind.</summary>
    /// <param name="velocity">Velocity added to the lower edge, in units per second. It decreases linearly to 0 at the upper edge.</param>
    public void Push(Vector3 velocity)
    {
        for (int i = Columns; i < points.Length; i++)
        {
            float scaledStep = Time.PhysicsStep * grid.RowOf(i) / (Rows - 1);
            previousPoints[i] -= velocity * scaledStep;
        }
        stillSteps = 0;
    }

    protected override void OnEnabled()
    {
        stillSteps = 0;
        grid = ClothGrid.Create(Size, CellSize);
        springs = grid.CreateSprings();
        points = new Vector3[grid.PointCount];
        for (int i = 0; i < points.Length; i++) points[i] = Transform.PointToWorld(grid.RestPosition(i));
        previousPoints = [.. points];
        mesh = this.Get<MeshRenderer>()?.Mesh;
        if (mesh is null) return;
        mesh.Clear();
        grid.AddTo(mesh);
        UpdateVertices(mesh);
    }

    protected override void OnPhysicsStep()
    {
        FindNearCapsules();
        if (HaveCapsulesMoved() || lastTransform != Transform.LocalToWorld)
        {
            stillSteps = 0;
            lastTransform = Transform.LocalToWorld;
        }
        if (IsAsleep) return;
        MovePoints();
        for (int i = 0; i < Iterations; i++)
        {
            foreach (ref readonly var spring in springs.AsSpan()) Apply(spring);
            foreach (var capsule in nearCapsules) PushOut(capsule);
        }
        stillSteps = HavePointsMoved() ? 0 : stillSteps + 1;
    }

    protected override void OnLateUpdate()
    {
        if (mesh is not null && !IsAsleep) UpdateVertices(mesh);
    }

    // Updates the list of capsules that are close enough to touch the cloth.
    void FindNearCapsules()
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
    }

    bool HaveCapsulesMoved() =>
        !CollectionsMarshal.AsSpan(nearCapsules).SequenceEqual(CollectionsMarshal.AsSpan(previousCapsules));

    // Moves the points by Verlet integration: the velocity of a point is the difference between its current and its previous position.
    void MovePoints()
    {
        var fall = Physics.Gravity * (Time.PhysicsStep * Time.PhysicsStep);
        float velocityFactor = 1 - Math.Clamp(Drag * Time.PhysicsStep, 0, 1);
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[i];
            points[i] = grid.IsFixed(i)
                ? Transform.PointToWorld(grid.RestPosition(i))
                : point + (point - previousPoints[i]) * velocityFactor + fall;
            previousPoints[i] = point;
        }
    }

    // Moves two connected points to the rest length of the spring between them.
    void Apply(in ClothGrid.Spring spring)
    {
        var correction = points[spring.Second] - points[spring.First];
        float length = correction.Length();
        if (length < MinLength) return;
        correction *= (length - spring.Length) / length;
        if (grid.IsFixed(spring.First))
        {
            points[spring.Second] -= correction;
            return;
        }
        points[spring.First] += correction / 2;
        points[spring.Second] -= correction / 2;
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
            if (distance < radius && distance > MinLength) points[i] += offset * (radius / distance - 1);
        }
    }

    bool HavePointsMoved()
    {
        for (int i = 0; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], previousPoints[i]) > SleepDistance * SleepDistance) return true;
        return false;
    }

    void UpdateVertices(DynamicMesh mesh)
    {
        var toLocal = Transform.WorldToLocal;
        for (int i = 0; i < points.Length; i++)
        {
            var vertex = Vector3.Transform(points[i], toLocal);
            mesh.Vertices[i] = vertex;
            mesh.Vertices[i + points.Length] = vertex;
        }
        mesh.ApplyChanges();
    }
}
