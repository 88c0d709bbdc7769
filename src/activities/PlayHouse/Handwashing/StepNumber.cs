using static Mobbi.PlayHouse.PictureCanvas;

namespace Mobbi.PlayHouse;

/// <summary>Creates the textures of the step numbers in the hand-washing game: a digit on a round badge.</summary>
static class StepNumber
{
    const uint White = 0xFFFFFFFF;
    const uint ActiveColour = 0xFFFF7A3C;
    const uint InactiveColour = 0xFF3A78B8;

    /// <summary>SVG path data of the digits from 1 to 5.</summary>
    static readonly string[] digits =
    [
        "M41 38 L53 29 L53 71",
        "M37 39 C39 24 64 25 63 41 C62 52 44 58 37 70 L64 70",
        "M38 35 C48 22 72 34 50 48 C74 52 58 82 37 65",
        "M57 71 L57 29 L34 58 L67 58",
        "M62 30 L42 30 L40 48 C72 38 70 84 37 67",
    ];

    public static Texture CreateActive(int number) => CreateTexture(number, ActiveColour);

    static Texture CreateTexture(int number, uint discColour) => CreatePicture(128, canvas =>
    {
        canvas.FillCircle(50, 50, radius: 47, discColour);
        canvas.StrokePath(digits[number - 1], White, width: 11);
    });

    public static Texture CreateInactive(int number) => CreateTexture(number, InactiveColour);
}
