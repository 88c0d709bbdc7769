using System.Text.RegularExpressions;
using static Mobbi.CreativeBuilding.Models.Fretwork;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Cuts a <see cref="Fretwork"/> into bricks.</summary>
/// <param name="rows">
/// From the lowest up, such as "2 aa..bb | 4 aaabbb | 5 aaaa": the layers of each row, and a letter for each peg of each brick, about the
/// middle. A third word is the <see cref="Fit"/> of the row's bricks.
/// </param>
sealed partial class Saw(string rows)
{
    /// <summary>From a cut to the form of a body, which swells by nearly as much.</summary>
    const float Kerf = 1.25f;

    /// <summary>The outer bricks reach so far, and get all that sticks out.</summary>
    const float Far = 200;

    /// <summary>Bricks whose pieces lie as near to each other look alike.</summary>
    const float Alike = 1.7f;

    readonly Cell[] cells = [.. CellsOf(rows)];

    /// <param name="Region">The part of the picture that it gets.</param>
    sealed record Cell(float Left, int Wide, int Bottom, int Layers, Fit Fit, UiArea Region)
    {
        public Vector2 Foot => new(Left + Wide * Peg / 2, Bottom * Layer);

        public float Top => (Bottom + Layers) * Layer;

        public int Number { get; set; }

        public List<Ply> Plies { get; } = [];
    }

    public BrickPlan[] Cut(string name, List<Ply> plies, List<(int Number, Vector2 At)> numbers)
    {
        var bodies = plies.FindAll(static ply => ply.IsBody);
        foreach (var (ply, index) in plies.Select(static (ply, index) => (ply, index)))
        {
            // Later pieces end a hair further out, so that the colour on a cut is theirs.
            if (ply.Whole is null) Array.ForEach(cells, cell => cell.Plies.AddRange(Within(ply, cell, Kerf - .004f * index)));
            else OwnerOf(ply.Whole, bodies).Plies.Add(ply);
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
            float low = bottom * Layer, height = row == all[^1] ? Far : low + layers * Layer;
            for (int i = 0; i < bricks.Count; i++)
                yield return new(At(bricks[i].Index), bricks[i].Length, bottom, layers, fit,
                    new(new(Between(i - 1), low), new(Between(i), height)));
            bottom += layers;

            float At(float place) => (place - row[1].Length / 2f) * Peg;

            // The cut after a brick runs through the middle of the gap.
            float Between(int i) => i < 0 ? -Far : i == bricks.Count - 1 ? Far
                : At((bricks[i].Index + bricks[i].Length + bricks[i + 1].Index) / 2f);
        }
    }

    static IEnumerable<Ply> Within(Ply ply, Cell cell, float kerf)
    {
        Vector2 low = cell.Region.Min + new Vector2(kerf), high = cell.Region.Max - new Vector2(kerf);
        var form = ply.Form;
        if (form.High.X <= low.X || form.High.Y <= low.Y || form.Low.X >= high.X || form.Low.Y >= high.Y) return [];
        if (Vector2.Max(form.Low, low) == form.Low && Vector2.Min(form.High, high) == form.High) return [ply];
        return (form & Forms.Box(low.X, low.Y, high.X, high.Y)).Islands()
            .Where(piece => piece.High.Y - piece.Low.Y > (ply.IsBody ? .8f : .2f)).Select(piece => ply with { Form = piece });
    }

    static bool LookAlike(Cell cell, Cell other) =>
        (cell.Wide, cell.Layers, cell.Fit, cell.Number) == (other.Wide, other.Layers, other.Fit, other.Number)
        && Covers(cell, other) && Covers(other, cell);

    static bool Covers(Cell cell, Cell other) => other.Plies.TrueForAll(ply => cell.Plies.Exists(twin => twin.Colour == ply.Colour
        && ply.Form.Probes().All(point => twin.Form.Probes().Any(near => Vector2.Distance(point - other.Foot, near - cell.Foot) < Alike))));

    // That of its pegs.
    static Colour ColourOf(Cell cell) =>
        (cell.Plies.FindLast(ply => ply.IsBody && ply.Form.High.Y > cell.Top - 2 * Kerf) ?? cell.Plies[0]).Colour;

    static BrickShape ShapeOf(Cell cell, string name)
    {
        string places = string.Concat(Enumerable.Range(0, cell.Wide).Select(i => PlaceAt(cell.Left + (i + .5f) * Peg)));
        return new(name, places, cell.Layers, (mesh, _) => cell.Plies.ForEach(ply => ply.Draw(mesh, cell.Foot)));

        // A peg shows where the brick's top is wide enough for it; a thinner stem holds the next brick all the same.
        char PlaceAt(float x) => IsBody(x, cell.Top + 2) ? '.'
            : IsBody(x - 2.2f, cell.Top - 1.7f) && IsBody(x + 2.2f, cell.Top - 1.7f) ? 'o'
            : Enumerable.Range(-4, 9).Any(aside => IsBody(x + aside, cell.Top - 1.7f)) ? '-' : '.';

        bool IsBody(float x, float y) => cell.Plies.Exists(ply => ply.IsBody && ply.Form.Contains(new(x, y)));
    }

    Cell OwnerOf(Form whole, List<Ply> bodies)
    {
        var joint = whole.Probes().Where(point => bodies.Exists(body => body.Form.Contains(point))).DefaultIfEmpty(whole.Middle).ToList();
        return cells.MaxBy(cell => joint.Count(cell.Region.Contains))!;
    }
}
