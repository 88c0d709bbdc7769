using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the blood pressure check.</summary>
static class BloodPressureArt
{
    /// <summary>Dial of the pressure gauge, with a friendly face but without the needle.</summary>
    public static readonly Texture Dial = Render(448, CreateDial());

    /// <summary>Needle of the pressure gauge.</summary>
    public static readonly Texture Needle = Render(256,
        FilledPath("M26 74 L47 46 L54 53Z", Ink, $"stroke='{Ink}' stroke-width='2'")
        + Circle(50, 50, radius: 7, Ink)
        + Circle(50, 50, radius: 3, Milk));

    /// <summary>Rubber bulb that inflates the cuff.</summary>
    public static readonly Texture Bulb = Render(256, CreateBulb(), height: 130);

    /// <summary>Hose between the rubber bulb, the pressure gauge and the cuff.</summary>
    public static readonly Texture Hose =
        Render(512, Line("M24 36 V28 C24 8 36 40 50 34 Q62 29 68 18 M72 40 C84 56 66 62 72 98", Ink, width: 3));

    /// <summary>Inflatable cuff around the patient's arm.</summary>
    public static readonly Texture Cuff = Render(256,
        Rectangle(14, 2, width: 72, height: 96, cornerRadius: 18, "#154A96")
        + Rectangle(14, 2, width: 68, height: 92, cornerRadius: 17, "#2C78DC")
        + Line("M26 14 V82 M70 14 V82", "#8FC0FA", width: 2, attributes: "stroke-dasharray='5 5'")
        + Heart(48, 48, size: 28, Milk));

    static string CreateDial()
    {
        string rim = Circle(50, 52, radius: 48, "#6F8399") + Circle(50, 49, radius: 48, "#B4C4D6");
        string face = Circle(50, 50, radius: 41, Milk);
        string scale = Line("M21 62 A31 31 0 0 1 21 38", "#74C9F0", width: 9)
            + Line("M25 31 A31 31 0 0 1 45 19", "#FFD22E", width: 9)
            + Line("M55 19 A31 31 0 0 1 75 31", "#EC8812", width: 9)
            + Line("M79 38 A31 31 0 0 1 81 48", "#97CF50", width: 9);
        string goal = Heart(77, 64, size: 19, "#D4382F");
        string eyes = Circle(42, 67, radius: 2, Ink) + Circle(58, 67, radius: 2, Ink);
        string mouth = Line("M43 74 Q50 81 57 74", Ink, width: 2);
        return rim + face + scale + goal + eyes + mouth;
    }

    static string CreateBulb()
    {
        string neck = Rectangle(38, 0, width: 24, height: 24, cornerRadius: 5, "#8FA3B8");
        string shadow = FilledPath("M50 16 C100 22 108 128 50 128 C-8 128 0 22 50 16Z", "#B52A26");
        string rubber = FilledPath("M49 16 C96 22 100 121 48 121 C-4 121 2 22 49 16Z", "#EE4B3E");
        string highlight = Line("M30 42 Q21 56 21 72", "#FF9C8E", width: 7);
        string eyes = Circle(39, 78, radius: 4, Ink) + Circle(63, 78, radius: 4, Ink);
        string mouth = Line("M41 92 Q51 102 61 92", Ink, width: 3);
        return neck + shadow + rubber + highlight + eyes + mouth;
    }
}
