namespace Mobbi;

/// <summary>Finds the landing position of a brick that is dropped onto the building.</summary>
sealed class LandingSearch(KiroBrick brick, Vector3 start)
{
    readonly List<KiroBrick> nearbyLooseBricks = Building.LooseBricks.FindAll(other =>
        other != brick && other.IsAlive() && MathF.Abs(other.Transform.Position.Z - start.Z) < Grid.PegSpacing);

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>
    /// Returns the lowest free position below the brick, or null if there is none. If several are equally low, returns the nearest.
    /// Positions at which the brick hangs over an edge of the building by a single column of pegs are only used if there are no others.
    /// </summary>
    public Vector3? FindPosition()
    {
        UpdateOutlines();
        foreach (var position in GetSnapPositionsBelow())
            if (IsInSight(position) && IsPathClear(position)) return position;
        return null;
    }

    // Moves the outlines of all bricks to their positions. For a falling brick, this is the position at which it will land.
    void UpdateOutlines()
    {
        foreach (var other in nearbyLooseBricks)
        {
            var position = other.Transform.Position;
            other.UpdateWorldOutline(position.X, (other.FallTarget ?? position).Y);
        }
        foreach (var anchored in Building.AnchoredKiroBricks) anchored.UpdateWorldOutline();
    }

    // Returns all positions below the brick at which it would fit onto pegs, sorted by height, then by overhang, and then by distance.
    // Those with too much overhang come last. Includes the pegs of bricks that are still falling.
    IEnumerable<Vector3> GetSnapPositionsBelow()
    {
        var fallingBricks = nearbyLooseBricks.Where(static other => other.FallTarget is not null);
        var range = GetRangeOnBuilding();
        float maxOverhang = GetMaxOverhang();
        return from support in Building.AnchoredKiroBricks.Concat(fallingBricks)
               from peg in brick.GetPegs(support)
               from hole in brick.holes
               let position = GetSnapPosition(support, peg, hole)
               where position.Y < start.Y && brick.ClampToDragArea(position) == position
               let overhang = MathF.Max(0, MathF.Max(range.Min - position.X, position.X - range.Max))
               orderby MathF.Round(MathF.Max(0, overhang - maxOverhang), 1), MathF.Round(position.Y, 1), MathF.Round(overhang, 1),
                   MathF.Abs(position.X - start.X)
               select position;
    }

    // Returns the range of x coordinates at which the brick does not hang over the edges of the building.
    (float Min, float Max) GetRangeOnBuilding()
    {
        var pegs = Building.AnchoredKiroBricks.SelectMany(brick.GetPegs).Select(static peg => peg.Position.X).DefaultIfEmpty().ToList();
        var holes = brick.holes.Select(static hole => hole.LocalPosition.X).DefaultIfEmpty().ToList();
        return (pegs.Min() - holes.Min(), pegs.Max() - holes.Max());
    }

    // Returns how far the brick can hang over an edge and still be held by two columns of pegs. If long bricks never hung over, they would
    // soon cover the building, and leave no pegs for the next ones.
    float GetMaxOverhang()
    {
        var holes = brick.holes.Select(static hole => hole.LocalPosition.X).DefaultIfEmpty().ToList();
        return MathF.Max(0, holes.Max() - holes.Min() - Grid.PegSpacing);
    }

    // Returns the position at which a hole of the brick fits onto a peg, once the brick with the peg has landed.
    static Vector3 GetSnapPosition(KiroBrick support, Transform peg, Transform hole)
    {
        var fallOffset = support.FallTarget - support.Transform.Position ?? default;
        return peg.Position - hole.LocalPosition + fallOffset;
    }

    bool IsInSight(Vector3 position) => Building.IsInSight(brick.GetOutlineAt(position), PegSearch.MinVisibleFraction);

    // Whether the brick can fall straight down to a position without hitting other bricks.
    bool IsPathClear(Vector3 landingPosition)
    {
        for (float y = landingPosition.Y; y < start.Y; y += Grid.LayerHeight)
            if (!IsFree(landingPosition with { Y = y })) return false;
        return true;
    }

    // Whether the brick would collide neither with the building nor with loose bricks at a position.
    bool IsFree(Vector3 position)
    {
        if (brick.CollidesAt(position)) return false;
        var outline = brick.GetOutlineAt(position);
        return !nearbyLooseBricks.Exists(other => GeometryClasses.DoOutlinesCollide(outline, other.OutlineWorld));
    }
}
