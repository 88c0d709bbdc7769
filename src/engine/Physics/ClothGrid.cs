namespace Toybox;

/// <summary>Grid of the points of a <see cref="Cloth"/>, row by row from the upper edge, which is fixed.</summary>
/// <param name="Size">Width and height in local space.</param>
readonly record struct ClothGrid(Vector2 Size, int Columns, int Rows)
{
    /// <summary>Keeps two points at a distance. Only the first of them can be fixed.</summary>
    public readonly record struct Spring(int First, int Second, float Length);

    public int PointCount => Columns * Rows;

    /// <summary>Creates a grid whose cells have approximately the given size.</summary>
    public static ClothGrid Create(Vector2 size, float cellSize) => new(size, CountPoints(size.X, cellSize), CountPoints(size.Y, cellSize));

    public bool IsFixed(int point) => point < Columns;

    public int RowOf(int point) => point / Columns;

    /// <summary>Returns the position of a point in the grid, from (0, 0) at the upper left to (1, 1).</summary>
    public Vector2 FractionAt(int point) => new(point % Columns / (Columns - 1f), point / Columns / (Rows - 1f));

    /// <summary>Returns the position of a point in local space while the cloth hangs down straight.</summary>
    public Vector3 RestPosition(int point)
    {
        var fraction = FractionAt(point);
        return new((fraction.X - .5f) * Size.X, -fraction.Y * Size.Y, 0);
    }

    /// <summary>Connects all neighbouring points, including diagonal neighbours, unless both are fixed.</summary>
    public Spring[] CreateSprings()
    {
        var springs = new List<Spring>();
        var cell = new Vector2(Size.X / (Columns - 1), Size.Y / (Rows - 1));
        float diagonal = cell.Length();
        for (int i = 0; i < PointCount; i++)
        {
            int below = i + Columns;
            bool isLastColumn = i % Columns == Columns - 1;
            bool isLastRow = below >= PointCount;
            if (!isLastColumn && !IsFixed(i)) springs.Add(new(i, i + 1, cell.X));
            if (!isLastRow) springs.Add(new(i, below, cell.Y));
            if (isLastColumn || isLastRow) continue;
            springs.Add(new(i, below + 1, diagonal));
            springs.Add(new(i + 1, below, diagonal));
        }
        return [.. springs];
    }

    /// <summary>Adds the triangles of the front and back. They need separate vertices, because their normals are opposite.</summary>
    public void AddTo(DynamicMesh mesh)
    {
        for (int side = 0; side < 2; side++)
            for (int i = 0; i < PointCount; i++)
            {
                var fraction = FractionAt(i);
                mesh.Vertices.Add(default);
                mesh.TextureCoordinates.Add(new(fraction.X, 1 - fraction.Y));
            }
        int back = PointCount;
        for (int topLeft = 0; topLeft + Columns < PointCount; topLeft++)
        {
            bool isLastColumn = topLeft % Columns == Columns - 1;
            if (isLastColumn) continue;
            int topRight = topLeft + 1;
            int bottomLeft = topLeft + Columns;
            int bottomRight = bottomLeft + 1;
            mesh.Triangles.AddRange([topLeft, topRight, bottomLeft, bottomLeft, topRight, bottomRight]);
            mesh.Triangles.AddRange([back + topLeft, back + bottomLeft, back + topRight]);
            mesh.Triangles.AddRange([back + bottomLeft, back + bottomRight, back + topRight]);
        }
    }

    static int CountPoints(float length, float cellSize) => Math.Max(2, (int)MathF.Round(length / cellSize) + 1);
}
