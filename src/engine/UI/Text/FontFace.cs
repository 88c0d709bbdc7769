using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Toybox;

/// <summary>Font face from a single font file, with its character set, glyph outlines and text shaping tables.</summary>
sealed class FontFace : ISharedOnCopy
{
    /// <summary>Font units per em, the unit of shaping results and outlines.</summary>
    public const int UnitsPerEm = 1000;

    readonly SKTypeface typeface;
    readonly SKFont outlineFont;
    readonly HarfBuzzSharp.Face face;

    /// <summary>Creates a font face from a loaded typeface.</summary>
    /// <param name="isBold">Whether the font face is used for bold text.</param>
    /// <param name="boldStrokeWidth">Stroke width for synthetic bold, as a fraction of the font size. 0 for no additional stroke.</param>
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

    /// <summary>Font for text shaping. Not thread-safe: lock this face while using it.</summary>
    public Font Shaper { get; }

    /// <summary>Whether the font face is used for bold text.</summary>
    public bool IsBold { get; }

    /// <summary>Stroke width for synthetic bold, as a fraction of the font size.</summary>
    public float BoldStrokeWidth { get; }

    /// <summary>Cap height (height of capital letters), as a fraction of the font size.</summary>
    public float CapHeight => outlineFont.Metrics.CapHeight / UnitsPerEm;

    /// <summary>Whether the font has a glyph for a character.</summary>
    public bool HasGlyph(int codePoint) => outlineFont.GetGlyph(codePoint) != 0;

    /// <summary>
    /// Returns a glyph outline in font units, with the y axis pointing down from the baseline, or null for an empty glyph such as a space.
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
