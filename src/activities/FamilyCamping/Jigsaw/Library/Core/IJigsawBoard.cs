namespace Quillmark.JigsawPuzzle.Core;

/// <summary>Group of joined puzzle pieces. Local cells are relative to the group's lower left corner.</summary>
public interface IJigsawBoard : IEnumerable<KeyValuePair<GridPoint, IJigsawPiece>>
{
    List<IJigsawPiece> AllPieces { get; }

    /// <summary>Puzzle piece in a cell of the group, or null if the cell is empty.</summary>
    IJigsawPiece? this[GridPoint local] { get; }
}
