namespace Toybox;

/// <summary>East Asian font family with a regular and a bold face. The font files are large, so each is loaded only on first use.</summary>
sealed class FontFamily(string regularFile, string boldFile, float regularStroke, float boldStroke)
{
    readonly Lazy<FontFace> regular = new(() => new(EmbeddedFont.Load(regularFile), isBold: false, regularStroke));
    readonly Lazy<FontFace> bold = new(() => new(EmbeddedFont.Load(boldFile), isBold: true, boldStroke));

    /// <summary>Returns the regular or the bold face.</summary>
    public FontFace GetFace(bool isBold) => (isBold ? bold : regular).Value;
}
