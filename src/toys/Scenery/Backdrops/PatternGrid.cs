namespace Toybox.Toys.Scenery;

/// <summary>Grid of a seamless pattern, with random numbers for each cell. The numbers repeat with the pattern.</summary>
/// <param name="CellsPerSide">Number of cells along each side of the pattern.</param>
readonly record struct PatternGrid(int CellsPerSide)
{
    public float CellSize => Pattern.RepeatLength / CellsPerSide;

    /// <summary>Returns a pseudo-random number from 0 to 1 for a cell. The same arguments always return the same number.</summary>
    public float GetRandomFraction(int column, int row, int seed = 0)
    {
        // Large prime numbers, so that different arguments hardly ever give the same sum.
        const int ColumnFactor = 7919, RowFactor = 104729, SeedFactor = 1299709;
        uint bits = (uint)(Wrap(column) * ColumnFactor + Wrap(row) * RowFactor + seed * SeedFactor + 17);
        return (Hash(bits) >> 8) / (float)(1 << 24);
    }

    /// <summary>Draws a motif at a random position in each cell, and also in a border of one cell around the grid.</summary>
    /// <param name="seed">Random seed. For independent random numbers, use seeds that differ by at least 3.</param>
    /// <param name="draw">Draws the motif. The arguments are its position and a random number from 0 to 1.</param>
    public void Scatter(int seed, Action<Vector2, float> draw)
    {
        for (int column = -1; column <= CellsPerSide; column++)
            for (int row = -1; row <= CellsPerSide; row++)
            {
                float x = column + GetRandomFraction(column, row, seed);
                float z = row + GetRandomFraction(column, row, seed + 1);
                draw(new Vector2(x, z) * CellSize, GetRandomFraction(column, row, seed + 2));
            }
    }

    int Wrap(int index) => (index + CellsPerSide) % CellsPerSide;

    static uint Hash(uint bits)
    {
        const uint FirstMultiplier = 0x9E3779B1;
        const uint SecondMultiplier = 0x85EBCA6B;
        bits = (bits ^ bits >> 7) * FirstMultiplier;
        return (bits ^ bits >> 15) * SecondMultiplier;
    }
}
