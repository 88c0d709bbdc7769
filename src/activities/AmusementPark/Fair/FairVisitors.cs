namespace Mobbi.AmusementPark;

/// <summary>Visitors currently at the fair. Their number is constant: when a visitor leaves, another one enters.</summary>
sealed class FairVisitors
{
    const int VisitorCount = 4;

    /// <summary>
    /// Width of the area that visitors keep clear to the right of a cameo character, such as the balloon seller, in units.
    /// </summary>
    const float CameoClearance = 1;

    readonly FunAtTheFair fair;
    readonly List<FU_Tottle> activeFigs = [];
    readonly FairLanes lanes;

    public FairVisitors(FunAtTheFair fair)
    {
        this.fair = fair;
        lanes = new(fair, activeFigs);
    }

    /// <summary>Places the first visitors at the fair, chosen at random. One walks to the food stand, and one rides the carousel.</summary>
    public void PlaceVisitors()
    {
        foreach (var visitor in fair.figs)
        {
            visitor.Object.IsActive = false;
            visitor.Transform.Position = GameRandom.Pick(fair.exits).Transform.Position;
        }
        var chosenVisitors = ShuffleAndPickAbsentVisitors(VisitorCount, excludedVisitor: null);
        foreach (var visitor in chosenVisitors)
        {
            PlaceInFreeLane(visitor);
            if (visitor == chosenVisitors[0]) SendToFoodStand(visitor);
            else if (visitor == chosenVisitors[^1]) visitor.AttachToPoint(fair.stationCarousel.GetAvailableSpot());
        }
    }

    /// <summary>Picks random visitors who are not at the fair at the moment.</summary>
    /// <param name="excludedVisitor">Visitor to exclude, or null.</param>
    List<FU_Tottle> ShuffleAndPickAbsentVisitors(int count, FU_Tottle? excludedVisitor)
    {
        GameRandom.Shuffle(fair.figs);
        return [.. fair.figs.Where(visitor => visitor != excludedVisitor && !visitor.Object.IsActiveInHierarchy).Take(count)];
    }

    void PlaceInFreeLane(FU_Tottle visitor)
    {
        lanes.TryEnterFreeLane(visitor);
        activeFigs.Add(visitor);
        visitor.Transform.Position = new(lanes.FindFreeX(), visitor.groundLevel, visitor.ZPlane);
        visitor.Object.IsActive = true;
    }

    void SendToFoodStand(FU_Tottle visitor)
    {
        // A visitor at a station does not need a lane.
        visitor.LeaveLane();
        // The customer starts on the left of the other visitors, and so does not walk through them.
        const float StartX = -1.2f;
        visitor.Transform.Position = visitor.Transform.Position with { X = StartX };
        visitor.GoTo(fair.stationFoodStand);
    }

    /// <summary>Makes sure that a visitor has a lane. Called when the player starts to drag the visitor.</summary>
    public void EnsureLane(FU_Tottle visitor) => lanes.EnsureLane(visitor);

    /// <summary>Removes a visitor who has left the fair, and makes another one enter.</summary>
    public void HandleFigLeft(FU_Tottle visitor)
    {
        activeFigs.Remove(visitor);
        foreach (var prop in visitor.HeldProps)
        {
            prop.Detach();
            ((Component)prop).Object.Destroy();
        }
        visitor.Object.IsActive = false;
        if (ShuffleAndPickAbsentVisitors(1, visitor) is [var next]) EnterScene(next);
    }

    void EnterScene(FU_Tottle visitor)
    {
        if (!lanes.TryEnterFreeLane(visitor)) lanes.EnsureLane(visitor);
        // A visitor without a lane stands in the first one, because the carousel is at z = 0.
        float standingZ = visitor.HasLane ? visitor.ZPlane : fair.draggingPlaneZLevels[0];
        activeFigs.Add(visitor);
        visitor.Transform.Position = visitor.Transform.Position with { Z = standingZ };
        visitor.SetOriginPosition(lanes.FindFreeX(), visitor.groundLevel, standingZ);
        visitor.Object.IsActive = true;
        visitor.WalkToOrigin();
    }

    /// <summary>Makes visitors move out of the way of the next cameo character, such as the balloon seller.</summary>
    public void ClearCameoEntrance()
    {
        float maxX = fair.cameoEntryPoint.Position.X + CameoClearance;
        foreach (var visitor in activeFigs.FindAll(IsInTheWay))
        {
            visitor.SetOriginPosition(lanes.FindFreeX(), visitor.Transform.Position.Y, visitor.Transform.Position.Z);
            visitor.WalkToOrigin();
        }

        bool IsInTheWay(FU_Tottle visitor) =>
            visitor is { IsIdle: true, IsAttached: false, IsDragging: false } && visitor.Transform.Position.X < maxX;
    }
}
