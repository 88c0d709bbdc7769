using System.Collections;

namespace Quillmark.JigsawPuzzle.Core;

/// <inheritdoc cref="IJigsawBoard"/>
public sealed class JigsawBoard : IJigsawBoard
{
    readonly OrderedDictionary<GridPoint, IJigsawPiece> localCoordinates = [];
    int? cachedHashCode;

    /// <summary>Creates a group from at least one puzzle piece.</summary>
    public JigsawBoard(List<IJigsawPiece> pieces)
    {
        AllPieces = pieces;
        GridPoint corner = new(pieces.Min(static piece => piece.Coordinate.X), pieces.Min(static piece => piece.Coordinate.Y));
        foreach (var piece in pieces) localCoordinates[piece.Coordinate - corner] = piece;
    }

    public List<IJigsawPiece> AllPieces { get; }

    public IJigsawPiece? this[GridPoint local] => localCoordinates.GetValueOrDefault(local);

    /// <summary>Combines several hash codes into one. The order matters.</summary>
    public static int CombineHashCodes(IEnumerable<int> hashCodes)
    {
        const int Seed = 352654597;
        const int Multiplier = 1566083941;
        Span<int> sums = [Seed, Seed];
        foreach (var (i, code) in hashCodes.Index())
        {
            ref int sum = ref sums[i % 2];
            sum = unchecked(((sum << 5) + sum + (sum >> 27)) ^ code);
        }
        return unchecked(sums[0] + sums[1] * Multiplier);
    }

    public IEnumerator<KeyValuePair<GridPoint, IJigsawPiece>> GetEnumerator() => localCoordinates.GetEnumerator();

    public override bool Equals(object? other) =>
        other is IJigsawBoard board && board.AllPieces.Count == AllPieces.Count && board.AllPieces.TrueForAll(AllPieces.Contains);

    public override int GetHashCode() => cachedHashCode ??= CombineHashCodes(AllPieces.Select(static piece => piece.GetHashCode()));

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
