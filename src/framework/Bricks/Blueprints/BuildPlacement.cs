namespace Mobbi;

/// <summary>Tracks which bricks the player has already placed at their target positions while rebuilding a model.</summary>
sealed class BuildPlacement
{
    /// <summary>Distance from its target position within which a brick counts as correctly placed, in units.</summary>
    public const float MaxSnapDistance = .27f;

    readonly BuildBlueprint blueprint;
    readonly BuildOrigin origin;

    public BuildPlacement(BuildBlueprint blueprint)
    {
        this.blueprint = blueprint;
        origin = new(blueprint, BrickPositions);
    }

    public List<PositionMarker> BrickPositions { get; } = [];

    public List<FreeBuildKiroBrick> CorrectBricks { get; } = [];

    static BrickBuilding Building => BrickBuilding.Instance;

    // Returns a copy of the connected bricks, without the base. A copy is necessary, because placing one brick can release another.
    static FreeBuildKiroBrick[] AnchoredBlueprintBricks => [.. Building.AnchoredKiroBricks.Skip(1).OfType<FreeBuildKiroBrick>()];

    public void CreateMarkers()
    {
        foreach (var brick in blueprint.buildComponenets)
        {
            var marker = new SceneObject($"{brick.Name}_Marker").Add<PositionMarker>(marker => marker.AcceptableBrick = brick);
            marker.Transform.CopyPose(brick.Transform);
            marker.Transform.Parent = blueprint.Transform;
            BrickPositions.Add(marker);
        }
    }

    public void Reset()
    {
        origin.Reset();
        CorrectBricks.Clear();
        foreach (var marker in BrickPositions) marker.Object.Destroy();
        BrickPositions.Clear();
    }

    public int GetTapPosition() => Math.Max(BrickPositions.FindIndex(static marker => !marker.IsLocked), 0);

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
        var marker = FindNearestMarker(brick);
        if (marker.DistanceTo(brick.Transform.Position) <= MaxSnapDistance && marker.Fits(brick)) LockAt(marker, brick);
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

    public Vector3? FindCoveredPosition(FreeBuildKiroBrick brick, Vector3 dragPosition)
    {
        if (!origin.IsKnown) return null;
        var brickSize = GetSize(brick.OutlineWorld);
        var coveredPositions =
            from marker in BrickPositions
            where marker.IsOpenFor(brick)
            let position = marker.Transform.Position
            let offset = Vector2.Abs((position - dragPosition).AsVector2())
            where offset.X <= brickSize.X / 2 && offset.Y <= brickSize.Y
            orderby offset.Length()
            select position;
        foreach (var position in coveredPositions)
            if (CanSnapAt(position)) return position;
        return null;

        bool CanSnapAt(Vector3 position) =>
            brick.GetSnappingPegAndHolePair(position) is { } pair && Vector3.Distance(pair.SnapPosition, position) < MaxSnapDistance;
    }

    public bool IsTargetPositionFor(FreeBuildKiroBrick brick, Vector3 position) =>
        origin.IsKnown && BrickPositions.Exists(marker => marker.IsOpenFor(brick) && marker.DistanceTo(position) <= MaxSnapDistance);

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
            marker.LockedBrick is { } brick && marker.DistanceTo(brick.Transform.Position) >= MaxSnapDistance);
        if (abandonedMarker?.LockedBrick is not { } stray) return;
        // When the brick is loose, it can return to the view from any position.
        stray.DropInPlace();
        Building.OnBrickDragBegin(stray);
        RemoveBricks(stray);
    }

    // Returns the nearest target position at the same height as the brick, or the first one if there is none at that height.
    PositionMarker FindNearestMarker(KiroBrick brick) =>
        DistanceUtils.GetNearest(BrickPositions, brick, static (marker, brick) =>
        {
            const float MaxHeightAbove = .1f;
            const float MaxHeightBelow = .15f;
            float heightAboveMarker = brick.Transform.Position.Y - marker.Transform.Position.Y;
            bool isAtBrickHeight = heightAboveMarker is >= -MaxHeightBelow and <= MaxHeightAbove;
            return isAtBrickHeight ? marker.DistanceTo(brick.Transform.Position) : float.PositiveInfinity;
        }) ?? BrickPositions[0];

    static Vector2 GetSize(Vector2[] outline) =>
        outline.Length > 0 ? outline.Aggregate(Vector2.Max) - outline.Aggregate(Vector2.Min) : default;
}
