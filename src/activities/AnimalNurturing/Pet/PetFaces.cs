using System.Globalization;
using System.Text;

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Sprite sheets of the pets' printed faces, in the order of <see cref="Expression"/>. The eyes are large enough to recognise from a
/// distance. Noses are part of the models.
/// </summary>
static class PetFaces
{
    const string Ink = "#2b1a1d";
    const string Mouth = "#93293a";
    const string Tongue = "#f58f9a";
    const string Tear = "#9fe0ff";
    const string Water = "#4aa8da";
    const string Blush = "#e8485a";
    const string Nausea = "#7fae2a";

    /// <summary>Size of a pet's printed face, in SVG units.</summary>
    const int CellSize = 100;

    const int Columns = 4;
    const int Rows = 2;

    /// <summary>Horizontal distance between the centre of a printed face and each eye, in SVG units.</summary>
    const float EyeOffset = 24;

    const float EyeY = 44;

    public static SpriteSheet Open { get; } = new(CreateSheet(areEyesShut: false), Columns, Rows);

    /// <summary>
    /// Sprite sheet of the pets' faces with closed eyes, for blinking. The cells have the same order as those with open eyes.
    /// </summary>
    public static SpriteSheet Shut { get; } = new(CreateSheet(areEyesShut: true), Columns, Rows);

    static string CreateSheet(bool areEyesShut)
    {
        const int Width = Columns * CellSize, Height = Rows * CellSize;
        var svg = new StringBuilder();
        svg.Append("<svg xmlns='http://www.w3.org/2000/svg' ");
        svg.Append(FormatInvariant($"width='{Width}' height='{Height}' viewBox='0 0 {Width} {Height}'>"));
        foreach (var expression in Enum.GetValues<Expression>())
        {
            int x = (int)expression % Columns * CellSize;
            int y = (int)expression / Columns * CellSize;
            svg.Append(FormatInvariant($"<svg x='{x}' y='{y}' width='{CellSize}' height='{CellSize}'>"));
            svg.Append(CreateFace(expression, areEyesShut));
            svg.Append("</svg>");
        }
        return svg.Append("</svg>").ToString();
    }

    static string CreateFace(Expression expression, bool areEyesShut) => expression switch
    {
        Expression.Happy => CreateHappyFace(areEyesShut),
        Expression.Grumpy => CreateGrumpyFace(areEyesShut),
        Expression.Unimpressed => CreateUnimpressedFace(areEyesShut),
        Expression.Crying => CreateCryingFace(areEyesShut),
        Expression.Nauseous => CreateNauseousFace(areEyesShut),
        Expression.Uncomfortable => CreateUncomfortableFace(areEyesShut),
        _ => CreateSleepingFace(areEyesShut),
    };

