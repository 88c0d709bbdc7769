using SkiaSharp;

namespace Toybox;

/// <summary>Loads the engine's embedded fonts. They are uncompressed TrueType files, since Skia cannot load web fonts on Windows.</summary>
static class EmbeddedFont
{
    /// <summary>Loads a font from the engine's embedded resources.</summary>
    /// <param name="name">Resource name without the extension.</param>
    public static SKTypeface Load(string name)
    {
        using var stream = typeof(EmbeddedFont).Assembly.GetManifestResourceStream(name + ".ttf")!;
        using var data = SKData.Create(stream);
        return SKTypeface.FromData(data);
    }
}
