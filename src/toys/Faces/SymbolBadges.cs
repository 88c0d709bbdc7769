using static Toybox.Toys.Faces.BadgeShapes;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of simple symbols for the badges on clothes.</summary>
static class SymbolBadges
{
    public static string DrawStar() =>
        FilledPath("M50 22 L58 41 L78 43 L63 56 L68 76 L50 65 L32 76 L37 56 L22 43 L42 41Z", Honey, strokeWidth: 7);

    public static string DrawHeart() => FilledPath("M50 76 C14 52 24 24 42 29 Q49 32 50 39 Q51 32 58 29 C76 24 86 52 50 76Z", Red);

    public static string DrawBolt() => FilledPath("M56 16 L30 54 L47 54 L42 84 L70 44 L53 44Z", Honey, strokeWidth: 5);

    public static string DrawRing() =>
        $"<circle cx='50' cy='50' r='20' fill='none' stroke='{Red}' stroke-width='13'/>"
        + $"<circle cx='50' cy='50' r='20' fill='none' stroke='{Milk}' stroke-width='13' stroke-dasharray='15.7 15.7'/>";

    public static string DrawOne() => Circle(50, 48, radius: 26, Milk) + Line("M43 38 L52 32 V64", Night, width: 8);

    public static string DrawControls() => Rectangle(20, 30, width: 60, height: 38, Grey) + Circle(34, 44, radius: 6, Red)
        + Circle(50, 44, radius: 6, Honey) + Circle(66, 44, radius: 6, Leaf) + Rectangle(28, 56, width: 44, height: 6, Night);
}
