namespace Toybox.Engine.Tests;

public sealed class BundleTests
{
    [Fact]
    public void Packaged_bundle_needs_no_download()
    {
        Bundles.Add(new("Packaged"));
        Assert.Equal(0, Bundles.GetDownloadSize("Packaged"));

        var download = Bundles.Download("Packaged");
        Assert.True(download.IsDone);
        Assert.True(download.HasSucceeded);
        Assert.Equal(1, download.Progress);
    }

    [Fact]
    public void Unknown_bundle_cannot_be_downloaded()
    {
        Assert.Throws<KeyNotFoundException>(() => Bundles.GetDownloadSize("Unknown"));
        Assert.IsType<KeyNotFoundException>(Bundles.Download("Unknown").Error);
    }

    [Theory]
    [InlineData("../song.ogg", null)]
    [InlineData("/etc/song.ogg", null)]
    [InlineData("a/../../song.ogg", null)]
    [InlineData("a\\..\\song.ogg", null)]
    [InlineData("c:/song.ogg", null)]
    [InlineData("song.ogg", "../../../../../../../../../../../../../../../../../../etc/passwd")]
    public void File_names_cannot_lead_out_of_the_folder(string name, string? hash)
    {
        var file = new BundleFile(name, Size: 3, hash ?? new string('a', 64));
        Assert.Throws<ArgumentException>(() => Bundles.Add(new("Bad", Source: "http://127.0.0.1/", file)));
    }
}
