namespace Toybox;

/// <summary>
/// East Asian font family with a regular and a bold font. The font files are large, so each one is only loaded on first use.
/// </summary>
sealed class FontFamily(string regularFile, string boldFile, float regularStroke, float boldStroke)
{
    readonly Lazy<FontFace> regular = new(() => new(EmbeddedFont.Load(regularFile), isBold: false, regularStroke));
    readonly Lazy<FontFace> bold = new(() => new(EmbeddedFont.Load(boldFile), isBold: true, boldStroke));

    /// <summary>Returns the regular or the bold font.</summary>
    public FontFace GetFace(bool isBold) => (isBold ? bold : regular).Value;
}
