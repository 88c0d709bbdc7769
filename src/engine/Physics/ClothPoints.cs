namespace Toybox;

/// <summary>
/// Mass-spring system of a <see cref="Cloth"/>, in world space. The points move by Verlet integration: the velocity of a point is the
/// difference between its current and its previous position.
/// </summary>
sealed class ClothPoints
{
    /// <summary>Minimum distance between two points, in units. The direction between closer points cannot be computed.</summary>
    public const float MinLength = 1e-6f;

    // Distance per step up to which a movement is ignored.
    const float SleepDistance = .002f;

    readonly ClothGrid.Spring[] springs;
    readonly Vector3[] points;
    readonly Vector3[] previousPoints;

    /// <summary>Creates the points of a cloth that hangs straight down.</summary>
    /// <param name="toWorld">Matrix from the local space of the cloth to world space.</param>
    public ClothPoints(ClothGrid grid, Matrix4x4 toWorld)
    {
        Grid = grid;
        springs = grid.CreateSprings();
        points = new Vector3[grid.PointCount];
        for (int i = 0; i < points.Length; i++) points[i] = Vector3.Transform(grid.RestPosition(i), toWorld);
        previousPoints = [.. points];
    }

    public ClothGrid Grid { get; }

    public IReadOnlyList<Vector3> Positions => points;

    /// <summary>Positions of the movable points: all rows except the fixed top row.</summary>
    public Span<Vector3> FreePositions => points.AsSpan(Grid.Columns);

    /// <summary>Whether any point has moved noticeably in the last physics step.</summary>
    public bool HaveMoved
    {
        get
        {
            for (int i = 0; i < points.Length; i++)
                if (Vector3.DistanceSquared(points[i], previousPoints[i]) > SleepDistance * SleepDistance) return true;
            return false;
        }
    }

    /// <summary>Pushes the cloth by adding velocity to its points.</summary>
    /// <param name="velocity">Velocity added to the lower edge, in units per second. It decreases linearly to 0 at the upper edge.</param>
    public void Push(Vector3 velocity)
    {
        for (int i = Grid.Columns; i < points.Length; i++)
        {
            float scaledStep = Time.PhysicsStep * Grid.RowOf(i) / (Grid.Rows - 1);
            previousPoints[i] -= velocity * scaledStep;
        }
    }

    /// <summary>Advances all points by one physics step. The fixed top row follows the cloth's object.</summary>
    /// <param name="toWorld">Matrix from the local space of the cloth to world space.</param>
    /// <param name="drag">Approximate fraction of the velocity that is lost per second.</param>
    public void Move(Matrix4x4 toWorld, float drag)
    {
        var fall = Physics.Gravity * (Time.PhysicsStep * Time.PhysicsStep);
        float velocityFactor = 1 - Math.Clamp(drag * Time.PhysicsStep, 0, 1);
        for (int i = 0; i < points.Length; i++)
        {
            var point = points[i];
            points[i] = Grid.IsFixed(i)
                ? Vector3.Transform(Grid.RestPosition(i), toWorld)
                : point + (point - previousPoints[i]) * velocityFactor + fall;
            previousPoints[i] = point;
        }
    }

    /// <summary>Solves all springs once: moves the two points of each spring towards its rest length.</summary>
    public void ApplySprings()
    {
        foreach (ref readonly var spring in springs.AsSpan()) Apply(spring);
    }

    void Apply(in ClothGrid.Spring spring)
    {
        var correction = points[spring.Second] - points[spring.First];
        float length = correction.Length();
        if (length < MinLength) return;
        correction *= (length - spring.Length) / length;
        if (Grid.IsFixed(spring.First))
        {
            points[spring.Second] -= correction;
            return;
        }
        points[spring.First] += correction / 2;
        points[spring.Second] -= correction / 2;
    }
}
