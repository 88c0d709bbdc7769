namespace Mobbi.AmusementPark;

/// <summary>
/// Assigns the visitors of the fair to lanes, so that they do not overlap. A lane is a plane at a fixed z coordinate, where a single
/// visitor stands and is dragged.
/// </summary>
sealed class FairLanes(FunAtTheFair fair, List<FU_Tottle> visitors)
{
    /// <summary>Assigns a free lane to a visitor. Returns false and leaves the visitor without a lane if all lanes are taken.</summary>
    public bool TryEnterFreeLane(FU_Tottle visitor)
    {
        visitor.LeaveLane();
        foreach (float lane in fair.draggingPlaneZLevels)
        {
            if (visitors.Exists(other => other.ZPlane == lane)) continue;
            visitor.SetDraggingPlaneZ(lane);
            return true;
        }
        return false;
    }

    /// <summary>Makes sure that a visitor has a lane, if necessary by taking it from another visitor.</summary>
    public void EnsureLane(FU_Tottle visitor)
    {
        if (visitor.HasLane) return;
        if (!TryTakeLaneFromStation(visitor)) TakeLaneFromIdleVisitor(visitor);
    }

    // A visitor at a station does not need a lane.
    bool TryTakeLaneFromStation(FU_Tottle visitor)
    {
        if (visitors.Find(other => other != visitor && fair.IsAtStation(other)) is not { } visitorAtStation) return false;
        HandOverLane(visitorAtStation, visitor);
        return true;
    }

    // Frees a lane for a visitor by sending an idle visitor to the carousel, where no lane is needed.
    void TakeLaneFromIdleVisitor(FU_Tottle visitor)
    {
        if (visitors.Find(other => other != visitor && other.IsIdle && !other.IsAttached) is not { } idleVisitor) return;
        fair.stationCarousel.AddToSpot(idleVisitor);
        HandOverLane(idleVisitor, visitor);
    }

    static void HandOverLane(FU_Tottle owner, FU_Tottle newOwner)
    {
        newOwner.SetDraggingPlaneZ(owner.ZPlane);
        owner.LeaveLane();
    }

    /// <summary>
    /// Returns a free x coordinate for a visitor to stand at. Of several random candidates, picks the one farthest from other visitors and
    /// obstacles.
    /// </summary>
    public float FindFreeX()
    {
        const int CandidateCount = 12;
        // Further to the left, visitors would cover the crank of the carousel.
        const float MinX = -.4f;
        const float MaxX = 3;
        var standingVisitors = visitors.FindAll(static visitor => visitor is { IsAttached: false, IsBusy: false });
        var obstacles = standingVisitors.Select(static visitor => visitor.Transform).Concat(fair.standingObstacles);
        float[] obstacleXs = [.. obstacles.Select(static obstacle => obstacle.Position.X)];
        return Enumerable.Range(0, CandidateCount).Select(static _ => GameRandom.Range(MinX, MaxX)).MaxBy(GetClearance);

        float GetClearance(float x) => obstacleXs.Min(obstacleX => MathF.Abs(x - obstacleX));
    }
}
