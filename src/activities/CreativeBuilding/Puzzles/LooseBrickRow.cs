namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component that keeps the loose bricks of a model in a row in front of the base plate. The bricks shrink until they do not cover each
/// other, the base plate or the characters. They move as little as possible, so that the player finds them where they were.
/// </summary>
public sealed class LooseBrickRow : Component
{
    /// <summary>Minimum size for a loose brick to be easy to touch, in units.</summary>
    public const float MinTouchSize = 1;

    /// <summary>Distance between two neighbouring bricks in the row, in units.</summary>
    const float BrickGap = .14f;

    /// <summary>Half the maximum length of the row of loose bricks, in units.</summary>
    const float MaxHalfLength = 8.6f;

    /// <summary>Maximum height of a loose brick at which it does not hide the base plate, in units.</summary>
    const float MaxHeight = 1.75f;

    /// <summary>Speed at which a loose brick slides to its place in the row, per unit of remaining distance.</summary>
    const float SlidingRate = 6;

    /// <summary>Speed at which loose bricks move out of the building towards the viewer, in units per second.</summary>
    const float ForwardSpeed = 9;

    /// <summary>Frozen axes of loose bricks. The bricks stay upright, because they are hard to recognise upside down.</summary>
    const Axes UprightAxes = Axes.OutOfPlane | Axes.RotateZ;

    /// <summary>Change of half the row's length at which the bricks are scaled again, in units.</summary>
    const float FitTolerance = .05f;

    /// <summary>Distance behind the row at which a brick still counts as being in the row, in units.</summary>
    const float RowTolerance = .01f;

    public BuildBlueprint model = null!;

    public ModelBrick[] bricks = [];

    /// <summary>Loose bricks of the model, from left to right.</summary>
    readonly List<ModelBrick> looseBricks = [];

    /// <summary>X coordinates of the loose bricks' centres if overlaps are resolved by pushing bricks to the right.</summary>
    float[] centresPushedRight = [];

    /// <summary>X coordinates of the loose bricks' centres if overlaps are resolved by pushing bricks to the left.</summary>
    float[] centresPushedLeft = [];

    /// <summary>Half the length of the row for which the scale of the loose bricks was last computed, in units.</summary>
    float fittedHalfLength;

    protected override void OnStarted()
    {
        centresPushedRight = new float[bricks.Length];
        centresPushedLeft = new float[bricks.Length];
        // Loose bricks do not collide with each other.
        for (int i = 0; i < bricks.Length; i++)
            for (int k = 0; k < i; k++) bricks[i].box.Ignore(bricks[k].box);
    }

    protected override void OnPhysicsStep()
    {
        if (model.IsBuildComplete) return;
        float halfLength = MathF.Min((model.ScreenRightBounds.X - model.ScreenLeftBounds.X) / 2, MaxHalfLength);
        if (MathF.Abs(halfLength - fittedHalfLength) > FitTolerance)
        {
            fittedHalfLength = halfLength;
            ScaleToFit(2 * halfLength);
        }
        FindLooseBricks();
        ArrangeBricks((model.ScreenLeftBounds.X + model.ScreenRightBounds.X) / 2, halfLength);
    }

    /// <summary>Scales down the loose bricks until they fit into a row of the given length, in units.</summary>
    void ScaleToFit(float rowLength)
    {
        const float MinScale = .1f;
        const float ScaleStep = .02f;
        for (float scale = 1; scale > MinScale; scale -= ScaleStep)
        {
            foreach (var brick in bricks) brick.LooseScale = LimitScale(brick.box.Size, scale);
            if (GetTotalWidth(bricks) <= rowLength) return;
        }
    }

    /// <summary>Limits the scale of a loose brick: it must not hide the base plate, but must be large enough to touch.</summary>
    static float LimitScale(Vector3 size, float scale)
    {
        float scaleBelowBase = MathF.Min(scale, MaxHeight / size.Y);
        float minScale = MinTouchSize / MathF.Max(size.X, size.Y);
        return MathF.Min(1, MathF.Max(scaleBelowBase, minScale));
    }

