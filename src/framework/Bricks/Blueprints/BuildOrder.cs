namespace Mobbi;

/// <summary>Sorts the bricks of a model into building order: from bottom to top, and from left to right within a row.</summary>
static class BuildOrder
{
    /// <summary>Maximum height difference between bricks in the same row, in units.</summary>
    public const float SameHeightCheckRange = .1f;

    /// <summary>Returns the bricks in building order: from bottom to top, and from left to right within a row.</summary>
    public static FreeBuildKiroBrick[] ArrangeCorrectBuildComponentOrder(FreeBuildKiroBrick[] bricks)
    {
        var ordered = new List<FreeBuildKiroBrick>(bricks.Length);
        foreach (var brick in bricks) ordered.Insert(FindIndexFor(brick.Transform.Position, ordered), brick);
        return [.. ordered];
    }

    // Returns the insertion index for a brick: after its left neighbour in the same row, or else at the start of its row.
    static int FindIndexFor(Vector3 position, List<FreeBuildKiroBrick> ordered)
    {
        int leftNeighbour = ordered.FindLastIndex(other =>
            MathF.Abs(other.Transform.Position.Y - position.Y) <= SameHeightCheckRange && other.Transform.Position.X < position.X);
        if (leftNeighbour >= 0) return leftNeighbour + 1;
        int firstNotLower = ordered.FindIndex(other => other.Transform.Position.Y >= position.Y - SameHeightCheckRange);
        return firstNotLower >= 0 ? firstNotLower : ordered.Count;
    }
}
