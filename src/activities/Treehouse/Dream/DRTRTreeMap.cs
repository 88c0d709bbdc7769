namespace Mobbi.Treehouse;

/// <summary>Where the parts of a tree are: a trunk in one column, and to both sides whatever has grown there by chance.</summary>
/// <param name="Columns">How wide it can be.</param>
/// <param name="Levels">How high it is.</param>
public sealed record DRTRTreeMap(int Columns, int Levels)
{
    /// <summary>The parts from the ground up, on each level from the left. The first one is the foot of the trunk.</summary>
    public List<(int X, int Y)> CreateNewMap()
    {
        int trunk = Chance.Range(0, Columns);
        List<(int, int)> parts = [(trunk, 0)];
        for (int level = 1; level < Levels; level++)
        {
            bool growsRight = trunk < Columns - 1 && Chance.Value >= .5f;
            bool growsLeft = trunk > 0 && Chance.Value >= .5f;
            if (growsLeft) parts.Add((trunk - 1, level));
            parts.Add((trunk, level));
            if (growsRight) parts.Add((trunk + 1, level));
        }
        return parts;
    }
}
