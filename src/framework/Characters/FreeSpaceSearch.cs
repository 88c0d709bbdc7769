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

    /// <summary>Maximum number of positions that the search tests per frame, to limit the time that it takes.</summary>
    const int CandidatesPerFrame = 21;

    // All offsets that the search for a free position tests, from near to far, in one batch per frame. Each batch begins with the current
    // position, which may have become free.
    static readonly Vector3[][] offsetBatches = CreateOffsetBatches();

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
            search.Test(offsets);
            if (search.IsOver) break;
            yield return Wait.NextFrame;
        }
        foreach (var wait in new StepAsideWalk(figure, search.Start, search.BestPosition).Run()) yield return wait;
    }

    /// <summary>Whether a figure largely overlaps any other figure on the screen.</summary>
    public static bool OverlapsAnyone(IRepositionable figure, IEnumerable<IRepositionable> others) =>
        ScreenOcclusion.CreateFor(figure) is { } body && body.IsOnScreen
        && ScreenOcclusion.CreateForOthers(others, figure).Exists(other =>
            other.IsNear(body) && other.GetOverlap(body) > FigureSurroundings.MaxOverlapBehind);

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

    /// <summary>Search for a free position around a figure, which takes several frames.</summary>
    sealed class Search(IRepositionable figure, bool inFullView, bool isReturning)
    {
        /// <summary>Penalty per unit of walking distance to a free position, on the same scale as the overlap fraction (0 to 1).</summary>
        const float DistancePenalty = .03f;

        /// <summary>Minimum distance between a free position and the left and right edges of the screen, in units.</summary>
        const float ScreenMargin = .5f;

        float minPenalty = float.PositiveInfinity;

        /// <summary>Whether a good position was found, or the search cannot succeed.</summary>
        public bool IsOver { get; private set; }

        public Vector3 Start { get; } = figure.Transform.Position;

        /// <summary>Position with the lowest penalty so far. Used if no position is good.</summary>
        public Vector3 BestPosition { get; private set; } = isReturning
            ? Camera.GetCameraOf(figure.Transform).ClampToView(figure.Transform.Position, ScreenMargin) : figure.Transform.Position;

        /// <summary>Tests a batch of offsets from the figure's position, until a good one is found.</summary>
        public void Test(Vector3[] offsets)
        {
            if (ScreenOcclusion.CreateFor(figure) is not { } body)
            {
                IsOver = true;
                return;
            }
            var surroundings = new FigureSurroundings(figure, body, Start, ScreenMargin);
            // The figure may have left the screen in the meantime. If so, it must not be brought back.
            IsOver = !isReturning && !surroundings.IsStartOnScreen;
            for (int i = 0; i < offsets.Length && !IsOver; i++) Test(offsets[i], surroundings);
        }

        // Stores the position at an offset if it is the best one so far. Ends the search if the position is good.
        void Test(Vector3 offset, FigureSurroundings surroundings)
        {
            if (!surroundings.IsAllowed(offset)) return;
            float distance = offset.Length();
            float overlap = surroundings.GetMaxOverlap(offset);
            bool isFree = overlap <= FigureSurroundings.GetAcceptableOverlap(distance);
            // The remaining tests are slow and can only make the result worse.
            if (!isFree && !IsBest(overlap)) return;
            if (surroundings.IsObstructed(offset)) return;

            var visibility = surroundings.MeasureVisibility(offset, inFullView);
            IsOver = isFree && visibility.IsSufficient;
            float hiddenFraction = MathF.Max(overlap, 1 - visibility.Fraction);
            if (!IsOver && !IsBest(hiddenFraction)) return;
            BestPosition = Start + offset;
            minPenalty = GetPenalty(hiddenFraction);

            bool IsBest(float hidden) => GetPenalty(hidden) < minPenalty;

            float GetPenalty(float hidden) => hidden + DistancePenalty * distance;
        }
    }
}
