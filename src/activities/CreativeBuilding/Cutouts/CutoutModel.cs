using static Mobbi.CreativeBuilding.Models.FlatShapes;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>
/// Brick model that is drawn as a picture, from back to front, and then cut into bricks. A peg is 10 drawing units wide, and a layer is 6
/// high. The origin is the centre of the model's underside.
/// </summary>
sealed class CutoutModel
{
    /// <summary>Width of one peg of a brick, in drawing units.</summary>
    public const float PegWidth = 10;

    /// <summary>Height of a layer of bricks, in drawing units.</summary>
    public const float LayerHeight = 6;

    /// <summary>Width and height of a drawing unit, in world units.</summary>
    public static readonly Vector2 UnitSize = new(Grid.PegSpacing / PegWidth, Grid.LayerHeight / LayerHeight);

    /// <summary>Z offset between overlapping pieces of the model, in world units.</summary>
    const float DepthStep = .045f;

    const float BodyRounding = .09f;
    const float AttachmentRounding = .06f;
    const float PrintRounding = .018f;

    readonly PieceStack pieces = new();
    readonly List<(int Number, Vector2 Position)> numbers = [];

    /// <summary>Union of the shapes of all body pieces.</summary>
    FlatShape body = new();

    /// <summary>Coloured pieces of the model, from back to front.</summary>
    public IReadOnlyList<CutoutPiece> Pieces => pieces.All;

    /// <summary>Draws a brick model as one picture, cuts it into bricks, and returns its plan.</summary>
    /// <param name="voice">Name of the sound that the finished model plays when tapped.</param>
    /// <param name="rows">Rows of bricks into which the model is cut, from bottom to top.</param>
    /// <param name="draw">Draws the pieces of the model.</param>
    public static ModelPlan CreatePlan(string name, string voice, BrickRow[] rows, Action<CutoutModel> draw)
    {
        var model = new CutoutModel();
        draw(model);
        return new(name, voice, BrickCutter.Cut(model, name, rows));
    }

    /// <summary>Adds body pieces, which are as deep as a brick. They are cut where two bricks meet.</summary>
    public void AddBody(Colour colour, params FlatShape[] shapes)
    {
        // Distance towards the viewer, in units, for which a piece grows by one unit. Later pieces are slightly larger, so that they cover
        // earlier pieces where their edges coincide.
        const float DepthPerGrowth = 15;
        var union = shapes.Aggregate(static (left, right) => left + right);
        foreach (var shape in union.GetIslands())
        {
            float front = (pieces.FindBodySurface(shape) - DepthStep) ?? BrickParts.FrontZ;
            float growth = (BrickParts.FrontZ - front) / DepthPerGrowth;
            pieces.Add(new(PieceKind.Body, shape, colour, front, BackZ: growth - BrickParts.FrontZ, Rounding: BodyRounding + growth));
            body += shape;
        }
    }

    /// <summary>
    /// Adds thin parts behind the front of the model's body, such as ears, tails and handles. They are not cut: each is attached to the
    /// brick that it overlaps the most.
    /// </summary>
    public void AddBackPart(Colour colour, params FlatShape[] shapes)
    {
        const float Depth = .8f;
        foreach (var shape in GetIslands(shapes))
        {
            var partBelow = pieces.FindBackPart(shape);
            float front = (partBelow?.FrontZ - DepthStep) ?? -Depth / 2;
            pieces.Add(new(PieceKind.Attachment, shape, colour, front, BackZ: -front, AttachmentRounding)
            {
                Attachment = partBelow?.Attachment ?? shape,
            });
        }
    }

    /// <summary>
    /// Adds parts in front of the model's body, such as trunks, wings and wheels. They are not cut: each is attached to the brick that it
    /// overlaps the most.
    /// </summary>
    public void AddFrontPart(Colour colour, params FlatShape[] shapes)
    {
        // Depth to which a front part extends into the piece behind it, in world units.
        const float Overlap = .3f;
        // Distance by which a front part protrudes from the piece behind it, in world units.
        const float Elevation = 3 * DepthStep;
        foreach (var shape in GetIslands(shapes))
        {
            float surfaceZ = MathF.Min(pieces.FindSurface(shape) ?? 0, BrickParts.FrontZ);
            pieces.Add(new(PieceKind.Attachment, shape, colour, surfaceZ - Elevation, BackZ: surfaceZ + Overlap, AttachmentRounding)
            {
                Attachment = shape,
            });
        }
    }

