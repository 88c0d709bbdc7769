namespace Mobbi.FireRescue;

/// <summary>
/// Automatically extends the hose towards a tapped brick, first along the row and then along the column. Stops at obstacles.
/// </summary>
/// <param name="updateSelection">Moves the end of the hose from one brick to the next. The first argument is null if there is no hose
/// yet.</param>
sealed class HoseExtender(BrickGrid grid, HosePath hose, Action<WhoseHoseBrick?, WhoseHoseBrick> updateSelection)
{
    const float revealDelay = .15f;

    /// <summary>Extends the hose one brick at a time, yielding a delay after each brick.</summary>
    /// <param name="start">Brick at the end of the hose, or the start brick if there is no hose yet.</param>
    public IEnumerable<Wait> ExtendTo(WhoseHoseBrick target, WhoseHoseBrick start)
    {
        var row = grid.GetFreeBricks(start.GridPosition, (target.GridPosition.X, start.GridPosition.Y));
        foreach (var delay in ExtendAlong(row, previous: hose.Last)) yield return delay;
        if (hose.Last is not { } corner) yield break;
        foreach (var delay in ExtendAlong(GetColumnAfter(corner, target), previous: corner)) yield return delay;
    }

    // Returns the free bricks from a corner of the hose to a target in the same column, without the corner.
    IEnumerable<WhoseHoseBrick> GetColumnAfter(WhoseHoseBrick corner, WhoseHoseBrick target)
    {
        var (x, y) = corner.GridPosition;
        var (targetX, targetY) = target.GridPosition;
        if (x != targetX || y == targetY) return [];
        int nextY = y + Math.Sign(targetY - y);
        return grid.GetFreeBricks((x, nextY), (x, targetY));
    }

    IEnumerable<Wait> ExtendAlong(IEnumerable<WhoseHoseBrick> bricks, WhoseHoseBrick? previous)
    {
        foreach (var brick in bricks)
        {
            updateSelection(previous, brick);
            previous = brick;
            yield return Wait.Seconds(revealDelay);
        }
    }
}
