using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Toybox;

/// <summary>A font file. Provides its characters, glyph outlines and the tables for text shaping.</summary>
sealed class FontFace : ISharedOnCopy
{
    /// <summary>Font units per em. Shaping results and outlines use this unit.</summary>
    public const int UnitsPerEm = 1000;

    readonly SKTypeface typeface;
    readonly SKFont outlineFont;
    readonly HarfBuzzSharp.Face face;

    /// <summary>Creates a font face from a loaded typeface.</summary>
    /// <param name="isBold">Whether the font face is used for bold text.</param>
    /// <param name="boldStrokeWidth">Width of an outline that makes a regular typeface look bold, as a fraction of the font size.</param>
    public FontFace(SKTypeface typeface, bool isBold, float boldStrokeWidth = 0)
    {
        this.typeface = typeface;
        IsBold = isBold;
        BoldStrokeWidth = boldStrokeWidth;
        outlineFont = new(typeface, UnitsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true };
        face = new(GetTable) { UnitsPerEm = typeface.UnitsPerEm };
        Shaper = new(face);
        Shaper.SetScale(UnitsPerEm, UnitsPerEm);
        Shaper.SetFunctionsOpenType();
    }

    /// <summary>Font for text shaping. It is not thread-safe, so lock this face while using it.</summary>
    public Font Shaper { get; }

    /// <summary>Whether the font face is used for bold text.</summary>
    public bool IsBold { get; }

    /// <summary>Width of an additional stroke that makes the letters bolder, as a fraction of the font size.</summary>
    public float BoldStrokeWidth { get; }

    /// <summary>Height of capital letters, as a fraction of the font size.</summary>
    public float CapHeight => outlineFont.Metrics.CapHeight / UnitsPerEm;

    /// <summary>Whether the font contains a character.</summary>
    public bool HasGlyph(int codePoint) => outlineFont.GetGlyph(codePoint) != 0;

    /// <summary>
    /// Returns the outline of a glyph in font units, with the y axis pointing down from the baseline. Returns null for empty glyphs such as
    /// spaces.
    /// </summary>
    public SKPath? GetOutline(ushort glyph) => outlineFont.GetGlyphPath(glyph);

    Blob GetTable(HarfBuzzSharp.Face _, Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var data)) return Blob.Empty;
        var memory = Marshal.AllocHGlobal(data.Length);
        Marshal.Copy(data, 0, memory, data.Length);
        return new(memory, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }
}
