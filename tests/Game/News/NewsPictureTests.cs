using System.Security.Cryptography;

namespace Toybox.Game.Tests;

public sealed class NewsPictureTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("../outside")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void Image_with_a_path_as_checksum_is_shown_but_not_cached(string checksum)
    {
        StartWithChecksum(checksum);

        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Warnings);
        Assert.False(Directory.Exists(NewsApp.PictureFolder));
        Assert.False(File.Exists(Path.Combine(Files.DataFolder, "outside")));
    }

    [Theory]
    [InlineData("MD5")]
    [InlineData("SHA1")]
    [InlineData("SHA256")]
    public void Image_with_a_correct_checksum_is_shown_and_cached(string algorithm)
    {
        string checksum = Convert.ToHexStringLower(HashPicture(algorithm));

        StartWithChecksum(checksum);

        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Warnings);
        Assert.True(IsCached(checksum));
    }

    [Fact]
    public void Image_with_a_wrong_checksum_is_neither_shown_nor_cached()
    {
        byte[] hash = HashPicture("SHA256");
        hash[0]++;
        string checksum = Convert.ToHexStringLower(hash);

        StartWithChecksum(checksum);

        Assert.False(NewsApp.IsSidePanelShown);
        Assert.Single(app.Warnings);
        Assert.False(IsCached(checksum));
    }

    static byte[] HashPicture(string algorithm) =>
        CryptographicOperations.HashData(new(algorithm), NewsServer.ReadPicture("icon", "TrainSetGo"));

    void StartWithChecksum(string checksum)
    {
        app.Server.announcements = NewsFeed.Announcements(checksum: checksum);
        app.Start();
    }

    static bool IsCached(string checksum) => File.Exists(NewsApp.GetPicturePath(checksum));
}
