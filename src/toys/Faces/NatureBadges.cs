using static Toybox.Toys.Faces.BadgeColours;
using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of plants, food and the sky for <see cref="Badge"/> pictures on clothes.</summary>
static class NatureBadges
{
    public static string DrawFlower()
    {
        string petals = RepeatInCircle(count: 6, centreY: 50, Circle(50, 34, radius: 10.5f, Milk));
        string middle = Circle(50, 50, radius: 9, Honey);
        return petals + middle;
    }

    public static string DrawStrawberry()
    {
        string fruit = FilledPath("M50 80 Q22 56 32 40 Q50 30 68 40 Q78 56 50 80Z", Red);
        string leaves = FilledPath("M34 38 L50 44 L66 38 L56 32 L50 22 L44 32Z", Leaf, strokeWidth: 3);
        string seeds = Circle(42, 52, radius: 2, Honey) + Circle(56, 50, radius: 2, Honey) + Circle(49, 62, radius: 2, Honey);
        return fruit + leaves + seeds;
    }

    public static string DrawLeaf()
    {
        string blade = FilledPath("M24 72 Q20 28 76 26 Q80 74 34 70Z", "#7FC24A", strokeWidth: 4);
        string vein = Line("M22 78 Q40 52 64 38", Milk, width: 4);
        return blade + vein;
    }

    public static string DrawIceCream()
    {
        string cone = FilledPath("M38 50 L62 50 L50 80Z", "#E8A95A", strokeWidth: 4);
        return cone + DrawScoop(41, 42, Red) + DrawScoop(59, 42, Milk) + DrawScoop(50, 31, "#FF9DB8");

        static string DrawScoop(int x, int y, string colour) => Circle(x, y, radius: 11, colour);
    }

    public static string DrawSun()
    {
        string rays = RepeatInCircle(count: 8, centreY: 50, Line("M50 18 V26", Red, width: 6));
        string disc = Circle(50, 50, radius: 17, Red);
        return rays + disc;
    }

    public static string DrawMoon()
    {
        string crescent = FilledPath("M60 22 A30 30 0 1 0 74 66 A24 24 0 0 1 60 22Z", Honey, strokeWidth: 3);
        string stars = Circle(72, 34, radius: 4, Milk) + Circle(80, 50, radius: 3, Milk);
        return crescent + stars;
    }

    public static string DrawSnowflake() => RepeatInCircle(count: 6, centreY: 50, Line("M50 50 V22 M42 28 L50 35 L58 28", Milk, width: 5));

    public static string DrawRainbow() => Arc(30, Red) + Arc(23, Honey) + Arc(16, Leaf) + Arc(9, Ocean);

    static string Arc(int radius, string colour) => Line($"M{50 - radius} 62 A{radius} {radius} 0 0 1 {50 + radius} 62", colour, width: 7);
}
