namespace Mobbi.RacingCars;

/// <summary>Chequered pattern for the finish line and other decorations.</summary>
static class Chequers
{
    /// <summary>Returns the squares of the pattern row by row. <c>IsEven</c> alternates between adjacent squares.</summary>
    public static IEnumerable<(int Column, int Row, bool IsEven)> GetSquares(int columnCount, int rowCount)
    {
        for (int row = 0; row < rowCount; row++)
            for (int column = 0; column < columnCount; column++)
                yield return (column, row, IsEven: (column + row) % 2 == 0);
    }
}
