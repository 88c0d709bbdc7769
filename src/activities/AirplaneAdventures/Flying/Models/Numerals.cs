using SkiaSharp;

namespace Mobbi.AirplaneAdventures;

/// <summary>Textures of the numbers 1 to 10, drawn on top of a star.</summary>
static class Numerals
{
    const float DigitScale = .76f;
    const float DigitSpacing = 64;

    // SVG paths of the digits 0 to 9, each 60 units wide and 100 units high.
    static readonly string[] digits =
    [
        "M30 4 C66 4 66 96 30 96 C-6 96 -6 4 30 4 Z",
        "M12 24 L36 4 V96",
        "M6 26 C8 -4 56 -2 54 28 C52 50 14 68 6 96 H56",
        "M8 14 C30 -6 62 10 50 34 C44 45 34 47 24 47 C70 46 62 100 26 96 Q12 94 5 84",
        "M44 96 V4 L2 68 H60",
        "M52 4 H13 L8 46 C66 24 72 100 26 96 Q12 94 5 85",
        "M46 5 C0 10 -8 96 30 96 C64 96 64 42 31 42 C18 42 8 52 6 64",
        "M5 4 H56 L22 96",
        "M30 46 C-2 40 2 4 30 4 C58 4 62 40 30 46 C-6 52 -2 96 30 96 C62 96 66 52 30 46",
        "M14 95 C60 90 68 4 30 4 C-4 4 -4 58 29 58 C42 58 52 48 54 36",
    ];

    /// <summary>Textures of the numbers 1 to 10, in ascending order.</summary>
    public static readonly Texture[] Textures = [.. Enumerable.Range(1, 10).Select(DrawNumeral)];

    static Texture DrawNumeral(int number) => Texture.FromDrawing(width: 384, height: 384, canvas =>
    {
        const float Top = 94;
        const float SingleDigitLeft = 105;
        const float TwoDigitsLeft = 78;
        string text = $"{number}";
        float left = text.Length == 1 ? SingleDigitLeft : TwoDigitsLeft;
        // All positions are relative to a texture that is 256 pixels wide.
        canvas.Scale(1.5f);
        canvas.Translate(left, Top);
        canvas.Scale(DigitScale);
        foreach (char digit in text)
        {
            DrawDigit(canvas, digits[digit - '0']);
            canvas.Translate(DigitSpacing, 0);
        }
    });

    // Draws a digit with a white outline.
    static void DrawDigit(SKCanvas canvas, string path)
    {
        canvas.StrokePath(path, Palette.Milk, width: 31);
        canvas.StrokePath(path, Palette.Berry, width: 21);
    }
}
