namespace Mobbi;

/// <summary>
/// Rates positions to which a character could move: whether it may stand there, and how much of it would be visible. All positions are
/// offsets from the character's current position. Valid for a single frame.
/// </summary>
sealed class FigureSurroundings(IRepositionable figure, ScreenOcclusion body, Vector3 start, float screenMargin)
{
    /// <summary>Maximum overlap of two characters on-screen if one stands clearly behind the other, as a fraction from 0 to 1.</summary>
    public const float MaxOverlapBehind = .45f;

    /// <summary>
    /// Maximum overlap of two characters on-screen if they stand side by side, as a fraction from 0 to 1. Kept small, because their models
    /// would intersect.
    /// </summary>
    const float MaxOverlapBeside = .2f;

    /// <summary>Rounding tolerance for checking that a position is on-screen and within the character's bounds, in units.</summary>
    const float PositionTolerance = .01f;

    /// <summary>
    /// Extra overlap allowed at the character's current position if one character stands clearly behind the other, as a fraction from 0 to
    /// 1.
    /// </summary>
    const float ToleranceAtStart = MaxOverlapBehind - MaxOverlapBeside;

    readonly Camera camera = Camera.GetCameraOf(figure.Transform);

    // Minimum distance between the figure and the left and right edges of the screen, in units.
    readonly float margin = MathF.Max(body.Width / 2, screenMargin);
    readonly List<ScreenOcclusion> others = ScreenOcclusion.CreateForOthers(Scenes.FindAll<IRepositionable>(), figure);

    readonly PermittedGround ground = new(figure, start);
    readonly ObstacleCheck obstacles = new(body.TotalBounds);

    public bool IsStartOnScreen => camera.ClampToView(start, -margin) == start;

    /// <summary>
    /// Returns the maximum acceptable overlap with other characters, from 0 to 1. The farther away the new position, the more overlap is
    /// accepted.
    /// </summary>
    public static float GetAcceptableOverlap(float distance)
    {
        const float OverlapPerUnit = .1f;
        return MathF.Min(MaxOverlapBeside + OverlapPerUnit * distance, MaxOverlapBehind);
    }

    /// <summary>Whether the character may stand at an offset: on-screen, on walkable ground, within its bounds and not in water.</summary>
    public bool IsAllowed(Vector3 offset)
    {
        var position = start + offset;
        var permittedPosition = figure.ClampToBounds(camera.ClampToView(position, margin));
        if (Vector3.Distance(permittedPosition, position) > PositionTolerance) return false;
        bool isCutOffByLowerScreenEdge = offset.Z < 0 && camera.ToScreen(position).Y < 0;
        return !isCutOffByLowerScreenEdge && ground.IsReachable(position);
    }

    /// <summary>
    /// Returns the largest overlap on-screen between the character at an offset and any other character, as a fraction of the covered one
    /// from 0 to 1.
    /// </summary>
    public float GetMaxOverlap(Vector3 offset)
    {
        if (IsStart(offset)) return others.Select(GetOverlapAtStart).DefaultIfEmpty().Max();
        var movedBody = body.MovedBy(offset);
        return others.Select(other => other.GetOverlap(movedBody)).DefaultIfEmpty().Max();
    }

    /// <summary>
    /// Whether an object such as a table blocks the position at an offset or the way there. Ignores other characters. The current position
    /// is only blocked by loose items.
    /// </summary>
    public bool IsObstructed(Vector3 offset) =>
        IsStart(offset) ? obstacles.IsInLooseItem() : obstacles.IsPlaceTaken(offset) || obstacles.IsPathBlocked(offset);

    /// <summary>
    /// Returns the visible fraction of the character at an offset, from 0 to 1, and whether it is sufficient. To stay at the current
    /// position, a third is enough and draggable objects in front are ignored. A new position requires two thirds.
    /// </summary>
    /// <param name="inFullView">Whether the stricter rules for new positions also apply to the current position.</param>
    public (float Fraction, bool IsSufficient) MeasureVisibility(Vector3 offset, bool inFullView)
    {
        const float SufficientToStay = 1 / 3f;
        const float SufficientToMove = 2 / 3f;
        bool maySimplyStay = IsStart(offset) && !inFullView;
        float sufficientFraction = maySimplyStay ? SufficientToStay : SufficientToMove;
        var view = new FigureVisibility(camera, others, ignoresDraggables: maySimplyStay);
        float visibleFraction = view.GetVisibleFraction(body.MovedBy(offset).TotalBounds);
        return (visibleFraction, visibleFraction >= sufficientFraction);
    }

    static bool IsStart(Vector3 offset) => offset == default;

    // Returns the overlap at the start position, where figures far in front or behind are ignored, and a larger overlap is accepted if the
    // figures do not touch.
    float GetOverlapAtStart(ScreenOcclusion other)
    {
        if (!other.IsNear(body)) return 0;
        float tolerance = other.IsApartFrom(body) ? ToleranceAtStart : 0;
        return other.GetOverlap(body) - tolerance;
    }
}
