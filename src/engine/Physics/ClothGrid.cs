namespace Toybox;

/// <summary>
/// Layout of the grid of points that simulates a <see cref="Cloth"/>. The points are indexed row by row, from top to bottom. The top row is
/// fixed.
/// </summary>
/// <param name="Size">Width and height of the cloth, in local space.</param>
readonly record struct ClothGrid(Vector2 Size, int Columns, int Rows)
{
    /// <summary>Distance constraint between two points of the cloth. Only the first point can be fixed.</summary>
    /// <param name="First">Index of the first point.</param>
    /// <param name="Second">Index of the second point.</param>
    /// <param name="Length">Rest length, in local space.</param>
    public readonly record struct Spring(int First, int Second, float Length);

    public int PointCount => Columns * Rows;

    /// <summary>Creates the grid for a cloth.</summary>
    /// <param name="size">Width and height of the cloth, in local space.</param>
    /// <param name="cellSize">Approximate distance between neighbouring points.</param>
    public static ClothGrid Create(Vector2 size, float cellSize) => new(size, CountPoints(size.X, cellSize), CountPoints(size.Y, cellSize));

    public bool IsFixed(int point) => point < Columns;

    public bool IsInLastColumn(int point) => point % Columns == Columns - 1;

    public int RowOf(int point) => point / Columns;

    /// <summary>
    /// Returns the normalised position of a point on the cloth, from (0, 0) at the upper left to (1, 1) at the lower right.
    /// </summary>
    public Vector2 FractionAt(int point) => new(point % Columns / (Columns - 1f), point / Columns / (Rows - 1f));

    /// <summary>Returns the rest position of a point in local space, with the cloth hanging straight down.</summary>
    public Vector3 RestPosition(int point)
    {
        var fraction = FractionAt(point);
        return new((fraction.X - .5f) * Size.X, -fraction.Y * Size.Y, 0);
    }

    /// <summary>
    /// Creates the springs between neighbouring points, including diagonal neighbours. Fixed points are not connected to each other.
    /// </summary>
    public Spring[] CreateSprings()
    {
        var springs = new List<Spring>();
        var cell = new Vector2(Size.X / (Columns - 1), Size.Y / (Rows - 1));
        float diagonal = cell.Length();
        for (int i = 0; i < PointCount; i++)
        {
            int below = i + Columns;
            bool isLastColumn = IsInLastColumn(i);
            bool isLastRow = below >= PointCount;
            if (!isLastColumn && !IsFixed(i)) springs.Add(new(i, i + 1, cell.X));
            if (!isLastRow) springs.Add(new(i, below, cell.Y));
            if (isLastColumn || isLastRow) continue;
            springs.Add(new(i, below + 1, diagonal));
            springs.Add(new(i + 1, below, diagonal));
        }
        return [.. springs];
    }

    static int CountPoints(float length, float cellSize) => Math.Max(2, (int)MathF.Round(length / cellSize) + 1);
}
