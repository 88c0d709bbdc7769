using static Toybox.Toys.Faces.BadgeColours;
using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of simple symbols for <see cref="Badge"/> pictures on clothes.</summary>
static class SymbolBadges
{
    public static string DrawStar() =>
        FilledPath("M50 22 L58 41 L78 43 L63 56 L68 76 L50 65 L32 76 L37 56 L22 43 L42 41Z", Honey, strokeWidth: 7);

    public static string DrawHeart() => FilledPath("M50 76 C14 52 24 24 42 29 Q49 32 50 39 Q51 32 58 29 C76 24 86 52 50 76Z", Red);

    public static string DrawBolt() => FilledPath("M56 16 L30 54 L47 54 L42 84 L70 44 L53 44Z", Honey, strokeWidth: 5);

    public static string DrawRing()
    {
        return DrawBand(Red) + DrawBand(Milk, " stroke-dasharray='15.7 15.7'");

        static string DrawBand(string colour, string dashes = "") =>
            $"<circle cx='50' cy='50' r='20' fill='none' stroke='{colour}' stroke-width='13'{dashes}/>";
    }

    public static string DrawOne()
    {
        string disc = Circle(50, 48, radius: 26, Milk);
        string digit = Line("M43 38 L52 32 V64", Night, width: 8);
        return disc + digit;
    }

    public static string DrawControls()
    {
        string panel = Rectangle(20, 30, width: 60, height: 38, cornerRadius: 9, Grey);
        string buttons = DrawButton(34, Red) + DrawButton(50, Honey) + DrawButton(66, Leaf);
        string slot = Rectangle(28, 56, width: 44, height: 6, cornerRadius: 3, Night);
        return panel + buttons + slot;

        static string DrawButton(int x, string colour) => Circle(x, 44, radius: 6, colour);
    }
}
