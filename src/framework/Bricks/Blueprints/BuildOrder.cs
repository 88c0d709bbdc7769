namespace Mobbi;

/// <summary>Sorts the bricks of a model in the order in which they are built: from the lowest row up, and from left to right.</summary>
static class BuildOrder
{
    /// <summary>Maximum difference in height between bricks that count as belonging to the same row, in units.</summary>
    public const float SameHeightCheckRange = .1f;

    /// <summary>Returns the bricks in the order in which they are built: from the lowest row up, and from left to right.</summary>
    public static FreeBuildKiroBrick[] ArrangeCorrectBuildComponentOrder(FreeBuildKiroBrick[] bricks)
    {
        var ordered = new List<FreeBuildKiroBrick>(bricks.Length);
        foreach (var brick in bricks)
        {
            var position = brick.Transform.Position;
            int leftNeighbour = ordered.FindLastIndex(other =>
                MathF.Abs(other.Transform.Position.Y - position.Y) <= SameHeightCheckRange && other.Transform.Position.X < position.X);
            int index = ordered.FindIndex(other => other.Transform.Position.Y >= position.Y - SameHeightCheckRange);
            if (leftNeighbour >= 0) index = leftNeighbour + 1;
            else if (index < 0) index = ordered.Count;
            ordered.Insert(index, brick);
        }
        return [.. ordered];
    }
}
