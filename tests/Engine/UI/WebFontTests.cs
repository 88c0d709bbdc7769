using System.Buffers.Binary;

namespace Toybox.Engine.Tests;

public sealed class WebFontTests
{
    [Fact]
    public void Every_font_is_decompressed_with_valid_table_checksums()
    {
        var engine = typeof(World).Assembly;
        foreach (string name in engine.GetManifestResourceNames().Where(name => name.EndsWith(".woff", StringComparison.Ordinal)))
        {
            var woff = new MemoryStream();
            engine.GetManifestResourceStream(name)!.CopyTo(woff);
            AssertHasValidChecksums(name, WebFont.Unpack(woff.ToArray()));
        }
    }

    static void AssertHasValidChecksums(string name, ReadOnlySpan<byte> font)
    {
        const int HeaderSize = 12;
        const int TableEntrySize = 16;
        Assert.Equal([0, 1, 0, 0], font[..4].ToArray());
        int tableCount = BinaryPrimitives.ReadUInt16BigEndian(font[4..]);
        for (int i = 0; i < tableCount; i++)
        {
            var entry = font.Slice(HeaderSize + i * TableEntrySize, TableEntrySize);
            // The checksum of this table excludes one of its fields.
            if (entry[..4].SequenceEqual("head"u8)) continue;
            uint expectedChecksum = BinaryPrimitives.ReadUInt32BigEndian(entry[4..]);
            int start = BinaryPrimitives.ReadInt32BigEndian(entry[8..]);
            int length = BinaryPrimitives.ReadInt32BigEndian(entry[12..]);

            uint checksum = 0;
            for (int offset = start; offset < start + length; offset += 4)
                checksum += BinaryPrimitives.ReadUInt32BigEndian(font[offset..]);

            Assert.True(checksum == expectedChecksum, $"{name}, table {i}");
        }
    }
}
