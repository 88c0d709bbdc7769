namespace Mobbi;

/// <summary>Finds the peg to which a brick can connect: the nearest one on the screen that has enough room.</summary>
static class PegSearch
{
    /// <summary>Minimum fraction of a brick's height, measured from its lower end, that must be visible where it is connected.</summary>
    const float MinVisibleFraction = .5f;

    // Reused for each search to avoid allocations.
    static readonly List<(Transform Peg, Vector2 ScreenPosition)> candidateBuffer = SceneCollections.CreateList<(Transform, Vector2)>();

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Returns the nearest peg on the screen and the matching hole, or null if all pegs are too far away or blocked.</summary>
    /// <param name="position">Position to which the brick is dragged.</param>
    public static PegAndHolePair? FindNearest(KiroBrick brick, Vector3 position, Camera camera)
    {
        var projection = new ScreenProjection(camera);
        var candidates = FindCandidates(brick, projection);
        PegAndHolePair? nearestPair = null;
        float minDistance = Building.SnappingScreenSqrDist;
        foreach (var hole in brick.holes)
        {
            var holeOnScreen = projection.ToScreen(position + hole.LocalPosition);
            foreach (var (peg, pegOnScreen) in candidates)
            {
                float distance = Vector2.DistanceSquared(holeOnScreen, pegOnScreen);
                if (distance >= minDistance || !HasRoomAt(peg.Position - hole.LocalPosition, brick)) continue;
                nearestPair = new(peg, hole);
                minDistance = distance;
            }
        }
        return nearestPair;
    }

    /// <summary>
    /// Returns the lowest position on pegs onto which a brick can fall from a point, or null. If there are several, returns the nearest
    /// one.
    /// </summary>
    public static Vector3? FindBelow(Vector3 point, KiroBrick brick)
    {
        var nearbyLooseBricks = Building.LooseBricks.FindAll(other =>
            other != brick && other.IsAlive() && MathF.Abs(other.Transform.Position.Z - point.Z) < Grid.PegSpacing);
        UpdateOutlines(nearbyLooseBricks);
        foreach (var position in GetPositionsBelow(point, brick, nearbyLooseBricks))
            if (FitsAt(position)) return position;
        return null;

        // Whether there is enough room for the brick at a position, and on the whole way down to it.
        bool FitsAt(Vector3 position)
        {
            brick.UpdateWorldOutline(position.X, position.Y);
            return Building.IsInSight(brick.OutlineWorld, MinVisibleFraction) && IsPathClear(position);
        }

        bool IsPathClear(Vector3 landingPosition)
        {
            for (float y = landingPosition.Y; y < point.Y; y += Grid.LayerHeight)
            {
                brick.UpdateWorldOutline(landingPosition.X, y);
                if (Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld) || CollidesWithLooseBricks()) return false;
            }
            return true;
        }

        bool CollidesWithLooseBricks() =>
            nearbyLooseBricks.Exists(other => GeometryClasses.DoOutlinesCollide(brick.OutlineWorld, other.OutlineWorld));
    }

    // Moves the outlines of all bricks to their positions. Falling bricks count as if they had already landed.
    static void UpdateOutlines(List<KiroBrick> nearbyLooseBricks)
    {
        foreach (var brick in nearbyLooseBricks)
        {
            float landingHeight = (brick.FallTarget ?? brick.Transform.Position).Y;
            brick.UpdateWorldOutline(brick.Transform.Position.X, landingHeight);
        }
        foreach (var brick in Building.AnchoredKiroBricks) brick.UpdateWorldOutline();
    }

    // Returns all pegs of the building on which the brick fits, together with their positions on the screen.
    static List<(Transform Peg, Vector2 ScreenPosition)> FindCandidates(KiroBrick brick, ScreenProjection projection)
    {
        candidateBuffer.Clear();
        foreach (var anchored in Building.AnchoredKiroBricks)
        {
            anchored.UpdateWorldOutline();
            // A brick that has been tapped but not dragged can still be part of the building.
            if (anchored == brick) continue;
            foreach (var peg in brick.GetPegs(anchored)) candidateBuffer.Add((peg, projection.ToScreen(peg.Position)));
        }
        return candidateBuffer;
    }

    // Returns all positions on pegs below a point, from the lowest row up and from near to far. Includes the pegs of falling bricks.
    static IEnumerable<Vector3> GetPositionsBelow(Vector3 point, KiroBrick brick, List<KiroBrick> nearbyLooseBricks)
    {
        var fallingBricks = nearbyLooseBricks.Where(static other => other.FallTarget is not null);
        return from support in Building.AnchoredKiroBricks.Concat(fallingBricks)
               from peg in brick.GetPegs(support)
               from hole in brick.holes
               let fallOffset = support.FallTarget - support.Transform.Position ?? default
               let position = peg.Position - hole.LocalPosition + fallOffset
               where position.Y < point.Y && brick.ClampToDragArea(position) == position
               orderby MathF.Round(position.Y, 1), MathF.Abs(position.X - point.X)
               select position;
    }

    // Whether there is enough room for the brick at a position, and the brick can be inserted there from above or from the front.
    static bool HasRoomAt(Vector3 position, KiroBrick brick)
    {
        brick.UpdateWorldOutline(position.X, position.Y);
        if (!Building.IsInSight(brick.OutlineWorld, MinVisibleFraction)) return false;
        if (Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)) return false;
        // While this brick was falling, a brick that belongs on top of it may have landed first.
        if (brick.FallTarget is not null || brick.CanInsertAt(position)) return true;
        brick.UpdateWorldOutline(position.X, position.Y + Building.pegHeight);
        return !Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld);
    }
}
