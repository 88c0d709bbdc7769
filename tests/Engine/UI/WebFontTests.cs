using System.Buffers.Binary;

namespace Toybox.Engine.Tests;

public sealed class WebFontTests
{
    [Fact]
    public void Every_font_is_unpacked_into_a_plain_one_whose_tables_are_whole()
    {
        var engine = typeof(World).Assembly;
        foreach (string name in engine.GetManifestResourceNames().Where(name => name.EndsWith(".woff", StringComparison.Ordinal)))
        {
            var packed = new MemoryStream();
            engine.GetManifestResourceStream(name)!.CopyTo(packed);
            ReadOnlySpan<byte> font = WebFont.Unpack(packed.ToArray());
            Assert.Equal([0, 1, 0, 0], font[..4].ToArray());
            for (int i = 0; i < font[5]; i++)
            {
                var listed = font.Slice(12 + 16 * i, 16);
                // That one holds the sum of the whole file.
                if (listed[..4].SequenceEqual("head"u8)) continue;
                uint sum = 0;
                int start = BinaryPrimitives.ReadInt32BigEndian(listed[8..]), length = BinaryPrimitives.ReadInt32BigEndian(listed[12..]);
                for (int at = start; at < start + length; at += 4) sum += BinaryPrimitives.ReadUInt32BigEndian(font[at..]);
                Assert.True(sum == BinaryPrimitives.ReadUInt32BigEndian(listed[4..]), $"{name}, table {i}");
            }
        }
    }
}
