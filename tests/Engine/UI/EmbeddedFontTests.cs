namespace Toybox.Engine.Tests;

public sealed class EmbeddedFontTests
{
    // Skia loads compressed web fonts on Linux, but not on Windows.
    [Fact]
    public void Every_font_is_an_uncompressed_TrueType_file()
    {
        var engine = typeof(World).Assembly;
        string[] names = [.. engine.GetManifestResourceNames().Where(name => name.EndsWith(".ttf", StringComparison.Ordinal))];
        Assert.NotEmpty(names);
        Assert.All(names, name =>
        {
            byte[] signature = new byte[4];
            engine.GetManifestResourceStream(name)!.ReadExactly(signature);
            Assert.Equal([0, 1, 0, 0], signature);
        });
    }
}
