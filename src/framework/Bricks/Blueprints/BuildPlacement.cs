namespace Mobbi;

/// <summary>Tracks which bricks the player has already placed at their target positions while rebuilding a model.</summary>
sealed class BuildPlacement
{
    readonly BuildBlueprint blueprint;
    readonly TargetPositions targets = new();
    readonly BuildOrigin origin;

    public BuildPlacement(BuildBlueprint blueprint)
    {
        this.blueprint = blueprint;
        origin = new(blueprint, BrickPositions);
    }

    public List<PositionMarker> BrickPositions => targets.Markers;

    public List<FreeBuildKiroBrick> CorrectBricks { get; } = [];

    static BrickBuilding Building => BrickBuilding.Instance;

    // Returns a copy of the connected bricks, without the base. A copy is necessary, because placing one brick can release another.
    static FreeBuildKiroBrick[] AnchoredBlueprintBricks => [.. Building.AnchoredKiroBricks.Skip(1).OfType<FreeBuildKiroBrick>()];

    public void CreateMarkers() => targets.Create(blueprint.buildComponenets, blueprint.Transform);

    public void Reset()
    {
        origin.Reset();
        CorrectBricks.Clear();
        targets.Clear();
    }

    public int GetTapPosition() => targets.NextIndex;

    public bool CorrectTapOption(FreeBuildKiroBrick brick) => BrickPositions.Count > 0 && BrickPositions[GetTapPosition()].Fits(brick);

    public void AcceptablePlacement(FreeBuildKiroBrick brick)
    {
        // The markers for the target positions are only created when the model is initialised.
        if (BrickPositions.Count == 0) return;
        if (origin.TryMoveTo(brick))
        {
            ClearLockedBricks();
            CheckAllAnchoredBricks();
        }
        var marker = targets.FindNearest(brick);
        bool isAtMarker = marker.DistanceTo(brick.Transform.Position) <= TargetPositions.checkRange;
        if (isAtMarker && marker.Fits(brick)) LockAt(marker, brick);
        blueprint.ToggleOffHighlighter();
    }

    public void CheckAllAnchoredBricks()
    {
        foreach (var brick in AnchoredBlueprintBricks)
        {
            AcceptablePlacement(brick);
            brick.UpdateWorldOutline();
        }
    }

    public void CheckForOtherPotentialBaseStart()
    {
        foreach (var brick in AnchoredBlueprintBricks)
            if (!origin.IsKnown && !brick.IsDragged && origin.CanMoveTo(brick)) AcceptablePlacement(brick);
    }

    public Vector3? FindCoveredPosition(FreeBuildKiroBrick brick, Vector3 dragPosition) =>
        origin.IsKnown ? targets.FindCovered(brick, dragPosition) : null;

    public bool IsTargetPositionFor(FreeBuildKiroBrick brick, Vector3 position) => origin.IsKnown && targets.IsOpenAt(position, brick);

    public void AddBrickToList(FreeBuildKiroBrick brick)
    {
        if (blueprint.IsBuildComplete || CorrectBricks.Contains(brick)) return;
        CorrectBricks.Add(brick);
        ReleaseStrayBrick();
        blueprint.CheckComplete();
    }

    public void RemoveBricks(FreeBuildKiroBrick brick)
    {
        if (CorrectBricks.Remove(brick)) blueprint.IsBuildComplete = false;
        ResetBrick(brick);
        if (CorrectBricks.Count == 0 || origin.IsSetBy(brick)) origin.Reset();
    }

    public void ResetBrick(FreeBuildKiroBrick brick)
    {
        if (!brick.IsLocked) return;
        brick.IsLocked = false;
        BrickPositions.Find(marker => marker.LockedBrick == brick)?.Free();
    }

    public void ClearLockedBricks()
    {
        CorrectBricks.Clear();
        foreach (var brick in blueprint.buildComponenets) ResetBrick(brick);
    }

    void LockAt(PositionMarker marker, FreeBuildKiroBrick brick)
    {
        AddBrickToList(brick);
        brick.IsLocked = true;
        marker.LockedBrick = brick;
        brick.UpdateWorldOutline();
    }

    // Releases a locked brick that is no longer at its target position.
    void ReleaseStrayBrick()
    {
        var abandonedMarker = BrickPositions.Find(static marker =>
            marker.LockedBrick is { } brick && marker.DistanceTo(brick.Transform.Position) >= TargetPositions.checkRange);
        if (abandonedMarker?.LockedBrick is not { } stray) return;
        // When the brick is loose, it can return to the view from any position.
        stray.DropInPlace();
        Building.OnBrickDragBegin(stray);
        RemoveBricks(stray);
    }
}
