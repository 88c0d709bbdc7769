using static Mobbi.CreativeBuilding.Models.CutoutModel;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Brick that is being cut out of the drawing of a <see cref="CutoutModel"/>.</summary>
/// <param name="layer">Number of layers below the brick.</param>
/// <param name="region">Area of the brick in the drawing.</param>
sealed class CutoutBrick(BrickRow row, PegRange pegs, int layer, UiArea region)
{
    /// <summary>Maximum distance between the outlines of two bricks that count as alike, in drawing units.</summary>
    const float SimilarityTolerance = 1.7f;

    /// <summary>Depth below the brick's top edge where its width is sampled, in drawing units.</summary>
    const float ProbeDepth = 1.7f;

    /// <summary>X coordinate of the brick's left edge, in drawing units.</summary>
    public float Left { get; } = row.GetX(pegs.Start);

    public UiArea Region => region;

    /// <summary>Pieces of the drawing that are part of the brick, from back to front.</summary>
    public List<CutoutPiece> Pieces { get; } = [];

    /// <summary>Number that the brick speaks when tapped. 0 if it has none.</summary>
    public int Number { get; set; }

    /// <summary>Centre of the brick's underside, in drawing units.</summary>
    Vector2 Foot => new(Left + pegs.Count * PegWidth / 2, layer * LayerHeight);

    /// <summary>Y coordinate of the brick's top, in drawing units.</summary>
    float Top => (layer + row.Layers) * LayerHeight;

    /// <summary>Comparison key for the brick's shape. Only bricks with equal keys can share a shape.</summary>
    (int Width, int Layers, Fit, int Number) Description => (pegs.Count, row.Layers, row.Fit, Number);

    /// <summary>Colour of the brick's pegs, taken from the topmost body piece.</summary>
    Colour Colour
    {
        get
        {
            const float MaxDistance = 2.5f;
            var topPiece = Pieces.FindLast(piece => piece.Kind == PieceKind.Body && piece.Shape.Max.Y > Top - MaxDistance);
            return (topPiece ?? Pieces[0]).Colour;
        }
    }

    public BrickPlan CreatePlan(BrickShape shape, float modelLeft)
    {
        int column = ((Left - modelLeft) / PegWidth).Rounded();
        return new(shape, Colour, column, layer) { Fit = row.Fit, Number = Number, Seats = [.. shape.Pegs.Where(IsOnTop)] };
    }

    /// <summary>Returns whether a peg is above the top of the brick, rather than beside it.</summary>
    /// <param name="pegX">X coordinate of the peg relative to the centre of the brick, in world units.</param>
    bool IsOnTop(float pegX) => IsBody(Foot.X + pegX / UnitSize.X, Top - ProbeDepth);

    public BrickShape CreateShape(string name)
    {
        string pegSigns = string.Concat(Enumerable.Range(0, pegs.Count).Select(i => GetPegSign(Left + (i + .5f) * PegWidth)));
        return new(name, pegSigns, row.Layers, (mesh, _) => Pieces.ForEach(piece => piece.Draw(mesh, Foot)));
    }

    /// <summary>
    /// Returns the peg character for an x coordinate, in the format of <see cref="BrickShape"/>: 'o' for a visible peg, '-' for an
    /// invisible peg, and '.' for no peg. A peg is visible if the top of the brick is wide enough for it.
    /// </summary>
    char GetPegSign(float x)
    {
        if (IsCovered(x)) return '.';
        if (CarriesWholePeg(x)) return 'o';
        return HasNarrowTop(x) ? '-' : '.';
    }

    /// <summary>
    /// Returns whether the drawing extends above the brick's top edge at an x coordinate, which leaves no space for a peg.
    /// </summary>
    bool IsCovered(float x)
    {
        const float ProbeHeight = 2;
        return IsBody(x, Top + ProbeHeight);
    }

    /// <summary>Returns whether the top of the brick is wide enough for a whole peg at an x coordinate.</summary>
    bool CarriesWholePeg(float x)
    {
        const float PegRadius = 2.2f;
        return IsBody(x - PegRadius, Top - ProbeDepth) && IsBody(x + PegRadius, Top - ProbeDepth);
    }

    /// <summary>Returns whether the top of the brick has at least a narrow surface near an x coordinate.</summary>
    bool HasNarrowTop(float x)
    {
        const int MaxOffset = 4;
        for (int offset = -MaxOffset; offset <= MaxOffset; offset++)
            if (IsBody(x + offset, Top - ProbeDepth)) return true;
        return false;
    }

    bool IsBody(float x, float y) => Pieces.Exists(piece => piece.Kind == PieceKind.Body && piece.Shape.Contains(new(x, y)));

    /// <summary>
    /// Returns whether two bricks can share a shape, because they have the same size, fit and number, and look almost the same.
    /// </summary>
    public bool LooksLike(CutoutBrick other) => Description == other.Description && Covers(other) && other.Covers(this);

    /// <summary>
    /// Returns whether each drawn piece of another brick has a match in this brick, with the same colour and almost the same outline.
    /// </summary>
    bool Covers(CutoutBrick other)
    {
        return other.Pieces.TrueForAll(otherPiece => Pieces.Exists(piece => IsCounterpart(piece, otherPiece)));

        bool IsCounterpart(CutoutPiece piece, CutoutPiece otherPiece) => piece.Colour == otherPiece.Colour
            && otherPiece.Shape.GetEdgeSamples().All(point => IsOnEdge(piece, point - other.Foot));

        bool IsOnEdge(CutoutPiece piece, Vector2 point) =>
            piece.Shape.GetEdgeSamples().Any(edgePoint => Vector2.Distance(point, edgePoint - Foot) < SimilarityTolerance);
    }
}