    static string CreateHappyFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .5f) + CreateEyes(CreateRoundEye(width: 11, height: 13), areEyesShut)
        + CreateBrows(down: -4, slant: 0) + CreateArea("M33 67 Q50 73 67 67 Q66 90 50 90 Q34 90 33 67Z", Mouth, outlineWidth: 2.4f)
        + $"<ellipse cx='50' cy='85' rx='9' ry='4.4' fill='{Tongue}'/>";

    static string CreateGrumpyFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .8f) + CreateEyes(CreateRoundEye(width: 10, height: 10), areEyesShut) + CreateBrows(down: 5, slant: 6)
        + CreateLine("M43 80 Q50 73 57 80");

    static string CreateUnimpressedFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .3f) + CreateEyes(CreateRoundEye(width: 10, height: 12), areEyesShut)
        + CreateBrows(down: -3, slant: -2) + CreateLine("M42 75 Q50 80 58 75");

    static string CreateCryingFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .5f) + CreateEyes(CreateEyeLine("M-10 4 Q0 -9 10 4"), areEyesShut) + CreateBrows(down: -2, slant: -13)
        + CreateArea("M36 84 Q38 68 50 68 Q62 68 64 84 Q57 79 50 79 Q43 79 36 84Z", Mouth, outlineWidth: 2.4f) + CreateTear(18, 58)
        + CreateTear(82, 58);

    static string CreateNauseousFace(bool areEyesShut) =>
        CreateCheeks(Nausea, opacity: .75f) + CreateEyes(CreateHalfClosedEye(height: 0, slant: -5), areEyesShut, isMirrored: true)
        + CreateBrows(down: 0, slant: -11) + CreateLine("M35 77 q5 -7 10 0 t10 0 t10 0");

    static string CreateUncomfortableFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .7f) + CreateEyes(CreateEyeLine("M-8 -7 L7 0 L-8 7"), areEyesShut, isMirrored: true)
        + CreateBrows(down: 2, slant: -9) + CreateArea("M36 72 H64 Q67 76 64 81 H36 Q33 76 36 72Z", "#fff", outlineWidth: 2.8f)
        + $"<path d='M43 72V81M50 72V81M57 72V81' {CreateStroke(1.8f)}/>";

    static string CreateSleepingFace(bool areEyesShut) =>
        CreateCheeks(Blush, opacity: .5f) + CreateEyes(CreateEyeLine("M-10 -1 Q0 9 10 -1"), areEyesShut) + CreateBrows(down: 4, slant: -3)
        + CreateArea("M45 76 A5 4.4 0 1 1 55 76 A5 4.4 0 1 1 45 76Z", Mouth, outlineWidth: 2.4f);

    /// <summary>Returns both eyes of a printed face as SVG.</summary>
    /// <param name="openEye">Left eye when it is open.</param>
    /// <param name="isMirrored">Whether the right eye is a mirror image of the left one. If false, both look the same.</param>
    static string CreateEyes(string openEye, bool areShut, bool isMirrored = false)
    {
        string leftEye = areShut ? CreateEyeLine("M-10 0 Q0 8 10 0") : openEye;
        string rightEye = isMirrored ? $"<g transform='scale(-1 1)'>{leftEye}</g>" : leftEye;
        return PlaceEye(-1, leftEye) + PlaceEye(1, rightEye);
    }

    static string PlaceEye(int side, string eye) =>
        FormatInvariant($"<g transform='translate({50 + side * EyeOffset} {EyeY})'>{eye}</g>");

    static string CreateRoundEye(float width, float height) =>
        FormatInvariant($"<ellipse rx='{width}' ry='{height}' fill='{Ink}'/>")
        + FormatInvariant($"<circle cx='-3' cy='{-height * .4f}' r='{width * .36f}' fill='#fff'/>")
        + FormatInvariant($"<circle cx='3.4' cy='{height * .42f}' r='{width * .18f}' fill='#fff'/>");

    /// <summary>Returns an eye below a heavy lid as SVG. The lid slants towards the nose or away from it.</summary>
    static string CreateHalfClosedEye(float height, float slant)
    {
        float left = height - slant / 2;
        float right = height + slant / 2;
        return FormatInvariant($"<path d='M-10 {left} L10 {right} C12 9 7 13 0 13 C-7 13 -12 9 -10 {left}Z' fill='{Ink}'/>")
            + FormatInvariant($"<path d='M-12 {height - slant * .6f} L12 {height + slant * .6f}' {CreateStroke(5)}/>")
            + FormatInvariant($"<circle cx='-3' cy='{height + 5}' r='2.6' fill='#fff'/>");
    }

    static string CreateEyeLine(string path) => $"<path d='{path}' {CreateStroke(5)}/>";

    static string CreateBrows(float down, float slant) => CreateBrow(-1, down, slant) + CreateBrow(1, down, slant);

    static string CreateBrow(int side, float down, float slant)
    {
        float x = 50 + side * EyeOffset;
        float y = 24 + down;
        float outerX = x + side * 9;
        float innerX = x - side * 9;
        string path = FormatInvariant($"M{innerX} {y + slant / 2} Q{x} {y - 4} {outerX} {y - slant / 2}");
        return $"<path d='{path}' {CreateStroke(4.2f)}/>";
    }

    static string CreateCheeks(string colour, float opacity) =>
        FormatInvariant($"<g fill='{colour}' opacity='{opacity}'>")
        + "<ellipse cx='11' cy='62' rx='9' ry='6.5'/><ellipse cx='89' cy='62' rx='9' ry='6.5'/></g>";

    static string CreateTear(float x, float y) =>
        FormatInvariant($"<path transform='translate({x} {y})' d='M0 -8 Q8 4 5 10 Q0 16 -5 10 Q-8 4 0 -8Z' ")
        + $"fill='{Tear}' stroke='{Water}' stroke-width='1.6'/>";

    static string CreateLine(string path) => $"<path d='{path}' {CreateStroke(4.6f)}/>";

    static string CreateArea(string path, string fill, float outlineWidth) =>
        FormatInvariant($"<path d='{path}' fill='{fill}' stroke='{Ink}' stroke-width='{outlineWidth}' stroke-linejoin='round'/>");

    /// <summary>Returns the SVG attributes of a line with round ends.</summary>
    static string CreateStroke(float width) =>
        FormatInvariant($"fill='none' stroke='{Ink}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'");

    static string FormatInvariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
