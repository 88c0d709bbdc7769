using static Toybox.Toys.Practices.TreatmentArt;
using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AtTheVet;

/// <summary>Textures for the vet's treatment room: suitcase of remedies, table, ice packs and visible ailments.</summary>
static class TreatmentRoomArt
{
    const string CaseRed = "#E0403A";
    const string CaseShadow = "#9E231F";

    /// <summary>Number of compartments in the vet's suitcase, one per remedy.</summary>
    public const int CompartmentCount = 5;

    /// <summary>
    /// Texture of the open suitcase, with a remedy in each of its five compartments. The compartments are 19 SVG units apart.
    /// </summary>
    public static readonly Texture Suitcase = Render(1536, CreateLid() + CreateCase() + CreateCompartments(), height: 38);

    public static readonly Texture Table = Render(512,
        Rectangle(0, 0, width: 100, height: 16, cornerRadius: 0, "#E4F4F6")
        + Rectangle(0, 0, width: 100, height: 1, cornerRadius: 0, "#FFFFFF")
        + Rectangle(0, 15, width: 100, height: 1, cornerRadius: 0, "#A9D8CC"),
        height: 16);

    /// <summary>Texture of a bump on a pet's head.</summary>
    public static readonly Texture Bump = Render(256,
        FilledPath("M12 74 Q4 14 50 10 Q96 14 88 74 Q50 98 12 74Z", "#FF7F8C")
        + FilledPath("M24 66 Q22 24 52 20 Q30 36 34 70Z", "#FFB8BC")
        + FilledPath("M12 74 Q50 98 88 74 Q50 84 12 74Z", "#F0647A"));

    /// <summary>Star texture that marks the bump on a pet's head as sore.</summary>
    public static readonly Texture SoreBump = Render(192,
        FilledPath("M50 4 L61 34 L94 34 L68 55 L78 88 L50 68 L22 88 L32 55 L6 34 L39 34Z", "#FFD22E", $"stroke='{Milk}' stroke-width='4'"));

    /// <summary>Ice texture, shown on a pet's bump after treatment with an ice pack.</summary>
    public static readonly Texture IceMark = Render(256,
        FilledPath("M50 6 Q92 8 94 50 Q92 92 50 94 Q8 92 6 50 Q8 8 50 6Z", "#BFEBFF", attributes: "opacity='.85'")
        + Line("M50 24 V76 M28 37 L72 63 M28 63 L72 37", "#FFFFFF", width: 6));

    /// <summary>Texture of a pet's tongue with a sore on it.</summary>
    public static readonly Texture Tongue =
        Render(128, FilledPath("M20 14 Q50 4 80 14 Q88 70 50 92 Q12 70 20 14Z", "#FF7F96") + Line("M50 22 V60", "#E0607C", width: 5));

    /// <summary>Creates an ice pack texture in the given colour.</summary>
    public static Texture CreateIcePack(Colour colour) => Render(256,
        Rectangle(34, 4, width: 32, height: 16, cornerRadius: 5, "#FFFFFF", attributes: "stroke='#9FB0C8' stroke-width='3'")
        + FilledPath("M34 20 H66 Q70 30 82 38 Q98 56 88 78 Q74 96 50 96 Q26 96 12 78 Q2 56 18 38 Q30 30 34 20Z",
            ToHex(colour), attributes: "stroke='#FFFFFF' stroke-width='4'")
        + Line("M50 40 V80 M33 50 L67 70 M33 70 L67 50", "#FFFFFF", width: 6));

    /// <summary>Creates the texture of a sticking plaster with a paw print, in the given colour.</summary>
    public static Texture CreatePlaster(Colour colour) => TreatmentArt.CreatePlaster(colour, DrawPawPrint(50, 51, size: 22, CaseRed));

    /// <summary>Returns the SVG markup for a paw print.</summary>
    /// <param name="x">X coordinate of the centre.</param>
    /// <param name="y">Y coordinate of the centre.</param>
    public static string DrawPawPrint(int x, int y, int size, string colour) =>
        FormattableString.Invariant($"<g transform='translate({x} {y}) scale({size / 100f})'>")
        + $"<g fill='{colour}'><ellipse cx='0' cy='20' rx='30' ry='25'/>"
        + $"<ellipse cx='-36' cy='-10' rx='12' ry='17'/><ellipse cx='-13' cy='-32' rx='12' ry='18'/>"
        + "<ellipse cx='13' cy='-32' rx='12' ry='18'/><ellipse cx='36' cy='-10' rx='12' ry='17'/></g></g>";

    // Returns the SVG elements of the suitcase's lid, which is decorated with paw prints.
    static string CreateLid()
    {
        const int PawCount = 5;
        var pawPrints = Enumerable.Range(0, PawCount).Select(static i => DrawPawPrint(18 + 16 * i, i % 2 == 0 ? 7 : 6, size: 7, "#F8B48C"));
        return Rectangle(7, 0, width: 86, height: 18, cornerRadius: 5, CaseShadow)
            + Rectangle(8, 1, width: 84, height: 17, cornerRadius: 4, "#D63A34")
            + Rectangle(11, 3, width: 78, height: 12, cornerRadius: 2, "#FFE3C8")
            + string.Concat(pawPrints);
    }

    static string CreateCase() =>
        Rectangle(1, 12, width: 98, height: 26, cornerRadius: 4, CaseShadow)
        + Rectangle(0, 10, width: 100, height: 26, cornerRadius: 4, CaseRed)
        + Rectangle(1, 11, width: 98, height: 2, cornerRadius: 1, "#F2675E");

    static string CreateCompartments() => string.Concat(Enumerable.Range(0, CompartmentCount).Select(CreateCompartment));

    static string CreateCompartment(int index)
    {
        int x = 3 + 19 * index;
        return Rectangle(x, 14, width: 18, height: 18, cornerRadius: 3, "#B52A26")
            + Rectangle(x, 15, width: 18, height: 17, cornerRadius: 3, "#FFF1E0");
    }
}
