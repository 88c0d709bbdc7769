using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>
/// Brick model that is drawn like a picture, from back to front, and then cut into bricks. In drawing units, a peg is 10 wide, and a layer
/// is 6 high. The origin is the centre of the model's underside.
/// </summary>
sealed class CutoutModel
{
    /// <summary>Width of a brick's peg, in drawing units.</summary>
    public const float PegWidth = 10;
    /// <summary>Height of a layer of bricks, in drawing units.</summary>
    public const float LayerHeight = 6;

    /// <summary>Width and height of a drawing unit, in world units.</summary>
    public static readonly Vector2 UnitSize = new(Grid.PegSpacing / PegWidth, Grid.LayerHeight / LayerHeight);

    /// <summary>Distance along the z axis between two overlapping pieces of the model, in world units.</summary>
    const float DepthStep = .045f;

    const float BodyRounding = .09f;
    const float LimbRounding = .06f;
    const float PrintRounding = .018f;
    const float LimbDepth = .8f;

    /// <summary>Distance by which a patch reaches into the piece behind it, in world units.</summary>
    const float PatchOverlap = .3f;

    /// <summary>
    /// Distance of a body piece from the front of a brick at which the piece is one world unit larger. Pieces in front are slightly larger,
    /// so that the later piece is visible where two edges coincide.
    /// </summary>
    const float DepthPerGrowth = 15;

    readonly List<CutoutPiece> pieces = [];
    readonly List<(int Number, Vector2 Position)> numbers = [];

    /// <summary>Union of all body pieces, which are as deep as a brick.</summary>
    FlatShape solid = new();

    /// <summary>Creates the plan of a brick model: draws the model as one picture, and cuts it into bricks.</summary>
    /// <param name="voice">Name of the sound that the finished model plays when tapped.</param>
    /// <param name="rows">Rows of bricks into which the model is cut, from bottom to top.</param>
    /// <param name="draw">Draws the pieces of the model.</param>
    public static ModelPlan CreatePlan(string name, string voice, BrickRow[] rows, Action<CutoutModel> draw)
    {
        var model = new CutoutModel();
        draw(model);
        return new(name, voice, new BrickCutter(rows).Cut(name, model.pieces, model.numbers));
    }

    /// <summary>Adds body pieces, which are as deep as a brick. They are cut at the border between two bricks.</summary>
    public void AddBody(Colour colour, params FlatShape[] shapes)
    {
        var union = shapes.Aggregate(static (left, right) => left + right);
        foreach (var shape in union.GetIslands())
        {
            float front = (GetFrontDepthBelow(shape, piece => piece.IsBody) - DepthStep) ?? BrickParts.FrontZ;
            float growth = (BrickParts.FrontZ - front) / DepthPerGrowth;
            pieces.Add(new(shape, colour, FrontZ: front, BackZ: growth - BrickParts.FrontZ, Rounding: BodyRounding + growth)
            {
                IsBody = true,
            });
            solid += shape;
        }
    }

    /// <summary>
    /// Adds pieces that are thinner than the model's body and lie behind its front, such as ears, tails and handles. They are not cut, but
    /// belong to the brick that they overlap the most.
    /// </summary>
    public void AddLimb(Colour colour, params FlatShape[] shapes)
    {
        foreach (var shape in GetIslands(shapes))
        {
            var limbBelow =
                pieces.FindLast(piece => piece.UncutShape is not null && piece.FrontZ > BrickParts.FrontZ && piece.Shape.Overlaps(shape));
            float front = (limbBelow?.FrontZ - DepthStep) ?? -LimbDepth / 2;
            pieces.Add(new(shape, colour, FrontZ: front, BackZ: -front, Rounding: LimbRounding)
            {
                UncutShape = limbBelow?.UncutShape ?? shape,
            });
        }
    }

    /// <summary>
    /// Adds pieces in front of the model's body, such as trunks, wings and wheels. They are not cut, but belong to the brick that they
    /// overlap the most.
    /// </summary>
    public void AddPatch(Colour colour, params FlatShape[] shapes)
    {
        foreach (var shape in GetIslands(shapes))
        {
            float frontBelow = MathF.Min(GetFrontDepthBelow(shape) ?? 0, BrickParts.FrontZ);
            pieces.Add(new(shape, colour, FrontZ: frontBelow - 3 * DepthStep, BackZ: frontBelow + PatchOverlap, Rounding: LimbRounding)
            {
                UncutShape = shape,
            });
        }
    }

    /// <summary>
    /// Prints shapes on the model, such as spots, stripes and windows. They are clipped to the piece on which they are printed.
    /// </summary>
    public void AddPrint(Colour colour, params FlatShape[] shapes) => AddPrint(colour, isBright: false, shapes);

    /// <summary>Adds unlit shapes to the model's surface, such as lamps, which keep their full brightness in any lighting.</summary>
    public void AddLight(Colour colour, params FlatShape[] shapes) => AddPrint(colour, isBright: true, shapes);

    /// <summary>Prints a line along an SVG path on the model.</summary>
    public void AddLine(Colour colour, float width, string path) => AddPrint(colour, Stroke(width, path));

    /// <summary>Adds a ball to the model, such as a nose, a berry or a button.</summary>
    public void AddBall(Colour colour, float x, float y, float radiusX, float? radiusY = null)
    {
        var shape = Oval(x, y, radiusX, radiusY ?? radiusX);
        float frontBelow = GetFrontDepthBelow(shape) ?? 0;
        float depth = .75f * MathF.Min(radiusX, radiusY ?? radiusX) * UnitSize.X;
        pieces.Add(new(shape, colour, FrontZ: frontBelow - depth, BackZ: frontBelow, Rounding: 0)
        {
            UncutShape = GetUncutShape(new(x, y)) ?? shape, IsBall = true,
        });
    }

