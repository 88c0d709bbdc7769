namespace Mobbi.Mazes;

/// <summary>Cell of a maze. Cells are equal if their positions are equal.</summary>
public struct MazeCell : IEquatable<MazeCell>
{
    /// <summary>Column of the maze cell, starting from 0 at the left.</summary>
    public int X;

    /// <summary>Row of the maze cell, starting from 0 at the bottom.</summary>
    public int Y;

    /// <summary>Whether the pathfinding has visited the maze cell.</summary>
    public bool Visited;

    /// <summary>Type of the maze cell, as a <see cref="MobbiMazeGenerator.CellType"/> value.</summary>
    public int Value;

    /// <summary>Whether the maze cell is on the path to the target found by the pathfinding.</summary>
    public bool IsSolution;

    public static bool operator ==(MazeCell a, MazeCell b) => a.Equals(b);

    public static bool operator !=(MazeCell a, MazeCell b) => !a.Equals(b);

    public static int DistanceSquared(MazeCell c1, MazeCell c2) => (c1.X - c2.X) * (c1.X - c2.X) + (c1.Y - c2.Y) * (c1.Y - c2.Y);

    public readonly bool Equals(MazeCell other) => X == other.X && Y == other.Y;

    /// <summary>
    /// Whether an object is a maze cell with the same position, type and pathfinding state. Stricter than the overload for cells, which
    /// only compares positions.
    /// </summary>
    public override readonly bool Equals(object? other) => other is MazeCell cell && Equals(cell) && HasSameState(cell);

    readonly bool HasSameState(MazeCell other) =>
        Visited == other.Visited && Value == other.Value && IsSolution == other.IsSolution;

    public override readonly int GetHashCode()
    {
        const int Multiplier = -1521134295;
        const int Offset = -393098621;
        return unchecked(X * Multiplier + Y + Offset);
    }

    public override readonly string ToString() => $"[MazeCell] ({X}, {Y})";
}
