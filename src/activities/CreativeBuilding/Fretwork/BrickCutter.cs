using System.Text.RegularExpressions;
using static Mobbi.CreativeBuilding.Models.CutoutModel;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Cuts the pieces of a <see cref="CutoutModel"/> into bricks.</summary>
/// <param name="rows">Rows of bricks, from bottom to top.</param>
sealed partial class BrickCutter(BrickRow[] rows)
{
    /// <summary>
    /// Distance between the cut that separates two bricks and the outline of each piece, in drawing units. The rounded edge of the piece
    /// fills most of this gap.
    /// </summary>
    const float Kerf = 1.25f;

    /// <summary>
    /// Amount by which each drawn piece extends further into the gap between two bricks than the previous piece, in drawing units. Its
    /// colour therefore covers the earlier pieces.
    /// </summary>
    const float KerfReductionPerPiece = .004f;

    /// <summary>
    /// Distance from the origin to which the outer bricks extend, in drawing units. It is large enough to include all protruding parts of
    /// the model.
    /// </summary>
    const float OuterReach = 200;

    /// <summary>Maximum distance between the outlines of two bricks that count as identical, in drawing units.</summary>
    const float SimilarityTolerance = 1.7f;

    readonly Cell[] cells = [.. CreateCells(rows)];

    /// <summary>Brick of a model while the drawing is being cut.</summary>
    /// <param name="Left">X coordinate of the left edge, in drawing units.</param>
    /// <param name="Width">Width of the brick, in pegs.</param>
    /// <param name="Bottom">Number of layers below the brick.</param>
    /// <param name="Layers">Height of the brick, in layers.</param>
    /// <param name="Region">Area of the drawing that belongs to the brick.</param>
    sealed record Cell(float Left, int Width, int Bottom, int Layers, Fit Fit, UiArea Region)
    {
        /// <summary>Centre of the brick's underside, in drawing units.</summary>
        public Vector2 Foot => new(Left + Width * PegWidth / 2, Bottom * LayerHeight);

        /// <summary>Y coordinate of the brick's top, in drawing units.</summary>
        public float Top => (Bottom + Layers) * LayerHeight;

        /// <summary>Number that the brick speaks when tapped. 0 if it has none.</summary>
        public int Number { get; set; }

        public List<CutoutPiece> Pieces { get; } = [];
    }

    /// <summary>Distributes the pieces of a drawing among the bricks, and returns the bricks. Identical bricks share a shape.</summary>
    public BrickPlan[] Cut(string name, List<CutoutPiece> pieces, List<(int Number, Vector2 Position)> numbers)
    {
        DistributePieces(pieces);
        foreach (var cell in cells) cell.Number = numbers.Find(badge => cell.Region.Contains(badge.Position)).Number;
        var shapes = CreateShapes(name);
        float modelLeft = cells.Min(static cell => cell.Left);
        return [.. cells.Select(CreatePlan)];

        BrickPlan CreatePlan(Cell cell)
        {
            int x = ((cell.Left - modelLeft) / PegWidth).Rounded();
            return new(shapes[cell], GetColour(cell), x, cell.Bottom) { Fit = cell.Fit, Number = cell.Number };
        }
    }

    /// <summary>Regular expression for a letter and its repetitions, which represent a brick in a row.</summary>
    [GeneratedRegex(@"([a-z])\1*")]
    private static partial Regex LetterRuns();

    static IEnumerable<Cell> CreateCells(BrickRow[] rows)
    {
        int bottomLayer = 0;
        for (int i = 0; i < rows.Length; i++)
        {
            foreach (var cell in CreateRowCells(rows[i], bottomLayer, isTopRow: i == rows.Length - 1)) yield return cell;
            bottomLayer += rows[i].Layers;
        }
    }

    static IEnumerable<Cell> CreateRowCells(BrickRow row, int bottomLayer, bool isTopRow)
    {
        float bottomY = bottomLayer * LayerHeight;
        float topY = isTopRow ? OuterReach : bottomY + row.Layers * LayerHeight;
        var bricks = LetterRuns().Matches(row.Bricks);
        float[] cuts = GetCuts(row, bricks);
        foreach (var (brickIndex, brick) in bricks.Index())
        {
            UiArea region = new(new(cuts[brickIndex], bottomY), new(cuts[brickIndex + 1], topY));
            yield return new(Left: row.GetX(brick.Index), Width: brick.Length, bottomLayer, row.Layers, row.Fit, region);
        }
    }

    /// <summary>
    /// Returns the x coordinates of the cuts on both sides of each brick in a row. Two neighbouring bricks are cut in the middle between
    /// them. The first and the last cut are outside the model.
    /// </summary>
    static float[] GetCuts(BrickRow row, MatchCollection bricks)
    {
        var innerCuts = bricks.Zip(bricks.Skip(1), (brick, next) => row.GetX((brick.Index + brick.Length + next.Index) / 2f));
        return [-OuterReach, .. innerCuts, OuterReach];
    }

