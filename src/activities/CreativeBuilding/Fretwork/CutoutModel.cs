using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>
/// A model that is drawn as one picture, from the back to the front, and then sawn into bricks. A peg is 10 wide and a layer 6 high; x
/// counts from the middle, y from the board.
/// </summary>
sealed class CutoutModel
{
    public const float Peg = 10;
    public const float Layer = 6;

    /// <summary>Units of the world for one of the drawing.</summary>
    public static readonly Vector2 Unit = new(Grid.PegSpacing / Peg, Grid.Layer / Layer);

    /// <summary>How far a piece stands out from what it lies on.</summary>
    const float Step = .045f;

    const float BodyRounding = .09f;
    const float LimbRounding = .06f;
    const float PrintRounding = .018f;
    const float LimbDepth = .8f;

    readonly List<CutoutPiece> pieces = [];
    readonly List<(int Number, Vector2 At)> numbers = [];
    FlatShape solid = new();

    /// <param name="rows">Where it is sawn: see <see cref="BrickCutter"/>.</param>
    /// <param name="voice">What is heard when the finished model is touched.</param>
    public static ModelPlan Model(string name, string voice, string rows, Action<CutoutModel> draw)
    {
        var picture = new CutoutModel();
        draw(picture);
        return new(name, voice, new BrickCutter(rows).Cut(name, picture.pieces, picture.numbers));
    }

    /// <summary>What the bricks are made of. It is sawn where they meet.</summary>
    public void Body(Colour colour, params FlatShape[] forms)
    {
        foreach (var form in forms.Aggregate(static (all, next) => all + next).Islands())
        {
            float front = FrontDepthBelow(form, ply => ply.IsBody) - Step ?? Parts.FrontZ;
            // Where two end along the same line, the later one is seen from the side.
            float hair = (Parts.FrontZ - front) / 15;
            pieces.Add(new(form, colour, front, hair - Parts.FrontZ, BodyRounding + hair) { IsBody = true });
            solid += form;
        }
    }

    /// <summary>
    /// An ear, a tail, a handle: thinner than the body and behind its face. It stays whole, on the brick that it touches most.
    /// </summary>
    public void Limb(Colour colour, params FlatShape[] forms)
    {
        foreach (var form in Islands(forms))
        {
            var under = pieces.FindLast(ply => ply.UncutShape is not null && ply.FrontZ > Parts.FrontZ && ply.Shape.Overlaps(form));
            float front = under?.FrontZ - Step ?? -LimbDepth / 2;
            pieces.Add(new(form, colour, front, -front, LimbRounding) { UncutShape = under?.UncutShape ?? form });
        }
    }

    /// <summary>A trunk, a wing, a wheel: it lies before the body and stays whole, on the brick that it touches most.</summary>
    public void Patch(Colour colour, params FlatShape[] forms)
    {
        foreach (var form in Islands(forms))
        {
            float under = MathF.Min(FrontDepthBelow(form, _ => true) ?? 0, Parts.FrontZ);
            pieces.Add(new(form, colour, under - 3 * Step, under + .3f, LimbRounding) { UncutShape = form });
        }
    }

    /// <summary>Spots, stripes and windows. They end where the piece ends that they lie on.</summary>
    public void Print(Colour colour, params FlatShape[] forms) => Print(colour, isBright: false, forms);

    /// <summary>A print that shines, such as a lamp.</summary>
    public void Light(Colour colour, params FlatShape[] forms) => Print(colour, isBright: true, forms);

    public void Line(Colour colour, float width, string path) => Print(colour, Stroke(width, path));

    /// <summary>A nose, a berry, a button.</summary>
    public void Ball(Colour colour, float x, float y, float width, float? height = null)
    {
        var form = Oval(x, y, width, height ?? width);
        float under = FrontDepthBelow(form, _ => true) ?? 0;
        float depth = .75f * MathF.Min(width, height ?? width) * Unit.X;
        pieces.Add(new(form, colour, under - depth, under, 0) { UncutShape = UncutShapeAt(new(x, y)) ?? form, IsBall = true });
    }

