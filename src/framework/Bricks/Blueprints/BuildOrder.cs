namespace Mobbi;

/// <summary>Puts the bricks of a model in the order in which they are built: from the lowest row up, and from left to right.</summary>
static class BuildOrder
{
    /// <summary>Bricks stand in one row if their heights differ by no more.</summary>
    public const float SameHeightCheckRange = .1f;

    /// <summary>Each is put in where it belongs among those before it.</summary>
    public static FreeBuildKiroBrick[] ArrangeCorrectBuildComponentOrder(FreeBuildKiroBrick[] bricks)
    {
        var ordered = new List<FreeBuildKiroBrick>(bricks.Length);
        foreach (var brick in bricks)
        {
            var position = brick.Transform.Position;
            int at = ordered.FindIndex(other => other.Transform.Position.Y >= position.Y - SameHeightCheckRange);
            int left = ordered.FindLastIndex(other => MathF.Abs(other.Transform.Position.Y - position.Y) <= SameHeightCheckRange
                && other.Transform.Position.X < position.X);
            ordered.Insert(left >= 0 ? left + 1 : at >= 0 ? at : ordered.Count, brick);
        }
        return [.. ordered];
    }
}
