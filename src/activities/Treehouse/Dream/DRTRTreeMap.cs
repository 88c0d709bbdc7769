namespace Mobbi.Treehouse;

/// <summary>Random layout for a tree made of blocks: a single-column trunk with branches on both sides.</summary>
/// <param name="Columns">Maximum width of the tree, in blocks.</param>
/// <param name="Levels">Height of the tree, in blocks.</param>
public sealed record DRTRTreeMap(int Columns, int Levels)
{
    /// <summary>
    /// Generates a random tree and returns the column and level of each block, from bottom to top and left to right. The first block is the
    /// foot of the trunk.
    /// </summary>
    public List<(int X, int Y)> CreateNewMap()
    {
        int trunk = GameRandom.Range(0, Columns);
        List<(int, int)> parts = [(trunk, 0)];
        for (int level = 1; level < Levels; level++)
        {
            bool growsRight = trunk < Columns - 1 && GameRandom.NextValue >= .5f;
            bool growsLeft = trunk > 0 && GameRandom.NextValue >= .5f;
            if (growsLeft) parts.Add((trunk - 1, level));
            parts.Add((trunk, level));
            if (growsRight) parts.Add((trunk + 1, level));
        }
        return parts;
    }
}
