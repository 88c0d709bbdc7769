using static Toybox.Toys.Faces.BadgeColours;
using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>
/// SVG drawings of occupational symbols for <see cref="Badge"/> pictures, such as an anchor for sailors or a tooth for dentists.
/// </summary>
static class WorkBadges
{
    public static string DrawRocket()
    {
        string body = FilledPath("M50 18 Q66 34 64 62 L36 62 Q34 34 50 18Z", Milk);
        string fins = FilledPath("M36 48 L25 66 L36 64Z M64 48 L75 66 L64 64Z", Red);
        string window = Circle(50, 42, radius: 7, Sky);
        string flame = FilledPath("M42 65 L50 82 L58 65Z", Honey);
        return body + fins + window + flame;
    }

    public static string DrawAnchor()
    {
        const string Shank = "M50 35 V74", Stock = "M38 44 H62", Arms = "M26 58 Q30 75 50 75 Q70 75 74 58";
        const string Ring = "M56 27 A6 6 0 1 0 44 27 A6 6 0 1 0 56 27";
        return Line($"{Shank} {Stock} {Arms} {Ring}", Milk, width: 6);
    }

    public static string DrawTooth()
    {
        const string Crown = "M28 34 Q34 24 50 32 Q66 24 72 34 Q76 48 67 58", Roots = "Q66 76 60 76 Q55 76 50 60 Q45 76 40 76 Q34 76 33 58";
        string tooth = FilledPath($"{Crown} {Roots} Q24 48 28 34Z", "#DFF4FA", strokeWidth: 3);
        string glint = Line("M37 38 Q38 34 43 35", Sky, width: 4);
        return tooth + glint;
    }

    public static string DrawSpanner()
    {
        string handle = Line("M36 68 L62 40", Honey, width: 11);
        string jaw = Line("M56 28 A12 12 0 1 0 74 46", Honey, width: 9);
        return handle + jaw;
    }

    public static string DrawShield()
    {
        string shield = FilledPath("M50 20 L74 30 Q76 62 50 80 Q24 62 26 30Z", Honey, strokeWidth: 4);
        string star = FilledPath("M50 34 L55 45 L67 46 L58 54 L61 66 L50 59 L39 66 L42 54 L33 46 L45 45Z", Milk);
        return shield + star;
    }

    public static string DrawWings()
    {
        const string LeftWing = "M50 44 Q30 30 8 36 Q14 46 24 48 Q20 50 18 52 Q34 60 50 52";
        const string RightWing = "Q66 60 82 52 Q80 50 76 48 Q86 46 92 36 Q70 30 50 44Z";
        return FilledPath($"{LeftWing} {RightWing}", Honey, strokeWidth: 2) + Circle(50, 47, radius: 9, Milk);
    }

    public static string DrawRecycling()
    {
        string shaft = Line("M38 30 Q50 18 61 30", Milk, width: 8);
        string arrowhead = FilledPath("M54 36 L70 38 L68 22Z", Milk, strokeWidth: 2);
        return RepeatInCircle(count: 3, centreY: 52, shaft + arrowhead);
    }

    public static string DrawNote()
    {
        string stemsAndBeam = Line("M40 66 V30 L68 24 V60", Honey, width: 6);
        return stemsAndBeam + DrawHead(33, 67) + DrawHead(61, 61);

        static string DrawHead(int x, int y) => Ellipse(x, y, radiusX: 9, radiusY: 7, Honey);
    }
}
