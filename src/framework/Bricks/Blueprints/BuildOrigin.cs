namespace Mobbi;

/// <summary>
/// Determines where on the base a model is rebuilt: at the first placed brick that fits the lower left target position. If a similar brick
/// is placed further left, the model moves there.
/// </summary>
sealed class BuildOrigin(BuildBlueprint blueprint, List<PositionMarker> markers)
{
    FreeBuildKiroBrick? firstBrick;

    /// <summary>Whether the player has placed the first brick, so that the target positions of the others are known.</summary>
    public bool IsKnown => firstBrick is not null;

    static BrickBuilding Building => BrickBuilding.Instance;

    PositionMarker FirstMarker => markers[0];

    public void Reset() => firstBrick = null;

    public bool IsSetBy(FreeBuildKiroBrick brick) => brick == firstBrick;

    /// <summary>Moves the model to a brick that can be the first one. Returns false if the brick cannot.</summary>
    public bool TryMoveTo(FreeBuildKiroBrick brick)
    {
        if (!CanMoveTo(brick)) return false;
        float offsetX = blueprint.Transform.Position.X - FirstMarker.Transform.Position.X;
        blueprint.Transform.Position = brick.Transform.Position.Add(x: offsetX);
        firstBrick = brick;
        return true;
    }

    public bool CanMoveTo(FreeBuildKiroBrick brick)
    {
        var position = brick.Transform.Position;
        if (position.Y > Building.Transform.Position.Y + blueprint.firstRowHeightRange) return false;
        bool canBeFirst = IsKnown ? IsSimilarAndFurtherLeft(brick) : FirstMarker.Fits(brick);
        return canBeFirst && !OverhangsBase(position.X - FirstMarker.Transform.Position.X);
    }

    bool IsSimilarAndFurtherLeft(FreeBuildKiroBrick brick) =>
        firstBrick.IsAlive() && brick != firstBrick && firstBrick.SimilarBlocks.Contains(brick)
            && brick.Transform.Position.X < firstBrick.Transform.Position.X;

    // Whether a brick of the lowest row would extend beyond the base if the model was moved sideways by an offset. Such a brick would have
    // no peg below it, and the model could not be completed.
    bool OverhangsBase(float offset)
    {
        if (Building.AnchoredKiroBricks is not [{ pegs: { Length: > 0 } pegs }, ..]) return false;
        float lastPegX = pegs.Max(static peg => peg.Position.X);
        float maxLowestRowY = FirstMarker.Transform.Position.Y + BuildOrder.SameHeightCheckRange;
        return markers.Exists(marker => marker.Transform.Position.Y <= maxLowestRowY && marker.AcceptableBrick.holes.Length > 0
            && GetFirstHoleX(marker) > lastPegX + BuildPlacement.MaxSnapDistance);

        float GetFirstHoleX(PositionMarker marker) =>
            marker.Transform.Position.X + offset + marker.AcceptableBrick.holes.Min(static hole => hole.LocalPosition.X);
    }
}
