namespace Mobbi;

/// <summary>Finds the nearest free peg for a dragged or dropped brick, measured in screen space.</summary>
static class PegSearch
{
    /// <summary>Minimum fraction of a brick's height that must be visible once it is snapped on, measured from the bottom.</summary>
    public const float MinVisibleFraction = .5f;

    // Reused for each search to avoid allocations.
    static readonly List<(Transform Peg, Vector2 ScreenPosition)> pegBuffer = SceneCollections.CreateList<(Transform, Vector2)>();

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>
    /// Returns the free peg nearest to one of the brick's holes in screen space, together with that hole. Null if no free peg is within
    /// range.
    /// </summary>
    /// <param name="position">Position to which the brick is dragged, in world space.</param>
    public static PegAndHolePair? FindNearest(KiroBrick brick, Vector3 position, Camera camera)
    {
        var projection = new ScreenProjection(camera);
        var pegs = FindPegs(brick, projection);
        PegAndHolePair? nearestPair = null;
        float minDistance = Building.SnappingScreenSqrDist;
        foreach (var hole in brick.holes)
        {
            var holeOnScreen = projection.ToScreen(position + hole.LocalPosition);
            foreach (var (peg, pegOnScreen) in pegs)
            {
                float distance = Vector2.DistanceSquared(holeOnScreen, pegOnScreen);
                if (distance >= minDistance || !CanConnectAt(peg.Position - hole.LocalPosition, brick)) continue;
                nearestPair = new(peg, hole);
                minDistance = distance;
            }
        }
        return nearestPair;
    }

    // Returns all pegs of the building on which the brick fits, together with their positions on the screen.
    static List<(Transform Peg, Vector2 ScreenPosition)> FindPegs(KiroBrick brick, ScreenProjection projection)
    {
        pegBuffer.Clear();
        foreach (var anchored in Building.AnchoredKiroBricks)
        {
            anchored.UpdateWorldOutline();
            // A brick that has been tapped but not dragged can still be part of the building.
            if (anchored == brick) continue;
            foreach (var peg in brick.GetPegs(anchored)) pegBuffer.Add((peg, projection.ToScreen(peg.Position)));
        }
        return pegBuffer;
    }

    // Whether there is enough room for the brick at a position, and the brick can be inserted there from above or from the front.
    static bool CanConnectAt(Vector3 position, KiroBrick brick)
    {
        if (!Building.IsInSight(brick.GetOutlineAt(position), MinVisibleFraction) || brick.CollidesAt(position)) return false;
        // While this brick was falling, a brick that belongs on top of it may have landed first.
        if (brick.FallTarget is not null || brick.CanInsertAt(position)) return true;
        return !brick.CollidesAt(position.Add(y: Building.pegHeight));
    }
}
