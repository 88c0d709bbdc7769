namespace Mobbi;

/// <summary>
/// Moves a character that was dropped on the floor to the nearest position where it is visible and can be touched: sideways or towards the
/// camera, away from other characters and out from behind furniture. If no position is free, chooses the one with the least overlap. The
/// character never walks into or through objects, into water or off its ground.
/// </summary>
public static class FreeSpaceSearch
{
    /// <summary>Maximum time to wait for the character to land and turn before the search is cancelled, in seconds.</summary>
    const float Timeout = 4;

    /// <summary>Maximum number of positions to test per frame, which spreads the cost of the search over several frames.</summary>
    const int CandidatesPerFrame = 21;

    // Offsets of all positions that the search tests besides the current one, from near to far, in one batch per frame.
    static readonly Vector3[][] offsetBatches = CreateOffsetBatches();

    /// <summary>Coroutine that waits until a character is idle and then makes it walk to the nearest free position.</summary>
    /// <param name="inFullView">Whether to avoid positions behind draggable objects, too. Intended for characters that the player has not
    /// placed there.</param>
    /// <param name="isReturning">Whether the character must return because resizing the window has moved it off-screen. Other off-screen
    /// characters stay there.</param>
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

    /// <summary>Whether a character largely overlaps any of the others on-screen.</summary>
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
