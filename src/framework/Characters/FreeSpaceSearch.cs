namespace Mobbi;

/// <summary>
/// Moves a figure that was put down on the floor to the nearest position where it is visible and can be touched: to the side or towards the
/// camera, away from other figures and from behind furniture. If there is no free position, the one with the least overlap is chosen. The
/// figure never moves into or through objects, onto water, or off its ground.
/// </summary>
public static class FreeSpaceSearch
{
    /// <summary>How long the search for a free position waits for the figure to land and turn, in seconds.</summary>
    const float Timeout = 4;

    /// <summary>Speed at which a figure walks to a free position, in units per second.</summary>
    const float Speed = 3;

    /// <summary>Speed at which a figure turns before it walks to a free position, in degrees per second.</summary>
    const float TurnSpeed = 540;

    /// <summary>
    /// Maximum distance that a figure walks sideways to a free position, in units. For longer distances, it turns and walks forward.
    /// </summary>
    const float MaxSideStep = 2;

    /// <summary>Minimum distance between a free position and the left and right edges of the screen, in units.</summary>
    const float ScreenMargin = .5f;

    /// <summary>Maximum fraction of a figure that another figure may cover if one stands clearly behind the other.</summary>
    const float MaxOverlapBehind = .45f;

    /// <summary>
    /// Maximum fraction of a figure that another may cover on screen when they stand side by side. Kept small, because their models would
    /// intersect.
    /// </summary>
    const float MaxOverlapBeside = .2f;

    /// <summary>Amount by which the accepted overlap between two figures grows with each unit of walking distance.</summary>
    const float OverlapPerUnit = .1f;

    /// <summary>
    /// Penalty per unit of walking distance to a free position, expressed as the fraction of overlap that would count the same.
    /// </summary>
    const float DistancePenalty = .03f;

    /// <summary>
    /// Number of sample points per axis that test whether a figure is visible. One visible row is enough for a figure to stay where it is,
    /// but a new position requires two.
    /// </summary>
    const int ProbesPerAxis = 3;

    /// <summary>Maximum number of positions that the search tests per frame, to limit the time that it takes.</summary>
    const int CandidatesPerFrame = 21;

    /// <summary>Distance between two positions up to which they count as the same, in units.</summary>
    const float PositionTolerance = .01f;

    // All offsets that the search for a free position tests, from near to far, in one batch per frame. Each batch begins with the current
    // position, which may have become free.
    static readonly Vector3[][] offsetBatches = CreateOffsetBatches();

    static readonly List<Collider> overlappedColliders = SceneCollections.CreateList<Collider>();

    // Target positions of all figures that are currently moving to a free position.
    static readonly Dictionary<IRepositionable, Vector3> targets = [];

    static FreeSpaceSearch() => World.Ended += targets.Clear;

    /// <summary>Coroutine that waits until a figure is idle, and then walks it to the nearest free position.</summary>
    /// <param name="inFullView">Whether positions hidden behind draggable objects also count as taken. Intended for figures that the player
    /// has not placed.</param>
    /// <param name="isReturning">Whether the figure is off the screen because the window has been resized, and must return. Other figures
    /// off the screen stay there.</param>
    public static IEnumerator<Wait> MoveToFreeSpace(IRepositionable figure, bool inFullView = false, bool isReturning = false)
    {
        double end = Time.Now + Timeout;
        // Overlaps on the screen can only be determined while the camera is at rest.
        while (!figure.CanStepAside || CameraEffects.Instance is { IsAtRest: false })
        {
            if (Time.Now > end) yield break;
            yield return Wait.NextFrame;
        }
        // The figure must not follow the camera to the next sub-scene.
        if (TransitionSystem.Instance.AliveOrNull() is { transitionInProgress: true }) yield break;
        var search = new Search(figure, inFullView, isReturning);
        foreach (var offsets in offsetBatches)
        {
            if (search.TryOffsets(offsets)) break;
            yield return Wait.NextFrame;
        }
        foreach (var wait in Walk(figure, search.Start, search.BestPosition)) yield return wait;
    }

