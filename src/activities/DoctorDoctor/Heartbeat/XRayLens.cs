using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Texture of the X-ray lens.</summary>
static class XRayLens
{
    /// <summary>Golden rim of the X-ray lens, with a red handle. Transparent inside.</summary>
    public static readonly Texture Picture = Render(512, CreateLens());

    static string CreateLens()
    {
        string handle = Line("M26 74 L8 92", "#B52A26", width: 12) + Line("M25 73 L8 90", "#EE4B3E", width: 9);
        string rim = Circle(50, 51, radius: 33, "none", attributes: "stroke='#D89A10' stroke-width='6'")
            + Circle(50, 50, radius: 33, "none", attributes: "stroke='#FFD22E' stroke-width='5'");
        string reflection = Line("M27 42 Q30 31 41 27", "#FFFFFF", width: 2, attributes: "opacity='.6'");
        return handle + rim + reflection;
    }
}
