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

    /// <summary>Maximum distance between an allowed position and the permitted area, in units. Compensates for rounding errors.</summary>
    const float PositionTolerance = .01f;

    static readonly List<Collider> overlappedColliders = SceneCollections.CreateList<Collider>();

    readonly Camera camera = Camera.GetCameraOf(figure.Transform);

    // Minimum distance between the figure and the left and right edges of the screen, in units.
    readonly float margin = MathF.Max(body.Width / 2, screenMargin);
    readonly List<ScreenOcclusion> others = ScreenOcclusion.CreateForOthers(Scenes.FindAll<IRepositionable>(), figure);

    readonly PermittedGround ground = new(figure, start);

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
        if (Vector3.Distance(figure.ClampToBounds(camera.ClampToView(position, margin)), position) > PositionTolerance) return false;
        bool isCutOffByLowerScreenEdge = offset.Z < 0 && camera.ToScreen(position).Y < 0;
        return !isCutOffByLowerScreenEdge && ground.IsReachable(position);
    }

    /// <summary>
    /// Returns the maximum overlap between this figure at an offset and any other figure. The overlap is a fraction of the covered figure,
    /// from 0 to 1.
    /// </summary>
    public float GetMaxOverlap(Vector3 offset)
    {
        var movedBody = body.MovedBy(offset);
        var overlaps = others.Select(other => IsStart(offset) ? GetOverlapAtStart(other) : other.GetOverlap(movedBody));
        return overlaps.DefaultIfEmpty().Max();
    }

    /// <summary>
    /// Whether an object such as a table blocks the position at an offset or the path to it. Other figures are ignored. Always false for
    /// the current position.
    /// </summary>
    public bool IsObstructed(Vector3 offset)
    {
        if (IsStart(offset)) return false;
        const float PathWidth = .1f;
        // Only the inner part of the figure must be free.
        var innerFraction = new Vector3(.5f, .75f, .5f);
        var bounds = body.TotalBounds;
        var size = bounds.Max - bounds.Min;
        // Ignore colliders that reach above the figure's head, such as the walls of a room.
        bool isPlaceTaken = Overlaps(offset, size * innerFraction, Quaternion.Identity, pointInIgnoredObjects: bounds.Max);
        return isPlaceTaken || IsPathBlocked();

        // Ignores colliders around the figure's centre, because it may always leave its current position.
        bool IsPathBlocked()
        {
            var pathSize = new Vector3(PathWidth, size.Y / 2, offset.Length());
            return Overlaps(offset / 2, pathSize, Angle.LookRotation(offset), pointInIgnoredObjects: bounds.Centre);
        }

        bool Overlaps(Vector3 boxOffset, Vector3 boxSize, Quaternion rotation, Vector3 pointInIgnoredObjects)
        {
            Physics.FindOverlaps(bounds.Centre + boxOffset, boxSize, rotation, overlappedColliders);
            return overlappedColliders.Exists(collider =>
                collider.Bounds.DistanceTo(pointInIgnoredObjects) > 0 && collider.GetInParents<IRepositionable>() is null);
        }
    }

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
        var view = new FigureVisibility(camera, others, ignoresDraggables: maySimplyStay);
        float visibleFraction = view.GetVisibleFraction(body.MovedBy(offset).TotalBounds);
        return (visibleFraction, visibleFraction >= (maySimplyStay ? SufficientToStay : SufficientToMove));
    }

    static bool IsStart(Vector3 offset) => offset == default;

    // Returns the overlap at the start position, where figures far in front or behind are ignored, and a larger overlap is accepted if the
    // figures do not touch.
    float GetOverlapAtStart(ScreenOcclusion other)
    {
        if (!other.IsNear(body)) return 0;
        float tolerance = other.IsApartFrom(body) ? MaxOverlapBehind - MaxOverlapBeside : 0;
        return other.GetOverlap(body) - tolerance;
    }
}
