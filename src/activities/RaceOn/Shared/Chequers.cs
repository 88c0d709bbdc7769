namespace Mobbi.RacingCars;

/// <summary>Chequered pattern of the finish line and of other decorations.</summary>
static class Chequers
{
    /// <summary>Returns the squares row by row. Neighbouring squares differ in <c>IsEven</c>.</summary>
    public static IEnumerable<(int Column, int Row, bool IsEven)> GetSquares(int columnCount, int rowCount)
    {
        for (int row = 0; row < rowCount; row++)
            for (int column = 0; column < columnCount; column++)
                yield return (column, row, IsEven: (column + row) % 2 == 0);
    }
}
