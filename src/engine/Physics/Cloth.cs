namespace Toybox;

/// <summary>
/// Cloth simulation for a rectangular piece of fabric that hangs from its upper edge, such as a curtain. Deforms the mesh of the
/// <see cref="MeshRenderer"/> on the same object.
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

    /// <summary>Width and height of the cloth in local space. Changes take effect when the component is next enabled.</summary>
    public Vector2 Size { get; set; } = new(1, 3);

    /// <summary>
    /// Approximate spacing of the grid points in local space. Smaller cells make finer folds. Changes take effect when the component is
    /// next enabled.
    /// </summary>
    public float CellSize { get; set; } = .3f;

    /// <summary>Damping: the approximate fraction of the velocity that is lost per second.</summary>
    public float Drag { get; set; } = 1.2f;

    /// <summary>Capsule colliders that the cloth collides with. It passes through all others.</summary>
    public List<CapsuleCollider> Capsules { get; set; } = [];

    /// <summary>World positions of the grid points, row by row from the top.</summary>
    public IReadOnlyList<Vector3> Points => points.Positions;

    public int Columns => points.Grid.Columns;

    public int Rows => points.Grid.Rows;

    public bool IsAsleep => stillSteps >= StepsToSleep;

    /// <summary>Pushes the cloth, for example with a gust of wind.</summary>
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
