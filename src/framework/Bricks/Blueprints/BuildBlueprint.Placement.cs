namespace Mobbi;

/// <summary>
/// Which bricks stand where they belong. The first one that fits the lower left spot says where the model is rebuilt; one like it further left
/// moves the model there.
/// </summary>
public partial class BuildBlueprint
{
    /// <summary>How far from its spot a brick may stand.</summary>
    const float CheckRange = .27f;

    /// <summary>How far above and below a brick its spot is looked for.</summary>
    const float SpotAbove = .15f, SpotBelow = .1f;

    /// <summary>Up to here, from the building's place, bricks count as the lowest row.</summary>
    public float firstRowHeightRange = .25f;

    FreeBuildKiroBrick? baseStarterBlock;
    bool isBaseLevelStarted;

    public List<FreeBuildKiroBrick> CorrectBricks { get; } = [];

    /// <summary>The first spot that is still free; 0 if none is.</summary>
    public int GetTapPosition() => Math.Max(BrickPositions.FindIndex(static marker => !marker.IsLocked), 0);

    /// <summary>It would fit the next spot.</summary>
    public bool CorrectTapOption(FreeBuildKiroBrick brick) => BrickPositions.Count > 0 && IsLike(brick, BrickPositions[GetTapPosition()]);

    /// <summary>Finds out whether a brick of the building stands where one like it belongs, and locks it there.</summary>
    public void AcceptablePlacement(FreeBuildKiroBrick brick)
    {
        // Between two rounds there are no spots.
        if (BrickPositions.Count == 0) return;
        if (StartsBase(brick)) StartBase(brick);
        var marker = FindNearestSpot(brick);
        if (DistanceTo(marker, brick) <= CheckRange && IsLike(brick, marker))
        {
            AddBrickToList(brick);
            (brick.LockedPosition, brick.IsLocked) = (brick, true);
            (marker.LockedBrick, marker.IsLocked) = (brick, true);
            brick.UpdateWorldOutline();
        }
        ToggleOffHighlighter();
    }

    /// <summary>Looks at all bricks on the base anew.</summary>
    public void CheckAllAnchoredBricks()
    {
        foreach (var brick in AnchoredBlueprintBricks)
        {
            AcceptablePlacement(brick);
            brick.UpdateWorldOutline();
        }
    }

    /// <summary>For play sets: perhaps another brick on the base can be the first one.</summary>
    public void CheckForOtherPotentialBaseStart()
    {
        foreach (var brick in AnchoredBlueprintBricks)
            if (!isBaseLevelStarted && !brick.IsDragged && StartsBase(brick)) AcceptablePlacement(brick);
    }

    /// <summary>Counts a brick as one that stands right, and gives up a spot whose brick has gone astray.</summary>
    public void AddBrickToList(FreeBuildKiroBrick brick)
    {
        if (IsBuildComplete || CorrectBricks.Contains(brick)) return;
        CorrectBricks.Add(brick);
        if (BrickPositions.Find(static marker => marker is { IsLocked: true, LockedBrick: { } there } && DistanceTo(marker, there) >= CheckRange)
            is { LockedBrick: { } stray })
        {
            Building.ReleaseBrick(stray);
            Building.OnBrickDragBegin(stray);
            RemoveBricks(stray);
        }
        CheckComplete();
    }

    /// <summary>Somebody takes a brick away.</summary>
    public void RemoveBricks(FreeBuildKiroBrick brick)
    {
        if (CorrectBricks.Remove(brick)) IsBuildComplete = false;
        ResetBrick(brick);
        if (CorrectBricks.Count == 0 || brick == baseStarterBlock) ForgetBase();
    }

    /// <summary>Frees a brick and its spot for each other.</summary>
    public void ResetBrick(FreeBuildKiroBrick brick)
    {
        if (!brick.IsLocked) return;
        (brick.LockedPosition, brick.IsLocked) = (null, false);
        BrickPositions.Find(marker => marker.LockedBrick == brick)?.Free();
    }

    public void ClearLockedBricks()
    {
        CorrectBricks.Clear();
        foreach (var brick in buildComponenets) ResetBrick(brick);
    }

    /// <summary>Tells the play set when every spot is filled.</summary>
    public virtual void CheckComplete()
    {
        if (IsBuildComplete || !FullyExploded || CorrectBricks.Count != buildComponenets.Length) return;
        IsBuildComplete = true;
        UnregisterTimeOutHandler(this);
        ToggleOffHighlighter();
        controller!.CheckOnComplete();
    }

    /// <summary>The play set has seen that it is done.</summary>
    public virtual void Complete()
    {
        CancelTimeout();
        controller!.Celebrate();
    }

    // Placing one may release another.
    static FreeBuildKiroBrick[] AnchoredBlueprintBricks => [.. Building.AnchoredKiroBricks.Skip(1).OfType<FreeBuildKiroBrick>()];

    static bool IsLike(FreeBuildKiroBrick brick, PositionMarker marker) =>
        !brick.IsLocked && marker.AcceptableBrick!.SimilarBlocks.Contains(brick);

    static float DistanceTo(PositionMarker marker, KiroBrick brick) =>
        Vector2.Distance(marker.Transform.Position.AsVector2(), brick.Transform.Position.AsVector2());

    bool StartsBase(FreeBuildKiroBrick brick)
    {
        var place = brick.Transform.Position;
        if (place.Y > firstRowHeightRange) return false;
        bool isFirst = !isBaseLevelStarted ? IsLike(brick, BrickPositions[0])
            : baseStarterBlock.IsAlive() && brick != baseStarterBlock && baseStarterBlock.SimilarBlocks.Contains(brick)
                && place.X < baseStarterBlock.Transform.Position.X;
        return isFirst && !OverhangsBase(place.X - BrickPositions[0].Transform.Position.X);
    }

    // Begun too near the edge, a brick of the lowest row would have no peg to stand on, and the model could never be finished.
    bool OverhangsBase(float shift)
    {
        if (Building.AnchoredKiroBricks is not [{ pegs: { Length: > 0 } pegs }, ..]) return false;
        float lastPeg = pegs.Max(static peg => peg.Position.X), lowest = BrickPositions[0].Transform.Position.Y;
        return BrickPositions.Exists(marker => marker.Transform.Position.Y <= lowest + SameHeightCheckRange
            && marker.AcceptableBrick!.holes is { Length: > 0 } holes
            && marker.Transform.Position.X + shift + holes.Min(static hole => hole.LocalPosition.X) > lastPeg + CheckRange);
    }

    void StartBase(FreeBuildKiroBrick brick)
    {
        Transform.Position = brick.Transform.Position.Add(x: blueprintPositionOffset);
        (baseStarterBlock, isBaseLevelStarted) = (brick, true);
        ClearLockedBricks();
        CheckAllAnchoredBricks();
    }

    void ForgetBase() => (baseStarterBlock, isBaseLevelStarted) = (null, false);

    PositionMarker FindNearestSpot(KiroBrick brick)
    {
        var (nearest, best) = (BrickPositions[0], 100f);
        foreach (var marker in BrickPositions)
        {
            float above = brick.Transform.Position.Y - marker.Transform.Position.Y, distance = DistanceTo(marker, brick);
            if (above is >= -SpotAbove and <= SpotBelow && distance < best) (nearest, best) = (marker, distance);
        }
        return nearest;
    }
}