    /// <summary>Prints shapes on the model, such as spots, stripes and windows. They are clipped to the piece below them.</summary>
    public void AddPrint(Colour colour, params FlatShape[] shapes) => AddPrint(colour, isUnlit: false, shapes);

    /// <summary>Prints unlit shapes on the model, such as lamps, which keep their full brightness in any lighting.</summary>
    public void AddLight(Colour colour, params FlatShape[] shapes) => AddPrint(colour, isUnlit: true, shapes);

    /// <summary>Prints a line on the model along an SVG path.</summary>
    public void AddLine(Colour colour, float width, string path) => AddPrint(colour, Stroke(width, path));

    /// <summary>Adds a ball to the model, such as a nose, a berry or a button.</summary>
    public void AddBall(Colour colour, float x, float y, float radiusX, float? radiusY = null)
    {
        var shape = Oval(x, y, radiusX, radiusY ?? radiusX);
        float surfaceZ = pieces.FindSurface(shape) ?? 0;
        float height = .75f * MathF.Min(radiusX, radiusY ?? radiusX) * UnitSize.X;
        pieces.Add(new(PieceKind.Ball, shape, colour, surfaceZ - height, BackZ: surfaceZ, Rounding: 0)
        {
            Attachment = pieces.FindAttachment(new(x, y)) ?? shape,
        });
    }

    /// <summary>Adds several balls of the same size to the model.</summary>
    public void AddBalls(Colour colour, float radius, params (float X, float Y)[] centres)
    {
        foreach (var (x, y) in centres) AddBall(colour, x, y, radius);
    }

    /// <summary>Prints a number badge on the model. The brick with the badge speaks the number when tapped.</summary>
    public void AddNumber(int number, float x, float y)
    {
        AddPrint(Palette.Milk, Oval(x, y, number < 10 ? 4.7f : 6.6f, radiusY: 4.7f));
        AddPrint(Palette.Night, Numerals.CreateNumeral(number).Moved(x, y));
        numbers.Add((number, new(x, y)));
    }

    /// <summary>Prints number badges on the model: 1 at the first position, 2 at the second, and so on.</summary>
    public void AddNumbers(params (float X, float Y)[] positions)
    {
        for (int i = 0; i < positions.Length; i++) AddNumber(i + 1, positions[i].X, positions[i].Y);
    }

    /// <summary>Returns the number of the first badge in an area of the drawing, or 0 if there is none.</summary>
    public int FindNumber(UiArea area) => numbers.Find(badge => area.Contains(badge.Position)).Number;

    static IEnumerable<FlatShape> GetIslands(FlatShape[] shapes) => shapes.SelectMany(static shape => shape.GetIslands());

    void AddPrint(Colour colour, bool isUnlit, FlatShape[] shapes)
    {
        foreach (var print in GetIslands(shapes))
        {
            var attachment = FindAttachmentBelow(print);
            var surface = attachment is null ? body : pieces.GetTopLayer(attachment, print);
            var clipped = print.GetEdgeSamples().All(surface.Contains) ? print : print & surface;
            foreach (var shape in clipped.GetIslands()) AddPrintedShape(shape, attachment, colour, isUnlit);
        }
    }

    /// <summary>Returns the back part or front part below a print, or null if the print is on the body.</summary>
    FlatShape? FindAttachmentBelow(FlatShape print)
    {
        // Wide prints, such as bands, belong to the body, even if there is a back part at their centre.
        const float MaxWidth = 10 * PegWidth;
        return print.Max.X - print.Min.X < MaxWidth ? pieces.FindAttachment(print.Centre) : null;
    }

    /// <summary>Prints a shape on an attached part of the model, or on the model's body if <paramref name="attachment"/> is null.</summary>
    void AddPrintedShape(FlatShape shape, FlatShape? attachment, Colour colour, bool isUnlit)
    {
        // Depth to which a print extends into the piece behind it, in world units.
        const float Overlap = .1f;
        if (pieces.FindSurfaceOf(attachment, shape) is not { } surfaceZ) return;
        pieces.Add(new(PieceKind.Print, shape, colour, surfaceZ - DepthStep / 2, BackZ: surfaceZ + Overlap, PrintRounding)
        {
            Attachment = attachment, IsUnlit = isUnlit,
        });
    }
}
