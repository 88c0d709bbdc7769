namespace Mobbi;

/// <summary>Finds the pegs onto which a brick falls when it is dropped above the building.</summary>
sealed class LandingSearch(KiroBrick brick, Vector3 start)
{
    readonly List<KiroBrick> nearbyLooseBricks = Building.LooseBricks.FindAll(other =>
        other != brick && other.IsAlive() && MathF.Abs(other.Transform.Position.Z - start.Z) < Grid.PegSpacing);

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Returns the lowest free position, or null if there is none. If there are several, returns the nearest one.</summary>
    public Vector3? FindPosition()
    {
        UpdateOutlines();
        foreach (var position in GetPositionsBelow())
            if (Building.IsInSight(brick.MoveOutlineTo(position), PegSearch.MinVisibleFraction) && IsPathClear(position)) return position;
        return null;
    }

    // Moves the outlines of all bricks to their positions. Falling bricks count as if they had already landed.
    void UpdateOutlines()
    {
        foreach (var other in nearbyLooseBricks)
        {
            var position = other.Transform.Position;
            other.MoveOutlineTo(position with { Y = (other.FallTarget ?? position).Y });
        }
        foreach (var anchored in Building.AnchoredKiroBricks) anchored.UpdateWorldOutline();
    }

    // Returns all positions on pegs below the brick, from the lowest row up and from near to far. Includes the pegs of falling bricks.
    IEnumerable<Vector3> GetPositionsBelow()
    {
        var fallingBricks = nearbyLooseBricks.Where(static other => other.FallTarget is not null);
        return from support in Building.AnchoredKiroBricks.Concat(fallingBricks)
               from peg in brick.GetPegs(support)
               from hole in brick.holes
               let fallOffset = support.FallTarget - support.Transform.Position ?? default
               let position = peg.Position - hole.LocalPosition + fallOffset
               where position.Y < start.Y && brick.ClampToDragArea(position) == position
               orderby MathF.Round(position.Y, 1), MathF.Abs(position.X - start.X)
               select position;
    }

    // Whether there is enough room for the brick on the whole way down to a position.
    bool IsPathClear(Vector3 landingPosition)
    {
        for (float y = landingPosition.Y; y < start.Y; y += Grid.LayerHeight)
        {
            var outline = brick.MoveOutlineTo(landingPosition with { Y = y });
            if (Building.OutlineCollidesAnchoredBricks(outline)) return false;
            if (nearbyLooseBricks.Exists(other => GeometryClasses.DoOutlinesCollide(outline, other.OutlineWorld))) return false;
        }
        return true;
    }
}
