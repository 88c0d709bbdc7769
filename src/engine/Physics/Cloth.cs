namespace Toybox;

/// <summary>
/// Cloth simulation: a rectangular piece of cloth hangs from its object. Updates the <see cref="MeshRenderer"/> on the same object.
/// </summary>
public sealed class Cloth : Component
{
    // Constraint iterations per physics step. Higher values make the cloth stiffer.
    const int Iterations = 6;

    // Number of consecutive steps without movement after which the cloth is put to sleep.
    const int StepsToSleep = 25;

    readonly ClothColliders nearColliders = new();
    ClothPoints points = new(default, Matrix4x4.Identity);
    ClothMesh? mesh;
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
    public IReadOnlyList<Vector3> Points => points.Positions;

    public int Columns => points.Grid.Columns;

    public int Rows => points.Grid.Rows;

    public bool IsAsleep => stillSteps >= StepsToSleep;

    /// <summary>Adds velocity to the cloth, for example for a gust of wind.</summary>
    /// <param name="velocity">Velocity added to the lower edge, in units per second. It decreases linearly to 0 at the upper edge.</param>
    public void Push(Vector3 velocity)
    {
        points.Push(velocity);
        stillSteps = 0;
    }

    protected override void OnEnabled()
    {
        stillSteps = 0;
        points = new(ClothGrid.Create(Size, CellSize), Transform.LocalToWorld);
        mesh = this.Get<MeshRenderer>()?.Mesh is { } dynamicMesh ? new(dynamicMesh, points.Grid) : null;
        UpdateMesh();
    }

    protected override void OnPhysicsStep()
    {
        float reach = Size.Length() * MathF.Abs(Transform.Scale.Y);
        bool haveCollidersMoved = nearColliders.Update(Capsules, Transform.Position, reach);
        if (haveCollidersMoved || lastTransform != Transform.LocalToWorld)
        {
            stillSteps = 0;
            lastTransform = Transform.LocalToWorld;
        }
        if (IsAsleep) return;
        points.Move(Transform.LocalToWorld, Drag);
        for (int i = 0; i < Iterations; i++)
        {
            points.ApplySprings();
            nearColliders.PushOut(points.FreePositions);
        }
        stillSteps = points.HaveMoved ? 0 : stillSteps + 1;
    }

    protected override void OnLateUpdate()
    {
        if (!IsAsleep) UpdateMesh();
    }

    void UpdateMesh() => mesh?.Update(Points, Transform.WorldToLocal);
}
