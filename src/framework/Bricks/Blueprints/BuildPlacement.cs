namespace Mobbi;

/// <summary>
/// Keeps track of the bricks that are at their target positions. The first placed brick that fits the lower left target position determines
/// where the model is rebuilt. If a similar brick is placed further left, the model moves there.
/// </summary>
sealed class BuildPlacement(BuildBlueprint blueprint)
{
    /// <summary>Distance from its target position within which a brick counts as correctly placed, in units.</summary>
    const float MaxSnapDistance = .27f;

    /// <summary>How far above a dropped brick its target position may be, in units.</summary>
    const float SpotSearchAbove = .15f;

    /// <summary>How far below a dropped brick its target position may be, in units.</summary>
    const float SpotSearchBelow = .1f;

    // Horizontal offset from the first placed brick to the origin of the model.
    float blueprintPositionOffset;
    FreeBuildKiroBrick? baseStarterBlock;
    bool isBaseLevelStarted;

    public List<PositionMarker> BrickPositions { get; } = [];

    public List<FreeBuildKiroBrick> CorrectBricks { get; } = [];

    static BrickBuilding Building => BrickBuilding.Instance;

    PositionMarker FirstMarker => BrickPositions[0];

    // Returns a copy of the connected bricks, without the base. A copy is necessary, because placing one brick can release another.
    static FreeBuildKiroBrick[] AnchoredBlueprintBricks => [.. Building.AnchoredKiroBricks.Skip(1).OfType<FreeBuildKiroBrick>()];

    public void CreateMarkers()
    {
        if (blueprint.buildComponenets is [var firstBrick, ..])
            blueprintPositionOffset = blueprint.Transform.Position.X - firstBrick.Transform.Position.X;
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
        ClearBase();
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
        if (CanStartBase(brick)) StartBase(brick);
        var marker = FindNearestMarker(brick);
        if (marker.DistanceTo(brick) <= MaxSnapDistance && marker.Fits(brick))
        {
            AddBrickToList(brick);
            brick.Lock();
            marker.Take(brick);
            brick.UpdateWorldOutline();
        }
        blueprint.ToggleOffHighlighter();
    }

    public Vector3? FindCoveredPosition(FreeBuildKiroBrick brick, Vector3 dragPosition)
    {
        // The position of the model is unknown until the first brick has been placed on the base.
        if (!isBaseLevelStarted) return null;
        var brickSize = GetSize(brick.OutlineWorld);
        Vector3? nearestPosition = null;
        float minDistance = float.MaxValue;
        foreach (var marker in BrickPositions)
        {
            if (!IsOpenFor(marker, brick)) continue;
            var markerPosition = marker.Transform.Position;
            var offset = Vector2.Abs((markerPosition - dragPosition).AsVector2());
            float distance = offset.Length();
            bool isCovered = offset.X <= brickSize.X / 2 && offset.Y <= brickSize.Y;
            if (!isCovered || distance >= minDistance || !CanSnapAt(markerPosition)) continue;
            nearestPosition = markerPosition;
            minDistance = distance;
        }
        return nearestPosition;

        bool CanSnapAt(Vector3 position) =>
            brick.GetSnappingPegAndHolePair(position) is { } pair && Vector3.Distance(pair.SnapPosition, position) < MaxSnapDistance;
    }

