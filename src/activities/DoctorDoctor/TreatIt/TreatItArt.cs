using static Toybox.Toys.Practices.TreatmentArt;
using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the treatment room: the doctor's medical case, bandages, and the icon for a broken bone.</summary>
static class TreatItArt
{
    /// <summary>The doctor's open medical case, with five compartments.</summary>
    public static readonly Texture Case = Render(1536,
        Rectangle(1, 2, width: 98, height: 30, cornerRadius: 4, "#9E231F") + Rectangle(0, 0, width: 100, height: 30, cornerRadius: 4,
            "#E0403A") + Rectangle(2, 2, width: 96, height: 20, cornerRadius: 3, "#B52A26") + string.Concat(Enumerable.Range(0, 5)
                .Select(static i => Rectangle(3 + 19 * i, 3, width: 18, height: 18, cornerRadius: 2, "#FFF1E0"))), height: 24);

    /// <summary>Icon for a broken arm or leg: a lightning bolt on a purple circle.</summary>
    public static readonly Texture Break = Render(192, Circle(50, 50, radius: 34, "#9B62D8", attributes: "opacity='.8'")
        + FilledPath("M56 12 L32 52 H48 L42 88 L70 42 H53Z", "#FFD22E", $"stroke='{Milk}' stroke-width='3'")
        + Line("M12 26 L4 20 M88 26 L96 20 M12 76 L4 82 M88 76 L96 82", "#E0403A", width: 6));

    /// <summary>Bandage around an arm or leg.</summary>
    public static readonly Texture Wrap =
        Render(256, Rectangle(8, 16, width: 84, height: 68, cornerRadius: 18, "#FFFFFF", attributes: "stroke='#C8D2E0' stroke-width='3'")
            + Line("M12 40 L88 30 M10 54 L90 58 M14 74 L88 66", "#C8D2E0", width: 3) + Heart(50, 48, size: 30, "#FF6A80"));

    /// <summary>Creates the texture of a rolled-up bandage.</summary>
    public static Texture CreateBandageRoll(Colour colour) => Render(256,
        Rectangle(40, 58, width: 56, height: 26, cornerRadius: 4, ToHex(colour), attributes: "stroke='#9FB0C8' stroke-width='3'")
        + Circle(42, 50, radius: 34, ToHex(colour), attributes: "stroke='#9FB0C8' stroke-width='3'")
        + Line("M42 50 a5 5 0 0 1 9 3 a11 11 0 0 1 -21 -3 a17 17 0 0 1 33 0 a22 22 0 0 1 -21 23", "#9FB0C8", width: 3)
        + Heart(82, 71, size: 16, "#FF6A80"));
}
