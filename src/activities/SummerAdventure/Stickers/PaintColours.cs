using SkiaSharp;

namespace Mobbi.SummerAdventure;

static class PaintColours
{
    /// <summary>Converts a colour to an <see cref="SKColor"/>.</summary>
    /// <param name="opacity">Opacity from 0 to 1.</param>
    public static SKColor ToSkColor(this Colour colour, float opacity = 1) =>
        new(colour.Red, colour.Green, colour.Blue, (byte)(255 * opacity));
}
