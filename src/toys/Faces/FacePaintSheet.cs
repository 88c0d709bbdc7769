using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>
/// Sprite sheet of face paints. Each is an SVG drawing with a view box of 100 by 100, aligned with the features of the
/// <see cref="FaceSheet"/>.
/// </summary>
public static class FacePaintSheet
{
    const string Black = "#35303A";
    const string Red = "#D4382F";
    const string Orange = "#F08A2C";
    const string Plum = "#8A55B8";
    const string Honey = "#FFD22E";

    // Positions of the freckles on the left half of the face.
    static readonly (int X, int Y)[] freckles = [(17, 57), (24, 61), (31, 58), (14, 64), (38, 62)];

    public static SpriteSheet Sheet { get; } = PictureGrid.Create<FacePaint>(DrawPaint);

    static string DrawPaint(FacePaint paint) => paint switch
    {
        FacePaint.Freckles => DrawFreckles(),
        FacePaint.Bandit => DrawBandit(),
        FacePaint.Hero => DrawHero(),
        FacePaint.Clown => DrawClown(),
        FacePaint.Cat => DrawCat(),
        FacePaint.Tiger => DrawTiger(),
        FacePaint.Butterfly => DrawButterfly(),
        FacePaint.Pirate => DrawPirate(),
        _ => throw new ArgumentOutOfRangeException(nameof(paint)),
    };

    static string DrawFreckles() => string.Concat(freckles.Select(freckle =>
        WithMirrorImage(Faded(.6f, Circle(freckle.X, freckle.Y, radius: 1.9f, "#9A5A2E")))));

    static string DrawBandit() => DrawMask(Black, "M3 38 Q26 24 50 34 Q74 24 97 38 L97 54 Q78 70 58 60 Q50 56 42 60 Q22 70 3 54Z");

    static string DrawHero() => DrawMask(Red, "M3 26 Q30 26 50 38 Q70 26 97 26 Q96 62 72 64 Q58 64 50 57 Q42 64 28 64 Q4 62 3 26Z");

    static string DrawClown()
    {
        string whiteMouth = Ellipse(50, 73, radiusX: 27, radiusY: 16, BadgeColours.Milk);
        string diamond = FilledPath("M27 22 L36 46 L27 70 L18 46Z", BadgeColours.Sky);
        return whiteMouth + WithMirrorImage(diamond);
    }

    static string DrawCat()
    {
        string whiskers = Line("M16 62 L-2 57 M16 68 L-2 69 M18 74 L1 81", Black, width: 2.6f);
        return WithMirrorImage(whiskers) + DrawNose(Black);
    }

    static string DrawTiger()
    {
        string muzzle = Ellipse(50, 72, radiusX: 24, radiusY: 15, BadgeColours.Milk);
        string cheek = FilledPath("M4 20 Q26 18 46 34 Q34 70 8 74 Q-2 50 4 20Z", Orange);
        string stripes = Line("M10 30 L22 34 M4 44 L14 45 M5 58 L15 56 M9 69 L19 63", Black, width: 3.6f);
        return muzzle + WithMirrorImage(cheek + stripes) + DrawNose(Black);
    }

    static string DrawButterfly()
    {
        string wing = FilledPath("M48 50 Q34 12 6 22 Q-4 40 14 50 Q4 58 12 68 Q30 74 48 56Z", Plum);
        string patch = FilledPath("M43 48 Q32 22 12 28 Q6 40 22 48Z", BadgeColours.Sky);
        string dot = Circle(18, 61, radius: 5, Honey);
        string body = Line("M50 44 V62", Black, width: 4);
        return WithMirrorImage(wing + patch + dot) + body;
    }

    static string DrawPirate()
    {
        string eyePatch = FilledPath("M13 38 Q27 30 42 38 Q42 58 27 59 Q13 58 13 38Z", Black);
        string strap = Line("M-2 26 L14 40 M41 38 L100 12", Black, width: 3.4f);
        string stubble = Faded(.35f, Line("M30 77 Q50 88 70 77", Black, width: 9));
        return eyePatch + strap + stubble;
    }

    /// <summary>Returns the SVG element of a mask with eye holes.</summary>
    static string DrawMask(string colour, string path) =>
        $"<path fill-rule='evenodd' fill='{colour}' d='{path} {GetEyeHolePath(27)} {GetEyeHolePath(73)}'/>";

    static string GetEyeHolePath(int x) => $"M{x - 14} 47 a14 14.5 0 1 0 28 0 a14 14.5 0 1 0 -28 0Z";

    static string DrawNose(string colour) => FilledPath("M45 54 L55 54 L50 60Z", colour, strokeWidth: 4);
}
