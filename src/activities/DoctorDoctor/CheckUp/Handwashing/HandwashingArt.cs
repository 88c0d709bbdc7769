using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the hand-washing check.</summary>
static class HandwashingArt
{
    /// <summary>SVG paths of the digits 1 to 3.</summary>
    static readonly string[] numerals =
    [
        "M42 37 L54 28 V72",
        "M37 38 Q50 20 62 36 Q66 48 37 71 H65",
        "M38 33 Q66 20 61 39 Q58 48 48 48 Q68 50 62 65 Q54 78 36 67",
    ];

    /// <summary>Blue rim of a soap bubble, drawn behind the white centres of all bubbles.</summary>
    public static readonly Texture Rim = Render(96, Circle(50, 50, radius: 49, "#8ED2F4"));

    /// <summary>White centre of a soap bubble.</summary>
    public static readonly Texture Suds =
        Render(96, Circle(48, 47, radius: 42, "#FFFFFF") + Line("M62 68 Q74 62 76 50", "#DDF1FC", width: 6));

    /// <summary>Foam that covers the hands during washing.</summary>
    public static readonly Texture Foam = Render(384, CreateFoam());

    /// <summary>Folded pink towel.</summary>
    public static readonly Texture Towel = Render(256,
        Rectangle(10, 12, width: 84, height: 84, cornerRadius: 10, "#E0709A")
        + Rectangle(4, 4, width: 84, height: 84, cornerRadius: 10, "#FF9DB8")
        + Rectangle(4, 62, width: 84, height: 6, cornerRadius: 0, Milk)
        + Rectangle(4, 73, width: 84, height: 4, cornerRadius: 0, Milk)
        + Heart(46, 34, size: 34, Milk));

    /// <summary>Returns the number texture for a step of the hand-washing check.</summary>
    /// <param name="index">0-based index of the step.</param>
    public static Texture CreateNumber(int index, bool isActive) =>
        Render(96, Circle(50, 50, radius: 48, isActive ? "#EC8812" : "#149AA0") + Line(numerals[index], Milk, width: 11));

    static string CreateFoam()
    {
        (int X, int Y, int Radius)[] bubbles =
            [(22, 52, 17), (78, 52, 17), (32, 30, 16), (66, 28, 18), (34, 72, 15), (66, 72, 16), (50, 50, 24)];
        return string.Concat(bubbles.Select(static bubble =>
            Circle(bubble.X, bubble.Y, bubble.Radius, "#F2FBFF", attributes: "stroke='#CFEBFA'")));
    }
}
