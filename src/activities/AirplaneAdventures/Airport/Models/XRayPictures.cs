using SkiaSharp;
using static Mobbi.AirplaneAdventures.SvgPaths;

namespace Mobbi.AirplaneAdventures;

/// <summary>Draws the X-ray images of adults, children and the contents of suitcases.</summary>
static class XRayPictures
{
    const string SuitcasePath = "M24 44 H136 V122 H24 Z M62 44 V28 H98 V44";

    static readonly Colour screen = new(0x12306C);
    static readonly Colour bone = new(0xDDFBFF);
    static readonly Colour outlineBlue = new(0x3F8FD8);

    public static readonly Texture Blank =
        DrawImage(canvas => canvas.StrokePath("M18 74 H52 L66 40 L90 106 L104 74 H142", outlineBlue, width: 7));

    public static readonly Texture Adult = DrawImage(canvas =>
    {
        const string Heart = "M98 46 C80 34 88 20 98 30 C108 20 116 34 98 46 Z";
        DrawSkeleton(canvas);
        canvas.FillPath(Heart, Palette.Blossom);
    });

    public static readonly Texture Child = DrawImage(canvas =>
    {
        const string WrapperEnds = "M72 74 L58 66 V82 Z M88 74 L102 66 V82 Z";
        DrawSkeleton(canvas);
        string sweet = Circle(80, 74, radius: 9) + WrapperEnds;
        canvas.FillPath(sweet, Palette.Honey);
    });

    public static readonly Texture[] Luggage = [DrawSuitcase(DrawTeddyBear), DrawSuitcase(DrawFishbone), DrawSuitcase(DrawDuck)];

    static Texture DrawImage(Action<SKCanvas> draw) => Texture.FromDrawing(width: 240, height: 216, canvas =>
    {
        canvas.Scale(1.5f);
        canvas.FillPath("M10 10 H150 V134 H10 Z", screen, rounding: 9);
        draw(canvas);
    });

    static Texture DrawSuitcase(Action<SKCanvas> draw) => DrawImage(canvas =>
    {
        canvas.StrokePath(SuitcasePath, outlineBlue, width: 7);
        draw(canvas);
    });

    static void DrawTeddyBear(SKCanvas canvas)
    {
        string head = Circle(80, 70, radius: 14);
        string ears = Circle(67, 57, radius: 5) + Circle(93, 57, radius: 5);
        string belly = Circle(80, 99, radius: 15);
        canvas.FillPath(head + ears + belly, bone);
        canvas.StrokePath("M56 86 L80 96 L104 86 M62 113 L80 102 L98 113", bone, width: 11);
        string eyesAndNose = Circle(74, 68, radius: 1) + Circle(86, 68, radius: 1) + Circle(80, 75, radius: 1);
        canvas.FillPath(eyesAndNose, screen);
    }

    static void DrawFishbone(SKCanvas canvas)
    {
        const string Spine = "M56 84 H112 ", Ribs = "M72 68 V100 M85 70 V98 M98 74 V94";
        const string Head = "M36 84 L58 66 V102 Z ", Tail = "M110 84 L126 70 V98 Z";
        canvas.StrokePath(Spine + Ribs, bone, width: 6);
        canvas.FillPath(Head + Tail, bone);
        canvas.FillPath(Circle(51, 81, radius: 1), screen);
    }

    static void DrawDuck(SKCanvas canvas)
    {
        const string Body = "M52 92 Q80 82 116 80 Q112 112 78 112 Q54 112 52 92 Z", Beak = "M52 68 L38 73 L52 77 Z";
        canvas.FillPath(Circle(64, 70, radius: 12) + Body, Palette.Honey);
        canvas.FillPath(Beak, Palette.Carrot);
        canvas.FillPath(Circle(62, 67, radius: 1), screen);
    }

    static void DrawSkeleton(SKCanvas canvas)
    {
        const string Spine = "M80 8 V92 ", Collarbone = "M54 20 H106 ";
        const string Ribs = "M56 38 Q80 26 104 38 M56 52 Q80 40 104 52 M60 66 Q80 54 100 66 ";
        const string Arms = "M48 22 L32 50 L26 78 M112 22 L128 50 L134 78 ";
        const string Pelvis = "M60 90 Q80 106 100 90 ", Legs = "M66 100 V128 H54 M94 100 V128 H106";
        canvas.FillPath("M56 16 H104 L112 92 L106 128 H54 L48 92 Z", screen.Mix(outlineBlue, .4f), rounding: 8);
        canvas.StrokePath(Spine + Collarbone + Ribs + Arms + Pelvis + Legs, bone, width: 7);
    }
}
