namespace Mobbi.CreativeBuilding;

/// <summary>
/// Keeps the loose bricks of a model side by side before the board, so small that all have room: none covers another one, the board or the
/// people. They move no further than they must, so that a finger finds them where they were.
/// </summary>
public sealed class LooseRow : Component
{
    /// <summary>Units that a finger can hit. No brick shrinks below that.</summary>
    public const float MinTouchSize = 1;

    /// <summary>In units: the air between two bricks, and half the longest row.⧉2</summary>
    const float Gap = .14f;
    const float MaxHalfLength = 8.6f;

    /// <summary>No brick stays so high that it hides the board.</summary>
    const float MaxHeight = 1.75f;

    /// <summary>How many times its way to go a brick makes in a second, and the units a second at which it comes forward.⧉2</summary>
    const float Sliding = 6;
    const float ForwardSpeed = 9;

    public BuildBlueprint model = null!;

    public ModelBrick[] bricks = [];

    readonly List<ModelBrick> row = [];
    float[] fromLeft = [];
    float fittedFor;

    protected override void OnStarted()
    {
        fromLeft = new float[bricks.Length];
        foreach (var (one, index) in bricks.Select(static (brick, index) => (brick, index)))
            foreach (var other in bricks[..index]) one.box.Ignore(other.box);
    }

    protected override void OnPhysicsStep()
    {
        if (model.IsBuildComplete) return;
        float half = MathF.Min((model.ScreenRightBounds.X - model.ScreenLeftBounds.X) / 2, MaxHalfLength);
        if (MathF.Abs(half - fittedFor) > .05f) Fit(fittedFor = half);
        row.Clear();
        foreach (var brick in bricks)
            if (brick.IsLoose) row.Add(brick);
        row.Sort(static (one, other) => CentreOf(one).CompareTo(CentreOf(other)));
        Arrange((model.ScreenLeftBounds.X + model.ScreenRightBounds.X) / 2, half);
    }

    static float WidthOf(ModelBrick brick) => brick.box.Size.X * brick.LooseScale + Gap;

    static float CentreOf(ModelBrick brick) => brick.Transform.Position.X + brick.box.Centre.X * brick.LooseScale;

    static void Slide(ModelBrick brick, float to)
    {
        if (brick.brick.Rigidbody is not { IsDynamic: true } body) return;
        var position = brick.Transform.Position;
        float way = to - CentreOf(brick);
        float depth = BrickBuilding.Instance.Transform.Position.Z;
        if (position.Z > depth + .01f) brick.Transform.Position =
            position with { Z = MathF.Max(depth, position.Z - ForwardSpeed * Time.PhysicsStep) };
        // Whatever lies on its head is hard to recognise.
        if (body.FrozenAxes != (Axes.Depth | Axes.TurnZ)) body.FrozenAxes = Axes.Depth | Axes.TurnZ;
        if (MathF.Abs(way) > .02f || MathF.Abs(body.Velocity.X) > .02f) body.Velocity = body.Velocity with { X = way * Sliding };
    }

    void Fit(float half)
    {
        for (float progress = 1; progress > .1f; progress -= .02f)
        {
            float length = 0;
            foreach (var brick in bricks)
            {
                var size = brick.box.Size;
                brick.LooseScale =
                    MathF.Min(1, MathF.Max(MathF.Min(progress, MaxHeight / size.Y), MinTouchSize / MathF.Max(size.X, size.Y)));
                length += WidthOf(brick);
            }
            if (length <= 2 * half) return;
        }
    }

    // They are pushed apart from the left and from the right; half-way between the two they are apart too.
    void Arrange(float middle, float half)
    {
        float edge = middle - half;
        float rest = 0;
        foreach (var brick in row) rest += WidthOf(brick);
        for (int i = 0; i < row.Count; i++)
        {
            float left = MathF.Min(MathF.Max(CentreOf(row[i]) - WidthOf(row[i]) / 2, edge), middle + half - rest);
            fromLeft[i] = left + WidthOf(row[i]) / 2;
            edge = left + WidthOf(row[i]);
            rest -= WidthOf(row[i]);
        }
        edge = middle + half;
        foreach (var brick in row) rest += WidthOf(brick);
        for (int i = row.Count - 1; i >= 0; i--)
        {
            float right = MathF.Max(MathF.Min(CentreOf(row[i]) + WidthOf(row[i]) / 2, edge), middle - half + rest);
            edge = right - WidthOf(row[i]);
            rest -= WidthOf(row[i]);
            Slide(row[i], (fromLeft[i] + right - WidthOf(row[i]) / 2) / 2);
        }
    }
}
