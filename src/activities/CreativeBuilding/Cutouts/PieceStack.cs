namespace Mobbi.CreativeBuilding.Models;

/// <summary>Stack of the drawn pieces of a <see cref="CutoutModel"/>, from back to front.</summary>
sealed class PieceStack
{
    readonly List<CutoutPiece> pieces = [];

    /// <summary>Pieces in drawing order, from back to front.</summary>
    public IReadOnlyList<CutoutPiece> All => pieces;

    public void Add(CutoutPiece piece) => pieces.Add(piece);

    /// <summary>Returns the front z coordinate of the frontmost piece that overlaps a shape, or null if there is none.</summary>
    public float? FindSurface(FlatShape shape) => FindFrontZ(pieces, shape);

    /// <summary>Returns the front z coordinate of the frontmost body piece that overlaps a shape, or null if there is none.</summary>
    public float? FindBodySurface(FlatShape shape) => FindFrontZ(pieces.Where(static piece => piece.Kind == PieceKind.Body), shape);

    /// <summary>Returns the z coordinate for printing a shape on an attached part, or null if the two do not overlap.</summary>
    /// <param name="attachment">Back part or front part to print on. Null for the model's body.</param>
    public float? FindSurfaceOf(FlatShape? attachment, FlatShape shape) =>
        FindFrontZ(pieces.Where(piece => piece.Attachment == attachment && piece.Kind != PieceKind.Ball), shape);

    /// <summary>Returns the last drawn piece of a back part that overlaps a shape, or null if there is none.</summary>
    public CutoutPiece? FindBackPart(FlatShape shape) => pieces.FindLast(piece => piece.IsOnBackPart && piece.Shape.Overlaps(shape));

    /// <summary>
    /// Returns the back part or front part that is visible at a point of the drawing. Null if the body is in front or the point is empty.
    /// </summary>
    public FlatShape? FindAttachment(Vector2 point) =>
        pieces.Where(piece => piece.Kind != PieceKind.Ball && piece.Shape.Contains(point)).MinBy(static piece => piece.FrontZ)?.Attachment;

    /// <summary>Returns the shape of the frontmost piece of an attached part that overlaps a print.</summary>
    public FlatShape GetTopLayer(FlatShape attachment, FlatShape print) =>
        pieces.Last(piece => piece.Kind == PieceKind.Attachment && piece.Attachment == attachment && piece.Shape.Overlaps(print)).Shape;

    static float? FindFrontZ(IEnumerable<CutoutPiece> pieces, FlatShape shape) =>
        pieces.Where(piece => piece.Shape.Contains(shape.Centre) || piece.Shape.Overlaps(shape)).Min(static piece => (float?)piece.FrontZ);
}
