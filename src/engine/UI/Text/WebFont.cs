using System.Buffers.Binary;
using System.IO.Compression;
using SkiaSharp;

namespace Toybox;

/// <summary>Opens fonts that are packed for the web (WOFF). They are unpacked first, for Windows does not read them as they are.</summary>
static class WebFont
{
    const int HeaderSize = 44, EntrySize = 20;

    /// <param name="name">Of a resource of the engine, without its ending.</param>
    public static SKTypeface Open(string name)
    {
        using var stream = typeof(WebFont).Assembly.GetManifestResourceStream(name + ".woff")!;
        byte[] packed = new byte[stream.Length];
        stream.ReadExactly(packed);
        using var data = SKData.CreateCopy(Unpack(packed));
        return SKTypeface.FromData(data);
    }

    /// <summary>The same tables as a plain font file, which begins with a list of them.</summary>
    internal static byte[] Unpack(ReadOnlySpan<byte> packed)
    {
        int tables = BinaryPrimitives.ReadUInt16BigEndian(packed[12..]), start = 12 + 16 * tables, power = BitOperations.Log2((uint)tables);
        byte[] font = new byte[BinaryPrimitives.ReadInt32BigEndian(packed[16..])];
        packed[4..8].CopyTo(font);
        // For readers that halve the list again and again.
        int[] search = [tables, 16 << power, power, 16 * tables - (16 << power)];
        for (int i = 0; i < search.Length; i++) BinaryPrimitives.WriteUInt16BigEndian(font.AsSpan(4 + 2 * i), (ushort)search[i]);
        for (int i = 0; i < tables; i++)
        {
            var entry = packed.Slice(HeaderSize + EntrySize * i, EntrySize);
            int from = BinaryPrimitives.ReadInt32BigEndian(entry[4..]), small = BinaryPrimitives.ReadInt32BigEndian(entry[8..]),
                length = BinaryPrimitives.ReadInt32BigEndian(entry[12..]);
            var listed = font.AsSpan(12 + 16 * i, 16);
            entry[..4].CopyTo(listed);
            entry[16..].CopyTo(listed[4..]);
            BinaryPrimitives.WriteInt32BigEndian(listed[8..], start);
            BinaryPrimitives.WriteInt32BigEndian(listed[12..], length);
            var table = packed.Slice(from, small);
            if (small == length) table.CopyTo(font.AsSpan(start));
            else
            {
                using var unpacking = new ZLibStream(new MemoryStream(table.ToArray()), CompressionMode.Decompress);
                unpacking.ReadExactly(font, start, length);
            }
            // Each begins at a multiple of four.
            start += length + 3 & ~3;
        }
        return font;
    }
}