    /// <summary>Adds several balls of the same size to the model.</summary>
    public void AddBalls(Colour colour, float radius, params (float X, float Y)[] centres)
    {
        foreach (var (x, y) in centres) AddBall(colour, x, y, radius);
    }

    public void AddEye(float x, float y, float radius = 4)
    {
        AddPrint(Palette.Milk, Disc(x, y, radius));
        AddPrint(Palette.Night, Disc(x, y - .05f * radius, .72f * radius));
        AddBall(Palette.Milk, x + .25f * radius, y + .28f * radius, .24f * radius);
    }

    /// <summary>Adds two eyes side by side to the model.</summary>
    /// <param name="apart">Horizontal distance of each eye from the centre between them.</param>
    public void AddEyes(float x, float y, float apart, float radius = 4)
    {
        AddEye(x - apart, y, radius);
        AddEye(x + apart, y, radius);
    }

    /// <summary>Prints a smiling mouth on the model.</summary>
    /// <param name="width">Half the width of the mouth.</param>
    public void AddSmile(float x, float y, float width, Colour? colour = null) =>
        AddLine(colour ?? Palette.Night, width: 1, FormattableString.Invariant($"M{x - width} {y}q{width} {-width} {2 * width} 0"));

    public void AddCheeks(float x, float y, float apart, float radius = 3) =>
        AddPrint(Palette.Blossom, Dots(radius, (x - apart, y), (x + apart, y)));

    /// <summary>Adds a face to the model, with eyes, cheeks and a smile.</summary>
    /// <param name="size">Scale factor. At size 1, the face is 30 drawing units wide.</param>
    public void AddFace(float x, float y, float size = 1)
    {
        AddCheeks(x, y - 4 * size, 12.5f * size, 2.7f * size);
        AddEyes(x, y + 2 * size, 7.5f * size, 3.8f * size);
        AddSmile(x, y - 3.5f * size, 4.2f * size);
    }

    /// <summary>Adds a snout to the model: a nose with the mouth of a cat, a bear or a rabbit below it.</summary>
    public void AddSnout(float x, float y, Colour nose, float size = 1)
    {
        AddPrint(Palette.Night, Stroke(.9f / size, "M-5-3.5q3-3.5 5 1.5q2-5 5-1.5").Scaled(size).Moved(x, y));
        AddBall(nose, x, y, 3.2f * size, 2.3f * size);
    }

    public void AddWheel(float x, float radius, Colour hub)
    {
        AddPatch(Palette.Night, Disc(x, radius + .5f, radius));
        AddPrint(hub, Disc(x, radius + .5f, .52f * radius));
        AddBall(Palette.Milk, x, radius + .5f, .2f * radius);
    }

    /// <summary>Prints a badge with a number on the model. The brick with the badge speaks the number when tapped.</summary>
    public void AddNumber(int number, float x, float y)
    {
        AddPrint(Palette.Milk, Oval(x, y, number < 10 ? 4.7f : 6.6f, radiusY: 4.7f));
        AddPrint(Palette.Night, Numerals.CreateNumeral(number).Moved(x, y));
        numbers.Add((number, new(x, y)));
    }

    static IEnumerable<FlatShape> GetIslands(FlatShape[] shapes) => shapes.SelectMany(static shape => shape.GetIslands());

    void AddPrint(Colour colour, bool isBright, FlatShape[] shapes)
    {
        foreach (var print in GetIslands(shapes))
        {
            // Wide prints, such as bands, belong to the body, even if there is a limb at their centre.
            bool canBeOnLimb = print.Max.X - print.Min.X < 10 * PegWidth;
            var uncutShape = canBeOnLimb ? GetUncutShape(print.Centre) : null;
            var surface = uncutShape is null ? solid : FindLimb(uncutShape, print).Shape;
            var clipped = print.GetEdgeSamples().All(surface.Contains) ? print : print & surface;
            foreach (var shape in clipped.GetIslands())
            {
                float? frontBelow = GetFrontDepthBelow(shape, piece => piece.UncutShape == uncutShape && !piece.IsBall);
                if (frontBelow is not { } surfaceZ) continue;
                pieces.Add(new(shape, colour, FrontZ: surfaceZ - DepthStep / 2, BackZ: surfaceZ + .1f, Rounding: PrintRounding)
                {
                    UncutShape = uncutShape, IsUnlit = isBright,
                });
            }
        }
    }

    /// <summary>Returns the frontmost piece of a limb or patch that lies behind a print. Ignores other prints.</summary>
    /// <param name="uncutShape">Outline of the limb or patch, which is not cut into bricks.</param>
    CutoutPiece FindLimb(FlatShape uncutShape, FlatShape print) =>
        pieces.Last(piece => piece.UncutShape == uncutShape && piece.Rounding == LimbRounding && piece.Shape.Overlaps(print));

    FlatShape? GetUncutShape(Vector2 point) =>
        pieces.Where(piece => !piece.IsBall && piece.Shape.Contains(point)).MinBy(static piece => piece.FrontZ)?.UncutShape;

    float? GetFrontDepthBelow(FlatShape shape) => GetFrontDepthBelow(shape, static _ => true);

    /// <summary>Returns the z coordinate of the frontmost piece that a shape overlaps, or null if there is none.</summary>
    /// <param name="filter">Returns whether a piece is taken into account.</param>
    float? GetFrontDepthBelow(FlatShape shape, Func<CutoutPiece, bool> filter)
    {
        var covered = pieces.Where(piece => filter(piece) && (piece.Shape.Contains(shape.Centre) || piece.Shape.Overlaps(shape)));
        return covered.Min(static piece => (float?)piece.FrontZ);
    }
}
