using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the hearing test.</summary>
static class HearingArt
{
    const string SkyBlue = "#78C8F0";
    const string CloudBlue = "#B2E0F7";
    const string NotePurple = "#7B4BA6";

    /// <summary>Ear, for the hearing test's entry on the clipboard.</summary>
    public static readonly Texture Ear = Render(192,
        FilledPath("M22 42 C16 -6 88 -6 82 42 C80 62 62 66 58 82 C52 102 24 98 24 76Z", "#E8A574")
        + Line("M36 38 C38 14 70 16 68 40 Q66 50 56 56 M38 46 Q54 50 40 68", "#B8703F", width: 6));

    /// <summary>Musical notes on a yellow disc, for the sound cards.</summary>
    public static readonly Texture Note = Render(256, CreateNote());

    /// <summary>Meadow in the background of the hearing test.</summary>
    public static readonly Texture Meadow = Render(640, CreateMeadow(), height: 138);

    static string CreateNote()
    {
        string background = Circle(50, 50, radius: 49, "#FFE27A");
        string stems = Line("M41 68 V28 L72 21 V61", NotePurple, width: 6);
        string beam = Line("M42 33 L71 26", NotePurple, width: 11);
        string heads = Circle(32, 69, radius: 12, NotePurple) + Circle(63, 62, radius: 12, NotePurple);
        return background + stems + beam + heads;
    }

    static string CreateMeadow()
    {
        string sky = Rectangle(0, 0, width: 100, height: 138, cornerRadius: 0, SkyBlue);
        string sun = Circle(88, 14, radius: 9, "#FFE27A");
        string cloud = Circle(16, 30, radius: 9, CloudBlue)
            + Circle(30, 27, radius: 13, CloudBlue)
            + Circle(50, 25, radius: 15, CloudBlue)
            + Circle(70, 27, radius: 13, CloudBlue)
            + Circle(84, 31, radius: 9, CloudBlue)
            + Rectangle(12, 27, width: 76, height: 13, cornerRadius: 6, CloudBlue);
        string hills = FilledPath("M0 74 Q26 56 52 68 Q76 58 100 68 V138 H0Z", "#A6DB7C")
            + FilledPath("M0 92 Q40 74 100 88 V138 H0Z", "#86CB62");
        string house = FilledPath("M62 68 V56 L71 48 L80 56 V68Z", "#E4573D")
            + Line("M60 57 L71 47 L82 57", "#FFF6E4", width: 3)
            + Rectangle(68, 59, width: 6, height: 9, cornerRadius: 1, "#FFF6E4");
        string fence = Line("M4 76 V86 M16 75 V85 M28 73 V83 M40 72 V82 M0 79 Q22 77 46 75", "#FFF6E4", width: 2);
        string flowers = CreateFlower(9, 126)
            + CreateFlower(26, 130)
            + CreateFlower(47, 125)
            + CreateFlower(66, 131)
            + CreateFlower(86, 126);
        return sky + sun + cloud + hills + house + fence + flowers;
    }

    static string CreateFlower(int x, int y) => Circle(x - 2, y, radius: 2, "#FFFFFF") + Circle(x + 2, y, radius: 2, "#FFFFFF")
        + Circle(x, y - 2, radius: 2, "#FFFFFF") + Circle(x, y + 2, radius: 2, "#FFFFFF") + Circle(x, y, radius: 1, "#FFB02E");
}
