using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the clipboard.</summary>
static class ClipboardArt
{
    /// <summary>Wooden clipboard with an empty sheet of paper.</summary>
    public static readonly Texture Board = Render(640, CreateBoard(), height: 158);

    /// <summary>The doctor's signature.</summary>
    public static readonly Texture Signature = Render(384,
        Line("M4 22 Q8 0 13 6 L14 24 Q20 8 24 23 Q30 0 34 14 T44 16 T54 15 T64 17 Q74 4 72 16 T96 12", "#1F64C4", width: 3), height: 30);

    /// <summary>Green tick for a completed medical check.</summary>
    public static readonly Texture Tick =
        Render(160, Circle(50, 50, radius: 48, "#3FB36A") + Line("M27 52 L44 69 L74 33", Milk, width: 13));

    static string CreateBoard()
    {
        string shadow = Rectangle(1, 8, width: 99, height: 150, cornerRadius: 7, "#000000", attributes: "opacity='.18'");
        string wood = Rectangle(0, 6, width: 98, height: 150, cornerRadius: 7, "#B9773C")
            + Rectangle(1, 6, width: 96, height: 148, cornerRadius: 6, "#DDA05C");
        string paper = Rectangle(7, 15, width: 84, height: 134, cornerRadius: 2, Milk);
        string ring = Rectangle(38, 0, width: 22, height: 14, cornerRadius: 7, "#8FA3B8") + Circle(49, 5, radius: 2, Milk);
        string clip = Rectangle(27, 8, width: 44, height: 11, cornerRadius: 4, "#7489A0")
            + Rectangle(27, 7, width: 44, height: 10, cornerRadius: 4, "#B4C4D6");
        string signatureLine = Line("M36 144 H84", "#C9CFDD", width: 1);
        string heart = Heart(20, 138, size: 13, "#FF9DB8");
        return shadow + wood + paper + ring + clip + signatureLine + heart;
    }
}
