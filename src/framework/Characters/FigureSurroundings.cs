namespace Mobbi;

/// <summary>
/// Evaluates possible positions for a figure in the current frame: whether the figure may stand there, and how much of it would be visible.
/// Positions are given as offsets from the figure's current position.
/// </summary>
sealed class FigureSurroundings(IRepositionable figure, ScreenOcclusion body, Vector3 start, float screenMargin)
{
    /// <summary>Maximum fraction of a figure that another figure may cover if one stands clearly behind the other.</summary>
    public const float MaxOverlapBehind = .45f;

    /// <summary>
    /// Maximum fraction of a figure that another may cover on screen when they stand side by side. Kept small, because their models would
    /// intersect.
    /// </summary>
    const float MaxOverlapBeside = .2f;

    /// <summary>
    /// Tolerance for the check whether a position is on the screen and within the figure's bounds, in units. Compensates for rounding
    /// errors.
    /// </summary>
    const float PositionTolerance = .01f;

    /// <summary>
    /// Additional fraction of a figure that another one may cover at its current position if one stands clearly behind the other.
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
    /// Returns the fraction of a figure that other figures may cover, from 0 to 1. The fraction increases with the distance to the new
    /// position.
    /// </summary>
    public static float GetAcceptableOverlap(float distance)
    {
        const float OverlapPerUnit = .1f;
        return MathF.Min(MaxOverlapBeside + OverlapPerUnit * distance, MaxOverlapBehind);
    }

    /// <summary>Whether the figure may stand at an offset: on the screen, on walkable ground, within its bounds and not in water.</summary>
    public bool IsAllowed(Vector3 offset)
    {
        var position = start + offset;
        var permittedPosition = figure.ClampToBounds(camera.ClampToView(position, margin));
        if (Vector3.Distance(permittedPosition, position) > PositionTolerance) return false;
        bool isCutOffByLowerScreenEdge = offset.Z < 0 && camera.ToScreen(position).Y < 0;
        return !isCutOffByLowerScreenEdge && ground.IsReachable(position);
    }

    /// <summary>
    /// Returns the maximum overlap between this figure at an offset and any other figure. The overlap is a fraction of the covered figure,
    /// from 0 to 1.
    /// </summary>
    public float GetMaxOverlap(Vector3 offset)
    {
        if (IsStart(offset)) return others.Select(GetOverlapAtStart).DefaultIfEmpty().Max();
        var movedBody = body.MovedBy(offset);
        return others.Select(other => other.GetOverlap(movedBody)).DefaultIfEmpty().Max();
    }

    /// <summary>
    /// Whether an object such as a table blocks the position at an offset or the path to it. Other figures are ignored. Always false for
    /// the current position.
    /// </summary>
    public bool IsObstructed(Vector3 offset) =>
        !IsStart(offset) && (obstacles.IsPlaceTaken(offset) || obstacles.IsPathBlocked(offset));

    /// <summary>
    /// Returns the visible fraction of the figure at an offset, from 0 to 1, and whether it is sufficient. At its current position, a third
    /// is sufficient and draggable objects are ignored. A new position requires two thirds.
    /// </summary>
    /// <param name="inFullView">Whether the stricter conditions for new positions also apply to the current position.</param>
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
