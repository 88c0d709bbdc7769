namespace Quillmark.JigsawPuzzle.Core;

public interface IJigsawPiece
{
    /// <summary>Cell of the puzzle piece in the finished picture.</summary>
    GridPoint Coordinate { get; }

    /// <summary>
    /// Returns whether this puzzle piece is the neighbour of another piece in the finished picture, in the given direction.
    /// </summary>
    /// <param name="direction">Direction from the other piece to this one, one cell long.</param>
    bool IsFit(IJigsawPiece otherPiece, GridPoint direction);
}
