using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// A strip of cloth that hangs from its object's place, as wide as x and down along y. It swings, and drapes itself over the capsules that
/// it is told of. A <see cref="MeshRenderer"/> on the same object shows it. Once it hangs still it sleeps, until something near it moves.
/// </summary>
public sealed class Cloth : Component
{
    const int Rounds = 6;

    /// <summary>How near it lies on a capsule.</summary>
    const float Thickness = .06f;

    // It falls asleep after so many steps in which no point has gone further than that.
    const int StepsToSleep = 25;
    const float Still = .002f;

    List<Rod> rods = [], rodsBefore = [];
    Vector3[] points = [], before = [];
    DynamicMesh? mesh;
    Matrix4x4 hungAt;
    int stillSteps;

    /// <summary>Both count when it is switched on.</summary>
    public Vector2 Size { get; set; } = new(1, 3);

    /// <summary>Edge of its meshes, about. Finer cloth folds better and costs more.</summary>
    public float CellSize { get; set; } = .3f;

    /// <summary>The share of its speed that it loses in a second, about.</summary>
    public float Drag { get; set; } = 1.2f;

    /// <summary>Whom it feels; nobody else.</summary>
    public List<CapsuleCollider> Capsules { get; set; } = [];

    /// <summary>Corners of its meshes in the world, row by row from the top.</summary>
    public IReadOnlyList<Vector3> Points => points;

    public int Columns { get; private set; }

    public int Rows { get; private set; }

    public bool IsAsleep => stillSteps >= StepsToSleep;

    /// <summary>Sets it swinging, as a gust would.</summary>
    /// <param name="speed">What its lower edge gets, in units a second.</param>
    public void Push(Vector3 speed)
    {
        for (int i = Columns; i < points.Length; i++) before[i] -= speed * (Time.PhysicsStep * (i / Columns) / (Rows - 1));
        stillSteps = 0;
    }

    protected override void OnEnabled()
    {
        stillSteps = 0;
        Columns = Math.Max(2, (int)MathF.Round(Size.X / CellSize) + 1);
        Rows = Math.Max(2, (int)MathF.Round(Size.Y / CellSize) + 1);
        points = new Vector3[Columns * Rows];
        for (int i = 0; i < points.Length; i++) points[i] = AtRest(i);
        before = [.. points];
        mesh = this.Get<MeshRenderer>()?.Mesh;
        if (mesh is not null) Weave(mesh);
    }

    protected override void OnPhysicsStep()
    {
        if (FindRods() | hungAt != Transform.ToWorld) (stillSteps, hungAt) = (0, Transform.ToWorld);
        if (IsAsleep) return;
        var fall = Physics.Gravity * (Time.PhysicsStep * Time.PhysicsStep);
        float keep = 1 - Math.Clamp(Drag * Time.PhysicsStep, 0, 1);
        for (int i = 0; i < points.Length; i++)
        {
            var now = points[i];
            points[i] = i < Columns ? AtRest(i) : now + (now - before[i]) * keep + fall;
            before[i] = now;
        }
        Vector2 mesh = new(Size.X / (Columns - 1), Size.Y / (Rows - 1));
        float across = mesh.Length();
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < points.Length; i++)
            {
                bool isLast = i % Columns == Columns - 1;
                if (!isLast) Pull(i, i + 1, mesh.X);
                if (i + Columns >= points.Length) continue;
                Pull(i, i + Columns, mesh.Y);
                if (isLast) continue;
                Pull(i, i + Columns + 1, across);
                Pull(i + 1, i + Columns, across);
            }
            foreach (var rod in rods) Drape(rod);
        }
        stillSteps++;
        for (int i = 0; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], before[i]) > Still * Still) stillSteps = 0;
    }

    protected override void OnLateUpdate()
    {
        if (mesh is null || IsAsleep) return;
        var home = Transform.FromWorld;
        // Front and back have points of their own, lit from their own side.
        for (int i = 0; i < points.Length; i++) mesh.Vertices[i] = mesh.Vertices[i + points.Length] = Vector3.Transform(points[i], home);
        mesh.Upload();
    }

    Vector3 AtRest(int i) =>
        Transform.PointToWorld(new((i % Columns / (Columns - 1f) - .5f) * Size.X, -(i / Columns) / (Rows - 1f) * Size.Y, 0));

    void Pull(int one, int other, float length)
    {
        var way = points[other] - points[one];
        float now = way.Length();
        if (now < 1e-6f) return;
        way *= (now - length) / now;
        // The upper edge is sewn on.
        bool isSewn = one < Columns;
        if (isSewn && other < Columns) return;
        if (!isSewn) points[one] += way / 2;
        points[other] -= isSewn ? way : way / 2;
    }

    /// <returns>Whether those within its reach are others than in the step before, or elsewhere.</returns>
    bool FindRods()
    {
        (rods, rodsBefore) = (rodsBefore, rods);
        rods.Clear();
        float reach = Size.Length() * MathF.Abs(Transform.Scale.Y);
        foreach (var capsule in Capsules)
        {
            if (!capsule.IsAlive() || !capsule.Object.IsActiveInHierarchy) continue;
            var place = capsule.Transform;
            var bulk = capsule.BulkAt(place.Scale);
            var middle = place.PointToWorld(capsule.Middle);
            if (Vector3.Distance(middle, Transform.Position) < reach + bulk.Half.Y + bulk.Round + Thickness)
                rods.Add(new(middle, Vector3.Transform(bulk.Half, place.Rotation), bulk.Round + Thickness));
        }
        return !CollectionsMarshal.AsSpan(rods).SequenceEqual(CollectionsMarshal.AsSpan(rodsBefore));
    }

    void Drape(Rod rod)
    {
        var (middle, half, room) = rod;
        float length = MathF.Max(half.LengthSquared(), 1e-9f);
        for (int i = Columns; i < points.Length; i++)
        {
            var away = points[i] - middle;
            away -= half * Math.Clamp(Vector3.Dot(away, half) / length, -1, 1);
            float distance = away.Length();
            if (distance < room && distance > 1e-6f) points[i] += away * (room / distance - 1);
        }
    }

    void Weave(DynamicMesh mesh)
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
            int a = i, b = i + 1, c = i + Columns, d = c + 1, back = points.Length;
            mesh.Triangles.AddRange([a, b, c, c, b, d, back + a, back + c, back + b, back + c, back + d, back + b]);
        }
        OnLateUpdate();
    }

    /// <summary>A capsule as it stands in the world.</summary>
    readonly record struct Rod(Vector3 Middle, Vector3 Half, float Room);
}
