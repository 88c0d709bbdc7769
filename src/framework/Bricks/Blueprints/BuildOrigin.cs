namespace Mobbi;

/// <summary>
/// Determines where the player rebuilds a model. The first brick that is placed becomes the lower left brick of the model. If a similar
/// brick is placed further to the left, the model moves there.
/// </summary>
sealed class BuildOrigin(BuildBlueprint blueprint, List<PositionMarker> markers)
{
    FreeBuildKiroBrick? firstBrick;

    /// <summary>Whether the first brick has been placed, so that the target positions of all others are known.</summary>
    public bool HasFirstBrick => firstBrick is not null;

    static BrickBuilding Building => BrickBuilding.Instance;

    PositionMarker FirstMarker => markers[0];

    public void Reset() => firstBrick = null;

    public bool IsFirstBrick(FreeBuildKiroBrick brick) => brick == firstBrick;

    /// <summary>
    /// Moves the model so that a placed brick becomes its lower left brick. Returns false if this is impossible, for example because the
    /// brick is too high up or has the wrong shape.
    /// </summary>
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
        bool canBeFirst = HasFirstBrick ? IsSimilarAndFurtherLeft(brick) : FirstMarker.Fits(brick);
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
        return markers.Exists(marker => ConnectsToBase(marker) && GetFirstHoleX(marker) > lastPegX + PositionMarkerSet.checkRange);

        bool ConnectsToBase(PositionMarker marker) =>
            marker.Transform.Position.Y <= maxLowestRowY && marker.AcceptableBrick.holes.Length > 0;

        float GetFirstHoleX(PositionMarker marker) =>
            marker.Transform.Position.X + offset + marker.AcceptableBrick.holes.Min(static hole => hole.LocalPosition.X);
    }
}