    /// <summary>Whether a figure largely overlaps any other figure on the screen.</summary>
    public static bool OverlapsAnyone(IRepositionable figure, IEnumerable<IRepositionable> people)
    {
        if (ScreenOcclusion.CreateFor(figure) is not { } body) return false;
        var centre = body.TotalBounds.Centre;
        bool isOnScreen = Camera.GetCameraOf(figure.Transform).ClampToView(centre, margin: 0) == centre;
        return isOnScreen && GetOcclusions(people, figure).Exists(other => other.IsNear(body) && other.GetOverlap(body) > MaxOverlapBehind);
    }

    static Vector3[][] CreateOffsetBatches()
    {
        const float GridSpacing = .4f;
        const int MaxSideSteps = 25;
        const int MaxForwardSteps = 11;
        var offsets =
            from side in Enumerable.Range(-MaxSideSteps, 2 * MaxSideSteps + 1)
            from forward in Enumerable.Range(0, MaxForwardSteps + 1)
            let offset = new Vector3(side, 0, -forward) * GridSpacing
            where offset != default
            orderby offset.Length()
            select offset;
        return [.. offsets.Chunk(CandidatesPerFrame).Select(static batch => (Vector3[])[default, .. batch])];
    }

    // Walks a figure from its current position to a destination. Ends early when other code moves the figure. A figure that stops to laugh
    // or wave continues afterwards.
    static IEnumerable<Wait> Walk(IRepositionable figure, Vector3 position, Vector3 destination)
    {
        var path = destination - position;
        var initialRotation = figure.Transform.Rotation;
        var walkRotation = path.Length() > MaxSideStep ? Angle.LookRotation(path) : initialRotation;
        try
        {
            targets[figure] = destination;
            while (position != destination && Vector3.Distance(position, figure.Transform.Position) < PositionTolerance)
            {
                bool canWalk = figure.CanStepAside;
                if (canWalk) position = Step(figure.Transform, position, destination, walkRotation, initialRotation);
                figure.AnimateSteps(canWalk ? Speed : 0);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            targets.Remove(figure);
            figure.AnimateSteps(0);
        }
    }

    // Moves a figure towards its destination by one frame, and returns its new position. During its last steps, the figure turns to its
    // final rotation.
    static Vector3 Step(Transform figure, Vector3 position, Vector3 destination, Quaternion walkRotation, Quaternion finalRotation)
    {
        bool isFarAway = Vector3.Distance(position, destination) > MaxSideStep / 2;
        var targetRotation = isFarAway ? walkRotation : finalRotation;
        var nextPosition = position.MoveToward(destination, Speed * Time.Delta);
        figure.SetPose(nextPosition, figure.Rotation.MoveToward(targetRotation, TurnSpeed * Time.Delta));
        return nextPosition;
    }

    // Returns the screen areas of all other figures. For figures that are being moved, the target position is used.
    static List<ScreenOcclusion> GetOcclusions(IEnumerable<IRepositionable> figures, IRepositionable except)
    {
        List<ScreenOcclusion> occlusions = [];
        foreach (var figure in figures)
        {
            if (figure == except || !figure.IsStationary) continue;
            if (ScreenOcclusion.CreateFor(figure) is not { } occlusion) continue;
            bool isMoving = targets.TryGetValue(figure, out var target);
            occlusions.Add(isMoving ? occlusion.MovedBy(target - figure.Transform.Position) : occlusion);
        }
        return occlusions;
    }

    // Whether a figure that moves by an offset would stand inside an object such as a table, or walk through one. Other figures are
    // ignored.
    static bool IsObstructed(Bounds body, Vector3 offset)
    {
        const float PathWidth = .1f;
        // Only the inner part of the figure must be free.
        var innerFraction = new Vector3(.5f, .75f, .5f);
        var size = body.Max - body.Min;
        // Ignore colliders that reach above the figure's head, such as the walls of a room.
        bool isPlaceTaken = Overlaps(offset, size * innerFraction, Quaternion.Identity, ignoredPoint: body.Max);
        return isPlaceTaken || IsPathBlocked();

        // Ignores colliders around the figure's centre, because it may always leave its current position.
        bool IsPathBlocked()
        {
            var pathSize = new Vector3(PathWidth, size.Y / 2, offset.Length());
            return Overlaps(offset / 2, pathSize, Angle.LookRotation(offset), ignoredPoint: body.Centre);
        }

        bool Overlaps(Vector3 boxOffset, Vector3 boxSize, Quaternion rotation, Vector3 ignoredPoint)
        {
            Physics.FindOverlaps(body.Centre + boxOffset, boxSize, rotation, overlappedColliders);
            return overlappedColliders.Exists(collider =>
                collider.Bounds.DistanceTo(ignoredPoint) > 0 && collider.GetInParents<IRepositionable>() is null);
        }
    }

    // Returns the number of test points on a figure that are not covered by other figures or by objects in front. Objects in the background
    // are ignored, and so are draggable objects if ignoresDraggables is set.
    static int CountVisibleProbes(Bounds body, List<ScreenOcclusion> others, Camera camera, bool ignoresDraggables)
    {
        return GetProbePoints(body, camera).Count(IsVisible);

        bool IsVisible(Vector3 probe) =>
            probe.Y > 0 && !others.Exists(other => other.Covers(probe))
            && !Pointers.FindHits(probe.AsVector2()).Any(hit => IsCover(hit, probe.Z));

        bool IsCover(PointerHit hit, float depth)
        {
            if (hit.IsSolid) return true;
            bool isInFront = hit.Layer >= camera.Depth && camera.ToScreen(hit.Point).Z < depth;
            if (!isInFront || hit.Object.GetInParents<IRepositionable>() is not null) return false;
            return Pointers.FindListener<IPointerListener>(hit.Object) is { } cover && !(ignoresDraggables && Pointers.CanBeDragged(cover));
        }
    }

    // Returns a grid of test points on a figure, in screen coordinates.
    static IEnumerable<Vector3> GetProbePoints(Bounds body, Camera camera)
    {
        for (int i = 0; i < ProbesPerAxis * ProbesPerAxis; i++)
        {
            var cell = new Vector3(i % ProbesPerAxis + .5f, i / ProbesPerAxis + .5f, ProbesPerAxis / 2f);
            yield return camera.ToScreen(body.Min + cell / ProbesPerAxis * (body.Max - body.Min));
        }
    }

    /// <summary>Search for a free position around a figure, which takes several frames.</summary>
    sealed class Search(IRepositionable figure, bool inFullView, bool isReturning)
    {
        float minPenalty = float.PositiveInfinity;

        public Vector3 Start { get; } = figure.Transform.Position;

        /// <summary>Position with the lowest penalty so far. Used if no position is good.</summary>
        public Vector3 BestPosition { get; private set; } = isReturning
            ? Camera.GetCameraOf(figure.Transform).ClampToView(figure.Transform.Position, ScreenMargin) : figure.Transform.Position;

        /// <summary>
        /// Tests a batch of offsets from the figure's position. Returns true if a good position was found, or if the search cannot succeed.
        /// </summary>
        public bool TryOffsets(Vector3[] offsets)
        {
            if (ScreenOcclusion.CreateFor(figure) is not { } body) return true;
            var test = new PositionTest(figure, body, Start, inFullView);
            // The figure has left the screen in the meantime, and must not be brought back.
            if (!isReturning && !test.IsStartOnScreen) return true;
            foreach (var offset in offsets)
            {
                if (test.Rate(offset, minPenalty) is not var (penalty, isAcceptable)) continue;
                BestPosition = Start + offset;
                minPenalty = penalty;
                if (isAcceptable) return true;
            }
            return false;
        }
    }

    /// <summary>Rates positions around a figure according to the state of the scene in the current frame.</summary>
    sealed class PositionTest(IRepositionable figure, ScreenOcclusion body, Vector3 start, bool inFullView)
    {
        readonly Camera camera = Camera.GetCameraOf(figure.Transform);

        // Minimum distance between the figure and the left and right edges of the screen, in units.
        readonly float margin = MathF.Max(body.Width / 2, ScreenMargin);
        readonly List<ScreenOcclusion> others = GetOcclusions(Scenes.FindAll<IRepositionable>(), figure);

        // Area on which the figure must stay, or null if it has already left the area.
        readonly WalkArea? ground = FindGround(figure, start);
        readonly List<ModelRenderer> forbiddenWaters = FindForbiddenWaters(figure, start);

        public bool IsStartOnScreen => camera.ClampToView(start, -margin) == start;

        /// <summary>
        /// Returns the penalty for moving the figure by an offset, and whether the new position is good. Returns null if the position is
        /// not allowed, or if it is not good and its penalty is not below the maximum.
        /// </summary>
        public (float Penalty, bool IsAcceptable)? Rate(Vector3 offset, float maxPenalty)
        {
            if (!IsAllowed(offset)) return null;
            bool isStart = offset == default;
            var movedBody = body.MovedBy(offset);
            float distance = offset.Length();
            float overlap = GetMaxOverlap(movedBody, isStart);
            bool isAcceptable = overlap <= GetMaxAcceptableOverlap(distance);
            if (!isAcceptable && overlap + DistancePenalty * distance >= maxPenalty) return null;
            if (!isStart && IsObstructed(body.TotalBounds, offset)) return null;

            var (hiddenFraction, isVisible) = RateVisibility(movedBody, isStart);
            isAcceptable &= isVisible;
            float penalty = MathF.Max(overlap, hiddenFraction) + DistancePenalty * distance;
            return !isAcceptable && penalty >= maxPenalty ? null : (penalty, isAcceptable);
        }

        static float GetMaxAcceptableOverlap(float distance) => MathF.Min(MaxOverlapBeside + OverlapPerUnit * distance, MaxOverlapBehind);

        // Returns the fraction of the figure that would be hidden at a position, and whether enough of it would be visible.
        (float HiddenFraction, bool IsVisible) RateVisibility(ScreenOcclusion movedBody, bool isStart)
        {
            bool ignoresDraggables = isStart && !inFullView;
            int visibleProbes = CountVisibleProbes(movedBody.TotalBounds, others, camera, ignoresDraggables);
            bool isVisible = visibleProbes >= (ignoresDraggables ? ProbesPerAxis : 2 * ProbesPerAxis);
            return (1 - visibleProbes / (float)(ProbesPerAxis * ProbesPerAxis), isVisible);
        }

        bool IsAllowed(Vector3 offset)
        {
            var position = start + offset;
            if (Vector3.Distance(figure.ClampToBounds(camera.ClampToView(position, margin)), position) > PositionTolerance) return false;
            bool isCutOffByLowerScreenEdge = offset.Z < 0 && camera.ToScreen(position).Y < 0;
            if (isCutOffByLowerScreenEdge || ground?.IsPathClear(start, position) == false) return false;
            return !forbiddenWaters.Exists(water => IsInWater(position, water));
        }

        float GetMaxOverlap(ScreenOcclusion movedBody, bool isStart)
        {
            var overlaps = others.Select(other => isStart ? GetOverlapAtStart(other) : other.GetOverlap(movedBody));
            return overlaps.DefaultIfEmpty().Max();
        }

        // Returns the overlap at the start position, where figures far in front or behind are ignored, and a larger overlap is accepted if
        // the figures do not touch.
        float GetOverlapAtStart(ScreenOcclusion other)
        {
            if (!other.IsNear(body)) return 0;
            return other.GetOverlap(body) - (other.IsApartFrom(body) ? MaxOverlapBehind - MaxOverlapBeside : 0);
        }

        static WalkArea? FindGround(IRepositionable figure, Vector3 start) =>
            WalkArea.FindFor(figure.Transform.Object.Scene) is { } area && area.IsFree(start) ? area : null;

        // Returns the waters that the figure must not enter. A figure that already stands in water may go anywhere.
        static List<ModelRenderer> FindForbiddenWaters(IRepositionable figure, Vector3 start)
        {
            var scene = figure.Transform.Object.Scene;
            var waters = Scenes.FindAll<ModelRenderer>()
                .FindAll(renderer => renderer.Role == RenderRole.Water && renderer.Object.Scene.SharesWorldWith(scene));
            return waters.Exists(water => IsInWater(start, water)) ? [] : waters;
        }

        static bool IsInWater(Vector3 position, ModelRenderer water) =>
            water.Bounds.DistanceTo(position with { Y = water.Bounds.Min.Y }) == 0;
    }
}
