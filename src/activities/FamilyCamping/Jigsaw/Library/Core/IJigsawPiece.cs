namespace Quillmark.JigsawPuzzle.Core;

public interface IJigsawPiece
{
    /// <summary>Its cell in the finished picture.</summary>
    GridPoint Coordinate { get; }

    /// <summary>Whether it is the neighbour of another piece, in a direction from that one.</summary>
    bool IsFit(IJigsawPiece otherPiece, GridPoint direction);
}
