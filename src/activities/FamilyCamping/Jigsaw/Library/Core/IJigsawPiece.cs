namespace Quillmark.JigsawPuzzle.Core;

public interface IJigsawPiece
{
    /// <summary>Cell of the piece in the finished picture.</summary>
    GridPoint Coordinate { get; }

    /// <summary>Returns whether this piece is adjacent to another piece in the finished picture, in the given direction.</summary>
    /// <param name="direction">Direction from the other piece to this one, one cell long.</param>
    bool IsFit(IJigsawPiece otherPiece, GridPoint direction);
}
