namespace Mobbi;

/// <summary>Tracks which bricks are already at their target positions while the player rebuilds a model.</summary>
sealed class BuildPlacement
{
    readonly BuildBlueprint blueprint;
    readonly PositionMarkerSet markerSet = new();
    readonly BuildOrigin origin;

    public BuildPlacement(BuildBlueprint blueprint)
    {
        this.blueprint = blueprint;
        origin = new(blueprint, Markers);
    }

    public List<PositionMarker> Markers => markerSet.Markers;

    public List<FreeBuildKiroBrick> CorrectBricks { get; } = [];

    public int NextIndex => markerSet.NextIndex;

    static BrickBuilding Building => BrickBuilding.Instance;

    // Returns a copy of the connected bricks, without the base. A copy is necessary, because placing one brick can release another.
    static FreeBuildKiroBrick[] AnchoredBlueprintBricks => [.. Building.AnchoredKiroBricks.Skip(1).OfType<FreeBuildKiroBrick>()];

    public void CreateMarkers() => markerSet.Create(blueprint.buildComponenets, blueprint.Transform);

    public bool FitsNextMarker(FreeBuildKiroBrick brick) => Markers.Count > 0 && Markers[NextIndex].Fits(brick);

    public Vector3? FindCoveredPosition(FreeBuildKiroBrick brick, Vector3 dragPosition) =>
        origin.HasFirstBrick ? markerSet.FindCovered(brick, dragPosition) : null;

    public bool IsTargetPositionFor(FreeBuildKiroBrick brick, Vector3 position) =>
        origin.HasFirstBrick && markerSet.IsOpenAt(position, brick);

    /// <summary>
    /// Locks a placed brick if it is at a matching target position of the model. If the brick can be the first one of the model, the model
    /// moves to it, and all placed bricks are checked again.
    /// </summary>
    public void MatchToBlueprint(FreeBuildKiroBrick brick)
    {
        // The markers for the target positions are only created when the model is initialised.
        if (Markers.Count == 0) return;
        if (origin.TryMoveTo(brick)) RealignBlueprint();
        LockIfAtMarker(brick);
        blueprint.ToggleOffHighlighter();
    }

    // Moves the model on to the connected brick that is furthest left, and then locks the bricks at the new target positions.
    void RealignBlueprint()
    {
        while (AnchoredBlueprintBricks.FirstOrDefault(origin.CanMoveTo) is { } betterOrigin) origin.TryMoveTo(betterOrigin);
        UnlockAll();
        foreach (var brick in AnchoredBlueprintBricks)
        {
            LockIfAtMarker(brick);
            brick.UpdateWorldOutline();
        }
    }

    void LockIfAtMarker(FreeBuildKiroBrick brick)
    {
        var marker = markerSet.FindNearest(brick);
        bool isAtMarker = marker.DistanceTo(brick.Transform.Position) <= PositionMarkerSet.checkRange;
        if (isAtMarker && marker.Fits(brick)) LockAt(marker, brick);
    }

    void LockAt(PositionMarker marker, FreeBuildKiroBrick brick)
    {
        AddCorrectBrick(brick);
        brick.IsLocked = true;
        marker.LockedBrick = brick;
        brick.UpdateWorldOutline();
    }

    /// <summary>Locks all placed bricks that are at a matching target position of the model.</summary>
    public void MatchAllToBlueprint()
    {
        foreach (var brick in AnchoredBlueprintBricks)
        {
            MatchToBlueprint(brick);
            brick.UpdateWorldOutline();
        }
    }

    /// <summary>Makes another placed brick the first brick of the model if the previous one has been removed.</summary>
    public void FindNewOrigin()
    {
        foreach (var brick in AnchoredBlueprintBricks)
            if (!origin.HasFirstBrick && !brick.IsDragged && origin.CanMoveTo(brick)) MatchToBlueprint(brick);
    }

    public void AddCorrectBrick(FreeBuildKiroBrick brick)
    {
        if (blueprint.IsBuildComplete || CorrectBricks.Contains(brick)) return;
        CorrectBricks.Add(brick);
        ReleaseStrayBrick();
        blueprint.CheckComplete();
    }

    // Releases a locked brick that is no longer at its target position.
    void ReleaseStrayBrick()
    {
        var abandonedMarker = Markers.Find(static marker =>
            marker.LockedBrick is { } brick && marker.DistanceTo(brick.Transform.Position) >= PositionMarkerSet.checkRange);
        if (abandonedMarker?.LockedBrick is not { } stray) return;
        // Once it falls, the brick counts as loose and is brought back if it leaves the view.
        stray.LetFall();
        Building.OnBrickDragBegin(stray);
        RemoveCorrectBrick(stray);
    }

    public void RemoveCorrectBrick(FreeBuildKiroBrick brick)
    {
        if (CorrectBricks.Remove(brick)) blueprint.IsBuildComplete = false;
        Unlock(brick);
        if (CorrectBricks.Count == 0 || origin.IsFirstBrick(brick)) origin.Reset();
    }

    public void Unlock(FreeBuildKiroBrick brick)
    {
        if (!brick.IsLocked) return;
        brick.IsLocked = false;
        Markers.Find(marker => marker.LockedBrick == brick)?.Free();
    }

    public void UnlockAll()
    {
        CorrectBricks.Clear();
        foreach (var brick in blueprint.buildComponenets) Unlock(brick);
    }

    public void Reset()
    {
        origin.Reset();
        CorrectBricks.Clear();
        markerSet.Clear();
    }
}
