using System.Buffers.Binary;
using System.IO.Compression;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Loads WOFF fonts, which are compressed OpenType fonts. They are decompressed here, since Skia cannot load them on Windows.
/// </summary>
static class WebFont
{
    const int WoffHeaderSize = 44;
    const int WoffEntrySize = 20;
    const int HeaderSize = 12;
    const int EntrySize = 16;

    /// <summary>Loads a font from the engine's embedded resources.</summary>
    /// <param name="name">Resource name without the extension.</param>
    public static SKTypeface Open(string name)
    {
        using var stream = typeof(WebFont).Assembly.GetManifestResourceStream(name + ".woff")!;
        byte[] woff = new byte[stream.Length];
        stream.ReadExactly(woff);
        using var data = SKData.CreateCopy(Unpack(woff));
        return SKTypeface.FromData(data);
    }

    /// <summary>Converts a WOFF font to an uncompressed OpenType font.</summary>
    internal static byte[] Unpack(ReadOnlySpan<byte> woff)
    {
        var flavor = woff[4..8];
        int tableCount = BinaryPrimitives.ReadUInt16BigEndian(woff[12..]);
        byte[] font = new byte[BinaryPrimitives.ReadInt32BigEndian(woff[16..])];
        flavor.CopyTo(font);
        WriteSearchFields(font.AsSpan(4), tableCount);

        int offset = HeaderSize + EntrySize * tableCount;
        for (int i = 0; i < tableCount; i++)
        {
            var woffEntry = woff.Slice(WoffHeaderSize + WoffEntrySize * i, WoffEntrySize);
            int woffOffset = BinaryPrimitives.ReadInt32BigEndian(woffEntry[4..]);
            int compressedLength = BinaryPrimitives.ReadInt32BigEndian(woffEntry[8..]);
            int length = BinaryPrimitives.ReadInt32BigEndian(woffEntry[12..]);
            var tag = woffEntry[..4];
            var checksum = woffEntry[16..];

            var entry = font.AsSpan(HeaderSize + EntrySize * i, EntrySize);
            tag.CopyTo(entry);
            checksum.CopyTo(entry[4..]);
            BinaryPrimitives.WriteInt32BigEndian(entry[8..], offset);
            BinaryPrimitives.WriteInt32BigEndian(entry[12..], length);
            Decompress(woff.Slice(woffOffset, compressedLength), font.AsSpan(offset, length));

            // Each table is aligned to four bytes.
            offset += length + 3 & ~3;
        }
        return font;
    }

    // Writes the number of tables, and the values searchRange, entrySelector and rangeShift, which are derived from it for a binary search.
    static void WriteSearchFields(Span<byte> header, int tableCount)
    {
        int entrySelector = BitOperations.Log2((uint)tableCount);
        int searchRange = EntrySize << entrySelector;
        BinaryPrimitives.WriteUInt16BigEndian(header, (ushort)tableCount);
        BinaryPrimitives.WriteUInt16BigEndian(header[2..], (ushort)searchRange);
        BinaryPrimitives.WriteUInt16BigEndian(header[4..], (ushort)entrySelector);
        BinaryPrimitives.WriteUInt16BigEndian(header[6..], (ushort)(EntrySize * tableCount - searchRange));
    }

    // Tables that compression would not make smaller are stored uncompressed.
    static void Decompress(ReadOnlySpan<byte> stored, Span<byte> table)
    {
        if (stored.Length == table.Length)
        {
            stored.CopyTo(table);
            return;
        }
        using var stream = new ZLibStream(new MemoryStream(stored.ToArray()), CompressionMode.Decompress);
        stream.ReadExactly(table);
    }
}