    /// <summary>Returns the parts of a drawn piece that lie inside a brick's cell, without tiny fragments.</summary>
    /// <param name="kerf">Distance between the border of the cell and the returned parts, in drawing units. It leaves a gap between
    /// neighbouring bricks.</param>
    static IEnumerable<CutoutPiece> GetPiecesWithin(CutoutPiece piece, Cell cell, float kerf)
    {
        const float MinBodyHeight = .8f, MinPrintHeight = .2f;
        Vector2 low = cell.Region.Min + new Vector2(kerf);
        Vector2 high = cell.Region.Max - new Vector2(kerf);
        var shape = piece.Shape;
        bool isOutside = shape.Max.X <= low.X || shape.Max.Y <= low.Y || shape.Min.X >= high.X || shape.Min.Y >= high.Y;
        if (isOutside) return [];
        bool isInside = Vector2.Max(shape.Min, low) == shape.Min && Vector2.Min(shape.Max, high) == shape.Max;
        if (isInside) return [piece];

        float minHeight = piece.IsBody ? MinBodyHeight : MinPrintHeight;
        var clipped = shape & FlatShapes.Box(low.X, low.Y, high.X, high.Y);
        return clipped.GetIslands().Where(island => island.Max.Y - island.Min.Y > minHeight)
            .Select(island => piece with { Shape = island });
    }

    static bool AreAlike(Cell cell, Cell other) =>
        (cell.Width, cell.Layers, cell.Fit, cell.Number) == (other.Width, other.Layers, other.Fit, other.Number)
        && Covers(cell, other) && Covers(other, cell);

    /// <summary>
    /// Returns whether each drawn piece of another brick has a counterpart in this brick, with the same colour and almost the same outline.
    /// </summary>
    static bool Covers(Cell cell, Cell other)
    {
        return other.Pieces.TrueForAll(otherPiece => cell.Pieces.Exists(piece => IsCounterpart(piece, otherPiece)));

        bool IsCounterpart(CutoutPiece piece, CutoutPiece otherPiece) => piece.Colour == otherPiece.Colour
            && otherPiece.Shape.GetEdgeSamples().All(point => IsOnEdge(piece, point - other.Foot));

        bool IsOnEdge(CutoutPiece piece, Vector2 point) =>
            piece.Shape.GetEdgeSamples().Any(edgePoint => Vector2.Distance(point, edgePoint - cell.Foot) < SimilarityTolerance);
    }

    /// <summary>Returns the colour of the body at the top of the brick, which is also the colour of its pegs.</summary>
    static Colour GetColour(Cell cell)
    {
        var topPiece = cell.Pieces.FindLast(piece => piece.IsBody && piece.Shape.Max.Y > cell.Top - 2 * Kerf);
        return (topPiece ?? cell.Pieces[0]).Colour;
    }

    static BrickShape CreateShape(Cell cell, string name)
    {
        string pegs = string.Concat(Enumerable.Range(0, cell.Width).Select(i => PegAt(cell.Left + (i + .5f) * PegWidth)));
        return new(name, pegs, cell.Layers, (mesh, _) => cell.Pieces.ForEach(piece => piece.Draw(mesh, cell.Foot)));

        // Returns the character for the peg at an x coordinate: 'o' for a visible peg, '-' for an invisible one, and '.' for none. A peg is
        // visible if the top of the brick is wide enough for it.
        char PegAt(float x)
        {
            const float PegRadius = 2.2f;
            float belowTop = cell.Top - 1.7f;
            float aboveTop = cell.Top + 2;
            if (IsBody(x, aboveTop)) return '.';
            if (IsBody(x - PegRadius, belowTop) && IsBody(x + PegRadius, belowTop)) return 'o';
            bool hasNarrowTop = Enumerable.Range(-4, 9).Any(offset => IsBody(x + offset, belowTop));
            return hasNarrowTop ? '-' : '.';
        }

        bool IsBody(float x, float y) => cell.Pieces.Exists(piece => piece.IsBody && piece.Shape.Contains(new(x, y)));
    }

    void DistributePieces(List<CutoutPiece> pieces)
    {
        var bodies = pieces.FindAll(static piece => piece.IsBody);
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.UncutShape is not null)
            {
                FindOwner(piece.UncutShape, bodies).Pieces.Add(piece);
                continue;
            }
            foreach (var cell in cells) cell.Pieces.AddRange(GetPiecesWithin(piece, cell, Kerf - KerfReductionPerPiece * i));
        }
    }

    Dictionary<Cell, BrickShape> CreateShapes(string name)
    {
        var shapes = new Dictionary<Cell, BrickShape>();
        foreach (var cell in cells)
        {
            var knownShape = shapes.FirstOrDefault(known => AreAlike(known.Key, cell)).Value;
            shapes[cell] = knownShape ?? CreateShape(cell, $"{name} {shapes.Count + 1}");
        }
        return shapes;
    }

    /// <summary>
    /// Returns the grid cell of the brick that a shape belongs to: the brick that the shape overlaps most before it is cut along the edges
    /// of the bricks.
    /// </summary>
    Cell FindOwner(FlatShape uncutShape, List<CutoutPiece> bodies)
    {
        var contactPoints = uncutShape.GetEdgeSamples().Where(point => bodies.Exists(body => body.Shape.Contains(point)))
            .DefaultIfEmpty(uncutShape.Centre).ToList();
        return cells.MaxBy(cell => contactPoints.Count(cell.Region.Contains))!;
    }
}
