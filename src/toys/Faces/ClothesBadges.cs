using static Toybox.Toys.Faces.BadgeColours;
using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of clothing details, such as buttons and ties, for <see cref="Badge"/> pictures.</summary>
static class ClothesBadges
{
    public static string DrawButtons()
    {
        return DrawButton(26) + DrawButton(50) + DrawButton(74);

        static string DrawButton(int y) => Circle(50, y, radius: 5, Milk);
    }

    public static string DrawZip()
    {
        const string Track = "M50 3 V97";
        string teeth = Line(Track, Grey, width: 4) + $"<path d='{Track}' stroke='{Milk}' stroke-width='4' stroke-dasharray='2.5 2.5'/>";
        string slider = Rectangle(45, 18, width: 10, height: 14, cornerRadius: 7, Milk);
        return teeth + slider;
    }

    public static string DrawTie()
    {
        string collar = FilledPath("M24 4 L50 16 L76 4 L62 3 L38 3Z", Milk, strokeWidth: 5);
        string tie = FilledPath("M44 14 L56 14 L55 24 L62 66 L50 78 L38 66 L45 24Z", Red, strokeWidth: 3);
        return collar + tie;
    }

    public static string DrawBowTie()
    {
        string loops = FilledPath("M50 18 L28 6 L28 32Z M50 18 L72 6 L72 32Z", Red, strokeWidth: 6);
        string knot = Circle(50, 19, radius: 7, Red);
        string buttons = Circle(50, 46, radius: 4, Night) + Circle(50, 68, radius: 4, Night);
        return loops + knot + buttons;
    }

    public static string DrawStethoscope()
    {
        string tubes = Line("M28 3 Q30 34 50 36 Q70 34 72 3 M50 36 V50 Q50 66 64 62", Night, width: 5);
        string chestPiece = Circle(67, 60, radius: 7, Grey) + Circle(67, 60, radius: 4, Milk);
        return tubes + chestPiece;
    }

    public static string DrawPocket()
    {
        string seam = "<rect x='32' y='30' width='36' height='30' rx='9' "
            + $"fill='none' stroke='{Honey}' stroke-width='3.4' stroke-dasharray='6 4'/>";
        string buttons = Circle(22, 10, radius: 5, Honey) + Circle(78, 10, radius: 5, Honey);
        return seam + buttons;
    }

    public static string DrawMedal()
    {
        string ribbon = FilledPath("M40 16 L50 44 L60 16Z", Ocean, strokeWidth: 5);
        string coin = Circle(50, 56, radius: 15, Honey) + Circle(50, 56, radius: 9, "#FFE680");
        return ribbon + coin;
    }
}