    public bool IsTargetPositionFor(FreeBuildKiroBrick brick, Vector3 position) =>
        isBaseLevelStarted && BrickPositions.Exists(marker => IsOpenFor(marker, brick)
            && Vector2.Distance(marker.Transform.Position.AsVector2(), position.AsVector2()) <= MaxSnapDistance);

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
            if (!isBaseLevelStarted && !brick.IsDragged && CanStartBase(brick)) AcceptablePlacement(brick);
    }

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
        if (CorrectBricks.Count == 0 || brick == baseStarterBlock) ClearBase();
    }

    public void ResetBrick(FreeBuildKiroBrick brick)
    {
        if (!brick.IsLocked) return;
        brick.Unlock();
        BrickPositions.Find(marker => marker.LockedBrick == brick)?.Free();
    }

    public void ClearLockedBricks()
    {
        CorrectBricks.Clear();
        foreach (var brick in blueprint.buildComponenets) ResetBrick(brick);
    }

    static bool IsOpenFor(PositionMarker marker, FreeBuildKiroBrick brick) => !marker.IsLocked && marker.Fits(brick);

    static Vector2 GetSize(Vector2[] outline) =>
        outline.Length > 0 ? outline.Aggregate(Vector2.Max) - outline.Aggregate(Vector2.Min) : default;

    // Whether a brick can be the first one, which determines the position of the model on the base.
    bool CanStartBase(FreeBuildKiroBrick brick)
    {
        var position = brick.Transform.Position;
        if (position.Y > Building.Transform.Position.Y + blueprint.firstRowHeightRange) return false;
        bool canBeFirst = isBaseLevelStarted ? ReplacesBaseStarter(brick) : FirstMarker.Fits(brick);
        return canBeFirst && !OverhangsBase(position.X - FirstMarker.Transform.Position.X);
    }

    bool ReplacesBaseStarter(FreeBuildKiroBrick brick) =>
        baseStarterBlock.IsAlive() && brick != baseStarterBlock && baseStarterBlock.SimilarBlocks.Contains(brick)
            && brick.Transform.Position.X < baseStarterBlock.Transform.Position.X;

    // Whether a brick of the lowest row would extend beyond the base if the model was moved sideways by an offset. Such a brick would have
    // no peg below it, and the model could not be completed.
    bool OverhangsBase(float offset)
    {
        if (Building.AnchoredKiroBricks is not [{ pegs: { Length: > 0 } pegs }, ..]) return false;
        float lastPegX = pegs.Max(static peg => peg.Position.X);
        return BrickPositions.Exists(marker =>
            IsInLowestRow(marker) && marker.AcceptableBrick.holes.Length > 0 && GetFirstHoleX(marker) > lastPegX + MaxSnapDistance);

        float GetFirstHoleX(PositionMarker marker) =>
            marker.Transform.Position.X + offset + marker.AcceptableBrick.holes.Min(static hole => hole.LocalPosition.X);
    }

    bool IsInLowestRow(PositionMarker marker)
    {
        float maxRowY = FirstMarker.Transform.Position.Y + BuildOrder.SameHeightCheckRange;
        return marker.Transform.Position.Y <= maxRowY;
    }

    void StartBase(FreeBuildKiroBrick brick)
    {
        blueprint.Transform.Position = brick.Transform.Position.Add(x: blueprintPositionOffset);
        baseStarterBlock = brick;
        isBaseLevelStarted = true;
        ClearLockedBricks();
        CheckAllAnchoredBricks();
    }

    void ClearBase()
    {
        baseStarterBlock = null;
        isBaseLevelStarted = false;
    }

    // Releases a locked brick that is no longer at its target position.
    void ReleaseStrayBrick()
    {
        var abandonedMarker = BrickPositions.Find(static marker =>
            marker is { IsLocked: true, LockedBrick: { } locked } && marker.DistanceTo(locked) >= MaxSnapDistance);
        if (abandonedMarker?.LockedBrick is not { } stray) return;
        // When the brick is loose, it can return to the view from any position.
        stray.DropInPlace();
        Building.OnBrickDragBegin(stray);
        RemoveBricks(stray);
    }

    PositionMarker FindNearestMarker(KiroBrick brick)
    {
        var nearest = FirstMarker;
        float minDistance = 100f;
        foreach (var marker in BrickPositions)
        {
            float heightAboveMarker = brick.Transform.Position.Y - marker.Transform.Position.Y;
            bool isAtBrickHeight = heightAboveMarker is >= -SpotSearchAbove and <= SpotSearchBelow;
            float distance = marker.DistanceTo(brick);
            if (!isAtBrickHeight || distance >= minDistance) continue;
            nearest = marker;
            minDistance = distance;
        }
        return nearest;
    }
}