    void FindLooseBricks()
    {
        looseBricks.Clear();
        foreach (var brick in bricks)
            if (brick.IsLoose) looseBricks.Add(brick);
        looseBricks.Sort(static (brick, other) => GetCentre(brick).CompareTo(GetCentre(other)));
    }

    /// <summary>
    /// Moves overlapping bricks in the row apart. Each brick moves to the average of two solutions: one pushes bricks to the right, and one
    /// to the left.
    /// </summary>
    /// <param name="middle">X coordinate of the row's centre.</param>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    void ArrangeBricks(float middle, float halfLength)
    {
        PushApart(centresPushedRight, middle, halfLength, direction: 1);
        PushApart(centresPushedLeft, middle, halfLength, direction: -1);
        for (int i = 0; i < looseBricks.Count; i++) SlideTowards(looseBricks[i], (centresPushedRight[i] + centresPushedLeft[i]) / 2);
    }

    /// <summary>Computes positions without overlaps for the loose bricks, by pushing them in one direction.</summary>
    /// <param name="centres">Receives the x coordinates of the bricks' centres.</param>
    /// <param name="direction">Direction in which the bricks are pushed: 1 for right, -1 for left.</param>
    /// <param name="middle">X coordinate of the row's centre.</param>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    void PushApart(float[] centres, float middle, float halfLength, int direction)
    {
        // Positions are measured in the direction in which the bricks are pushed.
        float rowEnd = direction * middle + halfLength;
        float minStart = direction * middle - halfLength;
        float remainingWidth = GetTotalWidth(looseBricks);
        for (int step = 0; step < looseBricks.Count; step++)
        {
            int i = direction > 0 ? step : looseBricks.Count - 1 - step;
            float width = GetWidth(looseBricks[i]);
            float start = MathF.Max(direction * GetCentre(looseBricks[i]) - width / 2, minStart);
            start = MathF.Min(start, rowEnd - remainingWidth);
            centres[i] = direction * (start + width / 2);
            minStart = start + width;
            remainingWidth -= width;
        }
    }

    /// <summary>Moves a loose brick towards its place in the row.</summary>
    /// <param name="targetX">X coordinate of the brick's place.</param>
    static void SlideTowards(ModelBrick brick, float targetX)
    {
        // Smallest distance and speed at which a brick does not count as resting, in units and in units per second.
        const float Tolerance = .02f;
        if (brick.kiroBrick.Rigidbody is not { IsDynamic: true } body) return;
        float distance = targetX - GetCentre(brick);
        MoveTowardsRow(brick);
        if (body.FrozenAxes != UprightAxes) body.FrozenAxes = UprightAxes;
        bool isMoving = MathF.Abs(distance) > Tolerance || MathF.Abs(body.Velocity.X) > Tolerance;
        if (isMoving) body.Velocity = body.Velocity with { X = distance * SlidingRate };
    }

    static void MoveTowardsRow(ModelBrick brick)
    {
        var position = brick.Transform.Position;
        float rowZ = BrickBuilding.Instance.Transform.Position.Z;
        if (position.Z > rowZ + RowTolerance)
            brick.Transform.Position = position with { Z = MathF.Max(rowZ, position.Z - ForwardSpeed * Time.PhysicsStep) };
    }

    static float GetCentre(ModelBrick brick) => brick.Transform.Position.X + brick.box.Centre.X * brick.LooseScale;

    static float GetWidth(ModelBrick brick) => brick.box.Size.X * brick.LooseScale + BrickGap;

    static float GetTotalWidth(IReadOnlyList<ModelBrick> bricks)
    {
        float width = 0;
        for (int i = 0; i < bricks.Count; i++) width += GetWidth(bricks[i]);
        return width;
    }
}
