namespace Mobbi;

/// <summary>
/// Moves a figure that was dropped on the floor to the nearest position where it is visible and can be touched: to the side or towards the
/// camera, away from other figures and from behind furniture. If there is no free position, the one with the least overlap is chosen. The
/// figure never moves into or through objects, onto water, or off its ground.
/// </summary>
public static class FreeSpaceSearch
{
    /// <summary>Maximum time that the search for a free position waits for the figure to land and turn, in seconds.</summary>
    const float Timeout = 4;

    /// <summary>Maximum number of positions that the search tests per frame. Limits the time per frame.</summary>
    const int CandidatesPerFrame = 21;

    // Offsets of all positions that the search tests besides the current one, from near to far, in one batch per frame.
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
        var search = new PositionSearch(figure, inFullView, isReturning);
        foreach (var offsets in offsetBatches)
        {
            search.TestBatch(offsets);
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
        return [.. offsets.Chunk(CandidatesPerFrame)];
    }
}
