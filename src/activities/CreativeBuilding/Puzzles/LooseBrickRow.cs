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

    /// <summary>X coordinates of the bricks' centres after overlapping bricks have been pushed apart from left to right.</summary>
    float[] centresFromLeft = [];

    /// <summary>Half the length of the row for which the scale of the loose bricks was last computed, in units.</summary>
    float fittedHalfLength;

    protected override void OnStarted()
    {
        centresFromLeft = new float[bricks.Length];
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
            ScaleToFit(halfLength);
        }
        looseBricks.Clear();
        foreach (var brick in bricks)
            if (brick.IsLoose) looseBricks.Add(brick);
        looseBricks.Sort(static (brick, other) => GetCentre(brick).CompareTo(GetCentre(other)));
        ArrangeBricks((model.ScreenLeftBounds.X + model.ScreenRightBounds.X) / 2, halfLength);
    }

    static float GetWidth(ModelBrick brick) => brick.box.Size.X * brick.LooseScale + BrickGap;

    static float GetCentre(ModelBrick brick) => brick.Transform.Position.X + brick.box.Centre.X * brick.LooseScale;

    /// <summary>Moves a loose brick towards its place in the row.</summary>
    /// <param name="targetX">X coordinate of the brick's place.</param>
    static void SlideTowards(ModelBrick brick, float targetX)
    {
        if (brick.kiroBrick.Rigidbody is not { IsDynamic: true } body) return;
        float distance = targetX - GetCentre(brick);
        MoveTowardsRow(brick);
        if (body.FrozenAxes != UprightAxes) body.FrozenAxes = UprightAxes;
        // Smallest distance and speed at which a brick does not count as resting, in units and in units per second.
        const float Tolerance = .02f;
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

    /// <summary>Scales the loose bricks down until all of them fit into the row.</summary>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    void ScaleToFit(float halfLength)
    {
        const float MinScale = .1f;
        const float ScaleStep = .02f;
        for (float scale = 1; scale > MinScale; scale -= ScaleStep)
        {
            ApplyScale(scale);
            if (GetRowLength() <= 2 * halfLength) return;
        }
    }

    /// <summary>Scales all bricks, but none so far that it hides the base plate or is hard to touch.</summary>
    void ApplyScale(float scale)
    {
        foreach (var brick in bricks)
        {
            var size = brick.box.Size;
            float scaleBelowBase = MathF.Min(scale, MaxHeight / size.Y);
            float minScale = MinTouchSize / MathF.Max(size.X, size.Y);
            brick.LooseScale = MathF.Min(1, MathF.Max(scaleBelowBase, minScale));
        }
    }

    /// <summary>Returns the length of a row of all bricks.</summary>
    float GetRowLength()
    {
        float length = 0;
        foreach (var brick in bricks) length += GetWidth(brick);
        return length;
    }

    /// <summary>
    /// Separates overlapping bricks in the row. They are pushed apart once from left to right and once from right to left, and the average
    /// of both results has no overlaps either.
    /// </summary>
    /// <param name="middle">X coordinate of the row's centre.</param>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    void ArrangeBricks(float middle, float halfLength)
    {
        float rowStart = middle - halfLength;
        float rowEnd = middle + halfLength;
        float minLeft = rowStart;
        float remainingWidth = 0;
        foreach (var brick in looseBricks) remainingWidth += GetWidth(brick);
        for (int i = 0; i < looseBricks.Count; i++)
        {
            var brick = looseBricks[i];
            float width = GetWidth(brick);
            float left = MathF.Min(MathF.Max(GetCentre(brick) - width / 2, minLeft), rowEnd - remainingWidth);
            centresFromLeft[i] = left + width / 2;
            minLeft = left + width;
            remainingWidth -= width;
        }

        float maxRight = rowEnd;
        foreach (var brick in looseBricks) remainingWidth += GetWidth(brick);
        for (int i = looseBricks.Count - 1; i >= 0; i--)
        {
            var brick = looseBricks[i];
            float width = GetWidth(brick);
            float right = MathF.Max(MathF.Min(GetCentre(brick) + width / 2, maxRight), rowStart + remainingWidth);
            maxRight = right - width;
            remainingWidth -= width;
            SlideTowards(brick, (centresFromLeft[i] + right - width / 2) / 2);
        }
    }
}
