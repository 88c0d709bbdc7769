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
    const string Green = "#7fae2a";

    /// <summary>Size of a face, in SVG units.</summary>
    const int CellSize = 100;

    const int Columns = 4;
    const int Rows = 2;

    /// <summary>Horizontal distance between the centre of the face and each eye, in SVG units.</summary>
    const float EyeOffset = 24;

    const float EyeY = 44;

    public static SpriteSheet Open { get; } = new(Draw(shut: false), Columns, Rows);

    /// <summary>Sprite sheet of the same faces with closed eyes, for blinking.</summary>
    public static SpriteSheet Shut { get; } = new(Draw(shut: true), Columns, Rows);

    static string Draw(bool shut)
    {
        var svg = new StringBuilder("<svg xmlns='http://www.w3.org/2000/svg' width='400' height='200' viewBox='0 0 400 200'>");
        foreach (var face in Enum.GetValues<Expression>())
        {
            int x = (int)face % Columns * CellSize;
            int y = (int)face / Columns * CellSize;
            svg.Append(FormatInvariant($"<svg x='{x}' y='{y}' width='{CellSize}' height='{CellSize}'>"));
            svg.Append(FaceSvg(face, shut));
            svg.Append("</svg>");
        }
        return svg.Append("</svg>").ToString();
    }

    static string FaceSvg(Expression face, bool shut)
    {
        return face switch
        {
            Expression.Happy => CreateCheeksSvg(Blush, .5f) + Eyes(RoundEye(11, 13)) + CreateBrowsSvg(-4, 0)
                + CreateAreaSvg("M33 67 Q50 73 67 67 Q66 90 50 90 Q34 90 33 67Z", Mouth, 2.4f)
                + "<ellipse cx='50' cy='85' rx='9' ry='4.4' fill='" + Tongue + "'/>",
            Expression.Grumpy =>
            CreateCheeksSvg(Blush, .8f) + Eyes(RoundEye(10, 10)) + CreateBrowsSvg(5, 6) + CreateLineSvg("M43 80 Q50 73 57 80"),
            Expression.Unimpressed =>
            CreateCheeksSvg(Blush, .3f) + Eyes(RoundEye(10, 12)) + CreateBrowsSvg(-3, -2) + CreateLineSvg("M42 75 Q50 80 58 75"),
            Expression.Crying =>
            CreateCheeksSvg(Blush, .5f) + Eyes("<path d='M-10 4 Q0 -9 10 4' " + StrokeStyle(5) + "/>") + CreateBrowsSvg(-2, -13)
                + CreateAreaSvg("M36 84 Q38 68 50 68 Q62 68 64 84 Q57 79 50 79 Q43 79 36 84Z", Mouth, 2.4f) + CreateDropSvg(18, 58)
                    + CreateDropSvg(82, 58),
            Expression.Nauseous => CreateCheeksSvg(Green, .75f) + Eyes(HalfClosedEye(0, -5), isMirrored: true) + CreateBrowsSvg(0, -11)
                + CreateLineSvg("M35 77 q5 -7 10 0 t10 0 t10 0"),
            Expression.Uncomfortable =>
            CreateCheeksSvg(Blush, .7f) + Eyes("<path d='M-8 -7 L7 0 L-8 7' " + StrokeStyle(5) + "/>", isMirrored: true)
                + CreateBrowsSvg(2, -9) + CreateAreaSvg("M36 72 H64 Q67 76 64 81 H36 Q33 76 36 72Z", "#fff", 2.8f)
                + "<path d='M43 72V81M50 72V81M57 72V81' " + StrokeStyle(1.8f) + "/>",
            _ => CreateCheeksSvg(Blush, .5f) + Eyes("<path d='M-10 -1 Q0 9 10 -1' " + StrokeStyle(5) + "/>") + CreateBrowsSvg(4, -3)
                + CreateAreaSvg("M45 76 A5 4.4 0 1 1 55 76 A5 4.4 0 1 1 45 76Z", Mouth, 2.4f),
        };

        string Eyes(string openEye, bool isMirrored = false)
        {
            string eye = shut ? "<path d='M-10 0 Q0 8 10 0' " + StrokeStyle(5) + "/>" : openEye;
            return PlaceEye(-1, eye) + PlaceEye(1, isMirrored ? $"<g transform='scale(-1 1)'>{eye}</g>" : eye);
        }
    }

    static string PlaceEye(int side, string drawing) =>
        FormatInvariant($"<g transform='translate({50 + side * EyeOffset} {EyeY})'>{drawing}</g>");

    static string RoundEye(float width, float height) =>
        FormatInvariant($"<ellipse rx='{width}' ry='{height}' fill='{Ink}'/>")
        + FormatInvariant($"<circle cx='-3' cy='{-height * .4f}' r='{width * .36f}' fill='#fff'/>")
        + FormatInvariant($"<circle cx='3.4' cy='{height * .42f}' r='{width * .18f}' fill='#fff'/>");

    /// <summary>Returns an eye below a heavy lid, which slants toward the nose or away from it.</summary>
    static string HalfClosedEye(float height, float slant) =>
        FormatInvariant($"<path d='M-10 {height - slant / 2} L10 {height + slant / 2} C12 9 7 13 0 13 C-7 13 -12 9 -10 {height - slant / 2}Z' fill='{Ink}'/>")
        + FormatInvariant($"<path d='M-12 {height - slant * .6f} L12 {height + slant * .6f}' {StrokeStyle(5)}/>")
        + FormatInvariant($"<circle cx='-3' cy='{height + 5}' r='2.6' fill='#fff'/>");

    static string CreateBrowsSvg(float down, float slant)
    {
        return Brow(-1) + Brow(1);

        string Brow(int side)
        {
            float x = 50 + side * EyeOffset;
            float y = 24 + down;
            return FormatInvariant($"<path d='M{x - side * 9} {y + slant / 2} Q{x} {y - 4} {x + side * 9} {y - slant / 2}' {StrokeStyle(4.2f)}/>");
        }
    }

    static string CreateCheeksSvg(string colour, float strength) =>
        FormatInvariant($"<g fill='{colour}' opacity='{strength}'><ellipse cx='11' cy='62' rx='9' ry='6.5'/><ellipse cx='89' cy='62' rx='9' ry='6.5'/></g>");

    static string CreateDropSvg(float x, float y) =>
        FormatInvariant($"<path transform='translate({x} {y})' d='M0 -8 Q8 4 5 10 Q0 16 -5 10 Q-8 4 0 -8Z' fill='{Tear}' stroke='{Water}' stroke-width='1.6'/>");

    static string CreateLineSvg(string path) => FormatInvariant($"<path d='{path}' {StrokeStyle(4.6f)}/>");

    static string CreateAreaSvg(string path, string fill, float outline) =>
        FormatInvariant($"<path d='{path}' fill='{fill}' stroke='{Ink}' stroke-width='{outline}' stroke-linejoin='round'/>");

    static string StrokeStyle(float width) =>
        FormatInvariant($"fill='none' stroke='{Ink}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'");

    static string FormatInvariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
