namespace Quillmark.JigsawPuzzle.Core;

/// <summary>A group of joined pieces, whose cells count from its own lower left corner.</summary>
public interface IJigsawBoard : IEnumerable<KeyValuePair<GridPoint, IJigsawPiece>>
{
    List<IJigsawPiece> AllPieces { get; }

    /// <summary>None for an empty cell.</summary>
    IJigsawPiece? this[GridPoint local] { get; }
}
