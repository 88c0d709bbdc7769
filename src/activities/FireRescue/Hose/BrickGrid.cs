namespace Mobbi.FireRescue;

/// <summary>Grid of bricks on the hose board, with access by column and row.</summary>
/// <param name="bricks">All bricks in row-major order, from the top left.</param>
sealed class BrickGrid(IReadOnlyList<WhoseHoseBrick> bricks)
{
    /// <summary>Number of columns and rows on the hose board.</summary>
    public const int Size = 7;

    static readonly (int X, int Y)[] neighbourOffsets = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    /// <summary>Returns the brick at a column and row, or null if there is none.</summary>
    public WhoseHoseBrick? Find(int x, int y)
    {
        if (x is < 0 or >= Size || y is < 0 or >= Size) return null;
        int index = x + y * Size;
        return index < bricks.Count ? bricks[index] : null;
    }

    public IEnumerable<WhoseHoseBrick> GetNeighbours(WhoseHoseBrick brick)
    {
        foreach (var (x, y) in neighbourOffsets)
            if (Find(brick.GridPosition.X + x, brick.GridPosition.Y + y) is { } neighbour) yield return neighbour;
    }

    /// <summary>
    /// Returns the bricks between two positions in the same row or column, including both ends. Stops before the first obstacle.
    /// </summary>
    public IEnumerable<WhoseHoseBrick> GetFreeBricks((int X, int Y) from, (int X, int Y) to)
    {
        int stepX = Math.Sign(to.X - from.X);
        int stepY = Math.Sign(to.Y - from.Y);
        int distance = Math.Abs(to.X - from.X) + Math.Abs(to.Y - from.Y);
        for (int i = 0; i <= distance; i++)
        {
            if (Find(from.X + i * stepX, from.Y + i * stepY) is not { IsObstacle: false } brick) yield break;
            yield return brick;
        }
    }
}
