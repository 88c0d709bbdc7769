namespace Mobbi.AmusementPark;

/// <summary>Visitors who are at the fair. Their number stays the same: when a visitor leaves, another one enters.</summary>
sealed class FairVisitors
{
    const int VisitorCount = 4;

    /// <summary>Width of the area to the right of a cameo, such as the balloon seller, that visitors must keep clear, in units.</summary>
    const float CameoClearance = 1;

    readonly FunAtTheFair fair;
    readonly List<FU_Tottle> activeFigs = [];
    readonly FairLanes lanes;

    public FairVisitors(FunAtTheFair fair)
    {
        this.fair = fair;
        lanes = new(fair, activeFigs);
    }

    /// <summary>Places random visitors at the fair: one on the way to the food stand, and one on the carousel.</summary>
    public void PlaceVisitors()
    {
        foreach (var figure in fair.figs)
        {
            figure.Object.IsActive = false;
            figure.Transform.Position = GameRandom.Pick(fair.exits).Transform.Position;
        }
        var chosenVisitors = ShuffleAndPickAbsentFigs(VisitorCount, notFig: null);
        foreach (var visitor in chosenVisitors)
        {
            PlaceInFreeLane(visitor);
            if (visitor == chosenVisitors[0]) SendToFoodStand(visitor);
            else if (visitor == chosenVisitors[^1]) visitor.AttachToPoint(fair.stationCarousel.GetAvailableSpot());
        }
    }

    /// <summary>Assigns a lane to a visitor who has none. Called when the player begins to drag the visitor.</summary>
    public void EnsureLane(FU_Tottle visitor) => lanes.EnsureLane(visitor);

    /// <summary>Removes a visitor from the scene, and makes another one enter.</summary>
    public void HandleFigLeft(FU_Tottle figure)
    {
        activeFigs.Remove(figure);
        foreach (var prop in figure.HeldProps)
        {
            prop.Detach();
            ((Component)prop).Object.Destroy();
        }
        figure.Object.IsActive = false;
        if (ShuffleAndPickAbsentFigs(1, figure) is [var next]) EnterScene(next);
    }

    /// <summary>Makes visitors step aside if they would cover the next cameo or stand behind the balloons of the balloon seller.</summary>
    public void ClearCameoEntrance()
    {
        float maxX = fair.cameoEntryPoint.Position.X + CameoClearance;
        foreach (var figure in activeFigs.FindAll(IsInTheWay))
        {
            figure.SetOriginPosition(lanes.FindFreeX(), figure.Transform.Position.Y, figure.Transform.Position.Z);
            figure.ComeIn();
        }

        bool IsInTheWay(FU_Tottle figure) =>
            figure is { IsIdle: true, IsAttached: false, IsDragging: false } && figure.Transform.Position.X < maxX;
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
        if (fair.stationFoodStand.GetAvailableSpot() is { } attachPoint) visitor.GoTo(attachPoint);
    }

    /// <summary>Shuffles the visitors, and returns the first ones who are not at the fair.</summary>
    /// <param name="notFig">Visitor to exclude, or null.</param>
    List<FU_Tottle> ShuffleAndPickAbsentFigs(int count, FU_Tottle? notFig)
    {
        GameRandom.Shuffle(fair.figs);
        return [.. fair.figs.Where(figure => figure != notFig && !figure.Object.IsActiveInHierarchy).Take(count)];
    }

    void EnterScene(FU_Tottle figure)
    {
        if (!lanes.TryEnterFreeLane(figure)) lanes.EnsureLane(figure);
        // A visitor without a lane stands in the first one, because the carousel is at z = 0.
        float standingZ = figure.HasLane ? figure.ZPlane : fair.draggingPlaneZLevels[0];
        activeFigs.Add(figure);
        figure.Transform.Position = figure.Transform.Position with { Z = standingZ };
        figure.SetOriginPosition(lanes.FindFreeX(), figure.groundLevel, standingZ);
        figure.Object.IsActive = true;
        figure.ComeIn();
    }
}
