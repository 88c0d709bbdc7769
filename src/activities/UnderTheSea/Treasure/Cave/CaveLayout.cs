namespace Mobbi.UnderTheSea;

/// <summary>
/// Layout of a cave as a closed path of cells. Below one of the cells is a side cave with an extra coin, and another cell contains a
/// shipwreck.
/// </summary>
/// <param name="Cells">Cells of the path, in order. Both the first and the last one are the entrance.</param>
/// <param name="TreasureIndex">Index of the cell above the side cave.</param>
/// <param name="WreckIndex">Index of the cell with the shipwreck.</param>
public sealed record CaveLayout(IReadOnlyList<Cell> Cells, int TreasureIndex, int WreckIndex)
{
    /// <summary>Index of the rightmost column. Columns range from <c>-EdgeColumn</c> to <c>EdgeColumn</c>.</summary>
    public const int EdgeColumn = 3;

    /// <summary>Index of the bottom row. The top row is 0.</summary>
    public const int BottomRow = -3;

    const int minBendCount = 9;
    const int minCaveLength = 16;
    const int maxStraightLength = 3;

    /// <summary>Number of cells with a solid floor that a path needs. Generated paths with any other number are rejected.</summary>
    const int FloorCount = 10;

    /// <summary>Cell of the side cave, which is below the path and contains an extra coin.</summary>
    public Cell SubCave => Cells[TreasureIndex] + Cell.Down;

    /// <summary>Generates a random cave layout with room for the side cave and the shipwreck.</summary>
    public static CaveLayout Generate()
    {
        while (true)
        {
            if (CavePath.TryCreate() is not { } cells || !IsUsableShape(cells)) continue;
            // The path ends where it began.
            cells.Add(CavePath.StartCell);
            if (PlaceTreasures(cells) is { } layout) return layout;
        }
    }

    /// <summary>Returns the open sides of a cell on the path, including the opening to the side cave.</summary>
    /// <param name="index">Index of the cell in <see cref="Cells"/>.</param>
    public Openings GetOpenings(int index) => GetOpenings(Cells, index) | (index == TreasureIndex ? Openings.Down : Openings.None);

    /// <summary>
    /// Places the side cave and the shipwreck in the bottom row, as far apart as possible. Returns null if there is no room for both.
    /// </summary>
    static CaveLayout? PlaceTreasures(List<Cell> cells)
    {
        int[] bottomIndices = [.. Enumerable.Range(1, cells.Count - 2).Where(i => cells[i].Y == BottomRow)];
        if (bottomIndices.Length == 0) return null;
        int treasureIndex = GameRandom.Pick(bottomIndices);
        int[] wreckIndices = [.. bottomIndices.Where(i => i != treasureIndex && GetOpenings(cells, i) == (Openings.Up | Openings.Right))];
        if (wreckIndices.Length == 0) return null;
        int farthestWreckIndex = wreckIndices.MaxBy(i => Math.Abs(cells[i].X - cells[treasureIndex].X));
        return new(cells, treasureIndex, farthestWreckIndex);
    }

    static Openings GetOpenings(IReadOnlyList<Cell> cells, int i) => (cells[i - 1] - cells[i]).Side | (cells[i + 1] - cells[i]).Side;

    static bool IsUsableShape(List<Cell> cells)
    {
        if (cells.Count < minCaveLength || GetLongestStraight(cells) > maxStraightLength) return false;
        int[] innerIndices = [.. Enumerable.Range(1, cells.Count - 2)];
        int bendCount = innerIndices.Count(i => !IsStraight(cells, i));
        int floorCount = innerIndices.Count(i => !GetOpenings(cells, i).HasFlag(Openings.Down));
        return bendCount >= minBendCount && floorCount == FloorCount;
    }

    static int GetLongestStraight(List<Cell> cells)
    {
        int length = 1;
        int maxLength = 1;
        for (int i = 1; i < cells.Count - 1; i++)
        {
            length = IsStraight(cells, i) ? length + 1 : 1;
            maxLength = Math.Max(maxLength, length);
        }
        return maxLength;
    }

    static bool IsStraight(List<Cell> cells, int i) => cells[i] - cells[i - 1] == cells[i + 1] - cells[i];
}
