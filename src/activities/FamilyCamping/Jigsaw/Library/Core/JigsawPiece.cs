namespace Quillmark.JigsawPuzzle.Core;

/// <summary>Logical jigsaw piece, without graphics. Two pieces are equal if they have the same cell.</summary>
public sealed class JigsawPiece : IJigsawPiece, IEquatable<IJigsawPiece>
{
    public GridPoint Coordinate { get; set; }

    public bool IsFit(IJigsawPiece otherPiece, GridPoint direction) => otherPiece.Coordinate + direction == Coordinate;

    public bool Equals(IJigsawPiece? other) => other?.Coordinate == Coordinate;

    public override bool Equals(object? other) => Equals(other as IJigsawPiece);

    public override int GetHashCode() => unchecked(Coordinate.X * 73856093 ^ Coordinate.Y * 83492791);
}
