using static Toybox.Toys.Faces.BadgeColours;
using static Toybox.Toys.Faces.Svg;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of animals for <see cref="Badge"/> pictures on clothes.</summary>
static class AnimalBadges
{
    public static string DrawDinosaur()
    {
        const string Back = "M24 66 Q26 44 44 42 Q56 42 58 34", Head = "Q58 22 70 22 Q82 22 82 32 Q82 38 72 38";
        const string Legs = "Q72 58 62 66 L62 76 L54 76 L54 68 L44 68 L44 76 L36 76 L36 68", Tail = "Q28 72 18 78 Q20 72 24 66Z";
        string body = FilledPath($"{Back} {Head} {Legs} {Tail}", Leaf, strokeWidth: 3);
        string eye = Circle(72, 28, radius: 3, Night);
        return body + eye;
    }

    public static string DrawPaw()
    {
        string pad = Ellipse(50, 60, radiusX: 17, radiusY: 14, Milk);
        return pad + DrawToe(27, 44, length: 10) + DrawToe(42, 31, length: 11) + DrawToe(58, 31, length: 11) + DrawToe(73, 44, length: 10);

        static string DrawToe(int x, int y, int length) => Ellipse(x, y, radiusX: 8, radiusY: length, Milk);
    }

    public static string DrawFish()
    {
        string body = FilledPath("M20 50 Q36 30 58 42 L76 32 Q70 50 76 68 L58 58 Q36 70 20 50Z", "#F58A3C", strokeWidth: 3);
        string eye = Circle(34, 47, radius: 4, Night);
        return body + eye;
    }

    public static string DrawBee()
    {
        string wings = Ellipse(38, 34, radiusX: 10, radiusY: 14, "#DDF2FB") + Ellipse(60, 34, radiusX: 10, radiusY: 14, "#DDF2FB");
        string body = Ellipse(50, 56, radiusX: 24, radiusY: 17, "#F5A623");
        string stripes = Line("M42 41 V71 M56 41 V71", Night, width: 6);
        string eye = Circle(31, 54, radius: 3, Night);
        return wings + body + stripes + eye;
    }

    public static string DrawLion()
    {
        string mane = RepeatInCircle(count: 9, centreY: 48, Circle(50, 26, radius: 9, Red));
        string head = Circle(50, 48, radius: 19, Honey);
        string eyes = Circle(43, 45, radius: 3, Night) + Circle(57, 45, radius: 3, Night);
        string mouth = Line("M43 54 Q50 61 57 54", Night, width: 3);
        return mane + head + eyes + mouth;
    }
}
