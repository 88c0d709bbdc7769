using static Toybox.Toys.Faces.BadgeShapes;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of clothing details for badges, such as buttons and ties.</summary>
static class ClothesBadges
{
    public static string DrawButtons() =>
        Circle(50, 26, radius: 5, Milk) + Circle(50, 50, radius: 5, Milk) + Circle(50, 74, radius: 5, Milk);

    public static string DrawZip() =>
        Line("M50 3 V97", Grey, width: 4) + $"<path d='M50 3 V97' stroke='{Milk}' stroke-width='4' stroke-dasharray='2.5 2.5'/>"
        + Rectangle(45, 18, width: 10, height: 14, Milk);

    public static string DrawTie() =>
        FilledPath("M24 4 L50 16 L76 4 L62 3 L38 3Z", Milk, strokeWidth: 5)
        + FilledPath("M44 14 L56 14 L55 24 L62 66 L50 78 L38 66 L45 24Z", Red, strokeWidth: 3);

    public static string DrawBowTie() => FilledPath("M50 18 L28 6 L28 32Z M50 18 L72 6 L72 32Z", Red, strokeWidth: 6)
        + Circle(50, 19, radius: 7, Red) + Circle(50, 46, radius: 4, Night) + Circle(50, 68, radius: 4, Night);

    public static string DrawStethoscope() => Line("M28 3 Q30 34 50 36 Q70 34 72 3 M50 36 V50 Q50 66 64 62", Night, width: 5)
        + Circle(67, 60, radius: 7, Grey) + Circle(67, 60, radius: 4, Milk);

    public static string DrawPocket() =>
        $"<rect x='32' y='30' width='36' height='30' rx='9' fill='none' stroke='{Honey}' stroke-width='3.4' "
        + "stroke-dasharray='6 4'/>" + Circle(22, 10, radius: 5, Honey) + Circle(78, 10, radius: 5, Honey);

    public static string DrawMedal() => FilledPath("M40 16 L50 44 L60 16Z", Ocean, strokeWidth: 5) + Circle(50, 56, radius: 15, Honey)
        + Circle(50, 56, radius: 9, "#FFE680");
}
