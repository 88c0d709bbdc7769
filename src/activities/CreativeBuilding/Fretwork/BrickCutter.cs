using System.Text.RegularExpressions;
using static Mobbi.CreativeBuilding.Models.CutoutModel;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Cuts a <see cref="CutoutModel"/> into bricks.</summary>
/// <param name="rows">
/// From the lowest up, such as "2 aa..bb | 4 aaabbb | 5 aaaa": the layers of each row, and a letter for each peg of each brick, about the
/// middle. A third word is the <see cref="Fit"/> of the row's bricks.
/// </param>
sealed partial class BrickCutter(string rows)
{
    /// <summary>From a cut to the form of a body, which swells by nearly as much.</summary>
    const float Kerf = 1.25f;

    /// <summary>The outer bricks reach so far, and get all that sticks out.</summary>
    const float OuterReach = 200;

    /// <summary>Bricks whose pieces lie as near to each other look alike.</summary>
    const float SimilarityTolerance = 1.7f;

    readonly Cell[] cells = [.. CellsOf(rows)];

    /// <param name="Region">The part of the picture that it gets.</param>
    sealed record Cell(float Left, int Width, int Bottom, int Layers, Fit Fit, UiArea Region)
    {
        public Vector2 Foot => new(Left + Width * Peg / 2, Bottom * Layer);

        public float Top => (Bottom + Layers) * Layer;

        public int Number { get; set; }

        public List<CutoutPiece> Pieces { get; } = [];
    }

    public BrickPlan[] Cut(string name, List<CutoutPiece> plies, List<(int Number, Vector2 At)> numbers)
    {
        var bodies = plies.FindAll(static ply => ply.IsBody);
        foreach (var (ply, index) in plies.Select(static (ply, index) => (ply, index)))
        {
            // Later pieces end a hair further out, so that the colour on a cut is theirs.
            if (ply.UncutShape is null) Array.ForEach(cells, cell => cell.Pieces.AddRange(PiecesWithin(ply, cell, Kerf - .004f * index)));
            else OwnerOf(ply.UncutShape, bodies).Pieces.Add(ply);
        }
        foreach (var cell in cells) cell.Number = numbers.Find(badge => cell.Region.Contains(badge.At)).Number;
        float left = cells.Min(static cell => cell.Left);
        var shapes = new Dictionary<Cell, BrickShape>();
        foreach (var cell in cells)
            shapes[cell] = shapes.FirstOrDefault(known => LookAlike(known.Key, cell)).Value ?? ShapeOf(cell, $"{name} {shapes.Count + 1}");
        return [.. cells.Select(cell => new BrickPlan(shapes[cell], ColourOf(cell), ((cell.Left - left) / Peg).Rounded(), cell.Bottom)
        {
            Fit = cell.Fit,
            Number = cell.Number,
        })];
    }

    [GeneratedRegex(@"([a-z])\1*")]
    private static partial Regex Bricks();

    static IEnumerable<Cell> CellsOf(string rows)
    {
        string[][] all = [.. rows.Split('|').Select(static row => row.Trim().Split(' '))];
        int bottom = 0;
        foreach (string[] row in all)
        {
            int layers = int.Parse(row[0]);
            var fit = row.Length > 2 ? Enum.Parse<Fit>(row[2]) : Fit.Plain;
            var bricks = Bricks().Matches(row[1]);
            float low = bottom * Layer;
            float height = row == all[^1] ? OuterReach : low + layers * Layer;
            for (int i = 0; i < bricks.Count; i++)
                yield return new(At(bricks[i].Index), bricks[i].Length, bottom, layers, fit,
                    new(new(Between(i - 1), low), new(Between(i), height)));
            bottom += layers;

            float At(float place) => (place - row[1].Length / 2f) * Peg;

            // The cut after a brick runs through the middle of the gap.
            float Between(int i) => i < 0 ? -OuterReach : i == bricks.Count - 1 ? OuterReach
                : At((bricks[i].Index + bricks[i].Length + bricks[i + 1].Index) / 2f);
        }
    }

    static IEnumerable<CutoutPiece> PiecesWithin(CutoutPiece ply, Cell cell, float kerf)
    {
        Vector2 low = cell.Region.Min + new Vector2(kerf);
        Vector2 high = cell.Region.Max - new Vector2(kerf);
        var form = ply.Shape;
        if (form.High.X <= low.X || form.High.Y <= low.Y || form.Low.X >= high.X || form.Low.Y >= high.Y) return [];
        if (Vector2.Max(form.Low, low) == form.Low && Vector2.Min(form.High, high) == form.High) return [ply];
        return (form & FlatShapes.Box(low.X, low.Y, high.X, high.Y)).Islands()
            .Where(piece => piece.High.Y - piece.Low.Y > (ply.IsBody ? .8f : .2f)).Select(piece => ply with { Shape = piece });
    }

    static bool LookAlike(Cell cell, Cell other) =>
        (cell.Width, cell.Layers, cell.Fit, cell.Number) == (other.Width, other.Layers, other.Fit, other.Number)
        && Covers(cell, other) && Covers(other, cell);

    static bool Covers(Cell cell, Cell other) => other.Pieces.TrueForAll(ply => cell.Pieces.Exists(twin => twin.Colour == ply.Colour
        && ply.Shape.EdgeSamples().All(point =>
        twin.Shape.EdgeSamples().Any(near => Vector2.Distance(point - other.Foot, near - cell.Foot) < SimilarityTolerance))));

    // That of its pegs.
    static Colour ColourOf(Cell cell) =>
        (cell.Pieces.FindLast(ply => ply.IsBody && ply.Shape.High.Y > cell.Top - 2 * Kerf) ?? cell.Pieces[0]).Colour;

    static BrickShape ShapeOf(Cell cell, string name)
    {
        string places = string.Concat(Enumerable.Range(0, cell.Width).Select(i => PlaceAt(cell.Left + (i + .5f) * Peg)));
        return new(name, places, cell.Layers, (mesh, _) => cell.Pieces.ForEach(ply => ply.Draw(mesh, cell.Foot)));

        // A peg shows where the brick's top is wide enough for it; a thinner stem holds the next brick all the same.
        char PlaceAt(float x) => IsBody(x, cell.Top + 2) ? '.'
            : IsBody(x - 2.2f, cell.Top - 1.7f) && IsBody(x + 2.2f, cell.Top - 1.7f) ? 'o'
            : Enumerable.Range(-4, 9).Any(aside => IsBody(x + aside, cell.Top - 1.7f)) ? '-' : '.';

        bool IsBody(float x, float y) => cell.Pieces.Exists(ply => ply.IsBody && ply.Shape.Contains(new(x, y)));
    }

    Cell OwnerOf(FlatShape whole, List<CutoutPiece> bodies)
    {
        var joint = whole.EdgeSamples().Where(point =>
            bodies.Exists(body => body.Shape.Contains(point))).DefaultIfEmpty(whole.Middle).ToList();
        return cells.MaxBy(cell => joint.Count(cell.Region.Contains))!;
    }
}
