namespace Quillmark.JigsawPuzzle.Core;

/// <summary>Group of joined pieces. Local cells are relative to the lower left corner of the group.</summary>
public interface IJigsawBoard : IEnumerable<KeyValuePair<GridPoint, IJigsawPiece>>
{
    List<IJigsawPiece> AllPieces { get; }

    /// <summary>The piece in a local cell, or null if the cell is empty.</summary>
    IJigsawPiece? this[GridPoint local] { get; }
}
