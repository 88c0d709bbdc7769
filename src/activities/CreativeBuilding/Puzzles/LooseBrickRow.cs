namespace Mobbi.CreativeBuilding;

/// <summary>
/// Keeps the loose bricks of a model in a row in front of the base plate. Scales them down until they cover neither each other nor the base
/// plate or the characters, and moves them as little as possible.
/// </summary>
public sealed class LooseBrickRow : Component
{
    /// <summary>Minimum size of a loose brick that is easy to touch, in units.</summary>
    public const float MinTouchSize = 1;

    /// <summary>Maximum height of a loose brick that does not hide the base plate, in units.</summary>
    const float MaxHeight = 1.75f;

    /// <summary>Frozen axes of loose bricks. Keeps the bricks upright, because they are hard to recognise upside down.</summary>
    const Axes UprightAxes = Axes.OutOfPlane | Axes.RotateZ;

    public BuildBlueprint blueprint = null!;

    public ModelBrick[] bricks = [];

    /// <summary>Loose bricks of the model, from left to right.</summary>
    readonly List<ModelBrick> looseBricks = [];

    LooseBrickSpacing spacing = null!;

    /// <summary>Half the row length for which the loose bricks were last scaled, in units.</summary>
    float fittedHalfLength;

    protected override void OnStarted()
    {
        spacing = new(bricks.Length);
        // Loose bricks do not collide with each other.
        for (int i = 0; i < bricks.Length; i++)
            for (int k = 0; k < i; k++) bricks[i].box.Ignore(bricks[k].box);
    }

    protected override void OnPhysicsStep()
    {
        // Half the maximum length of the row of loose bricks, in units.
        const float MaxHalfLength = 8.6f;
        // Change of half the row's length at which the bricks are scaled again, in units.
        const float FitTolerance = .05f;
        if (blueprint.IsBuildComplete) return;
        float halfLength = MathF.Min((blueprint.ScreenRightBounds.X - blueprint.ScreenLeftBounds.X) / 2, MaxHalfLength);
        if (MathF.Abs(halfLength - fittedHalfLength) > FitTolerance)
        {
            fittedHalfLength = halfLength;
            ScaleToFit(2 * halfLength);
        }
        UpdateLooseBricks();
        spacing.MoveApart(looseBricks, middle: (blueprint.ScreenLeftBounds.X + blueprint.ScreenRightBounds.X) / 2, halfLength);
        for (int i = 0; i < looseBricks.Count; i++) SlideTowards(looseBricks[i], spacing.GetCentre(i));
    }

    /// <summary>Scales the loose bricks down to fit into a row of the given length, in units.</summary>
    void ScaleToFit(float rowLength)
    {
        const float MinScale = .1f;
        const float ScaleStep = .02f;
        for (float scale = 1; scale > MinScale; scale -= ScaleStep)
        {
            foreach (var brick in bricks) brick.LooseScale = LimitScale(brick.box.Size, scale);
            if (LooseBrickSpacing.GetTotalWidth(bricks) <= rowLength) return;
        }
    }

    /// <summary>Clamps the scale of a loose brick, so that it does not hide the base plate but is still easy to touch.</summary>
    static float LimitScale(Vector3 size, float scale)
    {
        float scaleBelowBase = MathF.Min(scale, MaxHeight / size.Y);
        float minScale = MinTouchSize / MathF.Max(size.X, size.Y);
        return MathF.Min(1, MathF.Max(scaleBelowBase, minScale));
    }

    void UpdateLooseBricks()
    {
        looseBricks.Clear();
        foreach (var brick in bricks)
            if (brick.IsLoose) looseBricks.Add(brick);
        looseBricks.Sort(static (brick, other) => brick.CentreX.CompareTo(other.CentreX));
    }

    /// <summary>Moves a loose brick towards its place in the row.</summary>
    /// <param name="targetX">X coordinate of the brick's place.</param>
    static void SlideTowards(ModelBrick brick, float targetX)
    {
        // Speed at which a loose brick slides to its place in the row, per unit of remaining distance.
        const float SlidingRate = 6;
        // Smallest distance and speed at which a brick does not count as resting, in units and in units per second.
        const float Tolerance = .02f;
        if (brick.kiroBrick.Rigidbody is not { IsDynamic: true } body) return;
        float distance = targetX - brick.CentreX;
        MoveTowardsRow(brick);
        if (body.FrozenAxes != UprightAxes) body.FrozenAxes = UprightAxes;
        bool isMoving = MathF.Abs(distance) > Tolerance || MathF.Abs(body.Velocity.X) > Tolerance;
        if (isMoving) body.Velocity = body.Velocity with { X = distance * SlidingRate };
    }

    static void MoveTowardsRow(ModelBrick brick)
    {
        // Speed at which loose bricks move out of the building towards the viewer, in units per second.
        const float ForwardSpeed = 9;
        // Distance behind the row at which a brick still counts as being in the row, in units.
        const float RowTolerance = .01f;
        var position = brick.Transform.Position;
        float rowZ = BrickBuilding.Instance.Transform.Position.Z;
        if (position.Z > rowZ + RowTolerance)
            brick.Transform.Position = position with { Z = MathF.Max(rowZ, position.Z - ForwardSpeed * Time.PhysicsStep) };
    }
}
