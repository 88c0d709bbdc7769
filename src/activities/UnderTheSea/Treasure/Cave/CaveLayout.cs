namespace Mobbi.UnderTheSea;

/// <summary>The plan of a cave: a closed walk from the entrance and back, with the cell above the sub-cave and that of the wreck.</summary>
/// <param name="Cells">Begins and ends with the entrance.</param>
/// <param name="TreasureIndex">A place among them, as the wreck's is.</param>
public sealed record CaveLayout(IReadOnlyList<Cell> Cells, int TreasureIndex, int WreckIndex)
{
    /// <summary>The outermost column on either side, and the lowest row.⧉2</summary>
    public const int EdgeColumn = 3;
    public const int BottomRow = -3;

    const int minBendCount = 9;
    const int minCaveLength = 16;
    const int maxStraightLength = 3;
    const int FloorCount = 10;

    static readonly Cell arrival = new(1, 0);
    static readonly Cell belowArrival = new(1, -1);

    public Cell SubCave => Cells[TreasureIndex] + Cell.Down;

    /// <summary>Walks until a loop has the right shape, and room on its bottom row for both the sub-cave and the wreck.</summary>
    public static CaveLayout Generate()
    {
        while (true)
        {
            if (Walk() is not { } verts || !HasGoodShape(verts)) continue;
            verts.Add(default);
            int[] bottom = [.. Enumerable.Range(1, verts.Count - 2).Where(i => verts[i].Y == BottomRow)];
            if (bottom.Length == 0) continue;
            int treasure = Chance.Pick(bottom);
            int[] wrecks = [.. bottom.Where(i => i != treasure && OpeningsAt(verts, i) == (Openings.Up | Openings.Right))];
            if (wrecks.Length > 0) return new(verts, treasure, wrecks.MaxBy(i => Math.Abs(verts[i].X - verts[treasure].X)));
        }
    }

    public Openings OpeningsAt(int index) => OpeningsAt(Cells, index) | (index == TreasureIndex ? Openings.Down : Openings.None);

    static Openings OpeningsAt(IReadOnlyList<Cell> verts, int i) => (verts[i - 1] - verts[i]).Side | (verts[i + 1] - verts[i]).Side;

    /// <returns>None after a dead end.</returns>
    static List<Cell>? Walk()
    {
        List<Cell> verts = [default, Cell.Left];
        List<Cell> steps = [Cell.Up, Cell.Right, Cell.Down, Cell.Left];
        int minX = -1;
        int maxX = 0;
        while (verts[^1] != arrival)
        {
            Chance.Shuffle(steps);
            int taken = steps.FindIndex(step => Allows(verts[^1], step));
            if (taken < 0) return null;
            verts.Add(verts[^1] + steps[taken]);
            minX = Math.Min(minX, verts[^1].X);
            maxX = Math.Max(maxX, verts[^1].X);
        }
        return verts;

        // The walk runs anticlockwise: it must reach out to both sides, and never shut itself in.
        bool Allows(Cell last, Cell step) => !(step == Cell.Right && (minX > 1 - EdgeColumn || last.Y == 0))
            && !(last == belowArrival && (step == Cell.Left || step == Cell.Up && maxX < EdgeColumn - 1))
            && !(last.X == -EdgeColumn && step == Cell.Up) && !(last.X == EdgeColumn && step == Cell.Down)
            && last + step is { X: >= -EdgeColumn and <= EdgeColumn, Y: >= BottomRow and <= 0 } next && !verts.Contains(next);
    }

    static bool HasGoodShape(List<Cell> verts)
    {
        int bends = 0;
        int floors = 0;
        int run = 1;
        for (int i = 1; i < verts.Count - 1; i++)
        {
            bool isStraight = verts[i] - verts[i - 1] == verts[i + 1] - verts[i];
            if ((run = isStraight ? run + 1 : 1) > maxStraightLength) return false;
            if (!isStraight) bends++;
            if (!OpeningsAt(verts, i).HasFlag(Openings.Down)) floors++;
        }
        return bends >= minBendCount && verts.Count >= minCaveLength && floors == FloorCount;
    }
}
