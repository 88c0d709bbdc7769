using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Toybox;

/// <summary>One font file: which characters it has, how they follow one another, and their outlines.</summary>
sealed class FontFace : IShared
{
    /// <summary>Shaping counts in thousandths of the letters' size.</summary>
    public const int Unit = 1000;

    readonly SKTypeface typeface;
    readonly SKFont outlines;
    readonly HarfBuzzSharp.Face tables;

    /// <param name="thickened">For bold text where a font has one weight only: how much to add, as a share of the size.</param>
    public FontFace(SKTypeface typeface, float thickened = 0)
    {
        this.typeface = typeface;
        BoldStrokeWidth = thickened;
        outlines = new(typeface, Unit) { Hinting = SKFontHinting.None, LinearMetrics = true };
        tables = new(Table) { UnitsPerEm = typeface.UnitsPerEm };
        Shaper = new(tables);
        Shaper.SetScale(Unit, Unit);
        Shaper.SetFunctionsOpenType();
    }

    public Font Shaper { get; }

    public float BoldStrokeWidth { get; }

    public float CapHeight => outlines.Metrics.CapHeight / Unit;

    public bool Has(int character) => outlines.GetGlyph(character) != 0;

    /// <summary>In thousandths of the size, from the baseline downwards. Spaces have none.</summary>
    public SKPath? Outline(ushort glyph) => outlines.GetGlyphPath(glyph);

    Blob Table(HarfBuzzSharp.Face face, Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var data)) return Blob.Empty;
        var room = Marshal.AllocHGlobal(data.Length);
        Marshal.Copy(data, 0, room, data.Length);
        return new(room, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(room));
    }
}
