using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the eye test.</summary>
static class EyeTestArt
{
    /// <summary>Open eye, for the eye test's entry on the clipboard.</summary>
    public static readonly Texture Eye = Render(192, CreateEye());

    /// <summary>Speech bubble for the icon that the player has to find.</summary>
    public static readonly Texture SpeechBubble = Render(384,
        FilledPath("M80 38 L99 52 L80 64Z", Milk)
        + Circle(45, 50, radius: 44, Milk)
        + Circle(45, 50, radius: 39, "none", attributes: "stroke='#FFD22E' stroke-width='3'"));

    static string CreateEye()
    {
        string eyeball = FilledPath("M3 52 Q50 -2 97 52 Q50 98 3 52Z", "#FFFFFF", $"stroke='{Ink}' stroke-width='4'");
        string iris = Circle(50, 50, radius: 21, "#149AA0") + Circle(50, 50, radius: 11, Ink) + Circle(57, 42, radius: 5, "#FFFFFF");
        string lashes = Line("M24 32 L17 21 M50 24 V11 M76 32 L83 21", Ink, width: 4);
        return eyeball + iris + lashes;
    }
}