    /// <param name="places">An x and a y for each.</param>
    public void Balls(Colour colour, float radius, params float[] places)
    {
        foreach (float[] at in places.Chunk(2)) Ball(colour, at[0], at[1], radius);
    }

    public void Eye(float x, float y, float radius = 4)
    {
        Print(Palette.Milk, Disc(x, y, radius));
        Print(Palette.Night, Disc(x, y - .05f * radius, .72f * radius));
        Ball(Palette.Milk, x + .25f * radius, y + .28f * radius, .24f * radius);
    }

    /// <param name="apart">From the middle between them to each.</param>
    public void Eyes(float x, float y, float apart, float radius = 4)
    {
        Eye(x - apart, y, radius);
        Eye(x + apart, y, radius);
    }

    /// <param name="width">From its middle to each corner.</param>
    public void Smile(float x, float y, float width, Colour? colour = null) =>
        Line(colour ?? Palette.Night, 1, FormattableString.Invariant($"M{x - width} {y}q{width} {-width} {2 * width} 0"));

    public void Cheeks(float x, float y, float apart, float radius = 3) => Print(Palette.Blossom, Dots(radius, x - apart, y, x + apart, y));

    /// <summary>Eyes, cheeks and a smile, 30 wide at size 1.</summary>
    public void Face(float x, float y, float size = 1)
    {
        Cheeks(x, y - 4 * size, 12.5f * size, 2.7f * size);
        Eyes(x, y + 2 * size, 7.5f * size, 3.8f * size);
        Smile(x, y - 3.5f * size, 4.2f * size);
    }

    /// <summary>The nose and the mouth of a cat, a bear or a hare.</summary>
    public void Snout(float x, float y, Colour nose, float size = 1)
    {
        Print(Palette.Night, Stroke(.9f / size, "M-5-3.5q3-3.5 5 1.5q2-5 5-1.5").Scaled(size).Moved(x, y));
        Ball(nose, x, y, 3.2f * size, 2.3f * size);
    }

    public void Wheel(float x, float radius, Colour hub)
    {
        Patch(Palette.Night, Disc(x, radius + .5f, radius));
        Print(hub, Disc(x, radius + .5f, .52f * radius));
        Ball(Palette.Milk, x, radius + .5f, .2f * radius);
    }

    /// <summary>A badge with a number. The brick that it lies on speaks it.</summary>
    public void Number(int number, float x, float y)
    {
        Print(Palette.Milk, Oval(x, y, number < 10 ? 4.7f : 6.6f, 4.7f));
        Print(Palette.Night, Numerals.Of(number).Moved(x, y));
        numbers.Add((number, new(x, y)));
    }

    static IEnumerable<FlatShape> Islands(FlatShape[] forms) => forms.SelectMany(static form => form.Islands());

    void Print(Colour colour, bool isBright, FlatShape[] forms)
    {
        foreach (var drawn in Islands(forms))
        {
            // What is wide, like a band, is meant for the body, whatever sticks out behind it.
            var whole = drawn.High.X - drawn.Low.X < 10 * Peg ? UncutShapeAt(drawn.Middle) : null;
            var ground = whole is null ? solid
                : pieces.Last(ply => ply.UncutShape == whole && ply.Rounding == LimbRounding && ply.Shape.Overlaps(drawn)).Shape;
            foreach (var form in (drawn.EdgeSamples().All(ground.Contains) ? drawn : drawn & ground).Islands())
                if (FrontDepthBelow(form, ply => ply.UncutShape == whole && !ply.IsBall) is { } under)
                    pieces.Add(new(form, colour, under - Step / 2, under + .1f, PrintRounding) { UncutShape = whole, IsUnlit = isBright });
        }
    }

    FlatShape? UncutShapeAt(Vector2 point) =>
        pieces.Where(ply => !ply.IsBall && ply.Shape.Contains(point)).MinBy(static ply => ply.FrontZ)?.UncutShape;

    float? FrontDepthBelow(FlatShape form, Func<CutoutPiece, bool> counts) =>
        pieces.Where(ply => counts(ply)
        && (ply.Shape.Contains(form.Middle) || ply.Shape.Overlaps(form))).Min(static ply => (float?)ply.FrontZ);
}
