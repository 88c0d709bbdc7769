namespace Mobbi.Mazes;

/// <summary>One cell of a maze. Cells in the same place are equal, whatever is there.</summary>
public struct MazeCell : IEquatable<MazeCell>
{
    /// <summary>Column and row.⧉2</summary>
    public int X;
    public int Y;

    /// <summary>A mark of the search for a route.</summary>
    public bool Visited;

    /// <summary>A code of <see cref="MobbiMazeGenerator.CellType"/>.</summary>
    public int Value;

    /// <summary>It lies on the route that was found.</summary>
    public bool IsSolution;

    public static bool operator ==(MazeCell a, MazeCell b) => a.Equals(b);

    public static bool operator !=(MazeCell a, MazeCell b) => !a.Equals(b);

    public static int DistanceSquared(MazeCell c1, MazeCell c2) => (c1.X - c2.X) * (c1.X - c2.X) + (c1.Y - c2.Y) * (c1.Y - c2.Y);

    public readonly bool Equals(MazeCell other) => X == other.X && Y == other.Y;

    /// <summary>As a plain object, it is equal only to one that is the same in all.</summary>
    public override readonly bool Equals(object? other) => other is MazeCell cell && Equals(cell)
        && (Visited, Value, IsSolution) == (cell.Visited, cell.Value, cell.IsSolution);

    public override readonly int GetHashCode() => unchecked(X * -1521134295 + Y - 393098621);

    public override readonly string ToString() => $"[MazeCell] ({X}, {Y})";
}
