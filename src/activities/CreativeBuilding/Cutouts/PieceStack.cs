namespace Mobbi.CreativeBuilding.Models;

/// <summary>Layered pieces of a <see cref="CutoutModel"/>.</summary>
sealed class PieceStack
{
    readonly List<CutoutPiece> pieces = [];

    /// <summary>Pieces in drawing order, from back to front.</summary>
    public IReadOnlyList<CutoutPiece> All => pieces;

    public void Add(CutoutPiece piece) => pieces.Add(piece);

    /// <summary>Returns the z coordinate of the frontmost piece that overlaps a shape, or null if no piece does.</summary>
    public float? FindSurface(FlatShape shape) => FindFrontZ(pieces, shape);

    /// <summary>Returns the z coordinate of the frontmost body piece that overlaps a shape, or null if no body piece does.</summary>
    public float? FindBodySurface(FlatShape shape) => FindFrontZ(pieces.Where(static piece => piece.Kind == PieceKind.Body), shape);

    /// <summary>
    /// Returns the z coordinate at which to print a shape on an attached part, or null if the shape does not overlap the part. For the
    /// model's body, <paramref name="attachment"/> is null.
    /// </summary>
    public float? FindSurfaceOf(FlatShape? attachment, FlatShape shape) =>
        FindFrontZ(pieces.Where(piece => piece.Attachment == attachment && piece.Kind != PieceKind.Ball), shape);

    /// <summary>Returns the most recently drawn piece of a back part that overlaps a shape, or null.</summary>
    public CutoutPiece? FindBackPart(FlatShape shape) => pieces.FindLast(piece => piece.IsOnBackPart && piece.Shape.Overlaps(shape));

    /// <summary>
    /// Returns the frontmost back part or front part at a point of the drawing. Null if the body is in front or the point is empty.
    /// </summary>
    public FlatShape? FindAttachment(Vector2 point) =>
        pieces.Where(piece => piece.Kind != PieceKind.Ball && piece.Shape.Contains(point)).MinBy(static piece => piece.FrontZ)?.Attachment;

    /// <summary>Returns the shape of an attachment's frontmost layer that overlaps a print.</summary>
    public FlatShape GetTopLayer(FlatShape attachment, FlatShape print) =>
        pieces.Last(piece => piece.Kind == PieceKind.Attachment && piece.Attachment == attachment && piece.Shape.Overlaps(print)).Shape;

    static float? FindFrontZ(IEnumerable<CutoutPiece> pieces, FlatShape shape) =>
        pieces.Where(piece => piece.Shape.Contains(shape.Centre) || piece.Shape.Overlaps(shape)).Min(static piece => (float?)piece.FrontZ);
}
