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
        app.Server.announcements = NewsFeed.Announcements(checksum: checksum);
        app.Start();
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Warnings);
        Assert.False(Directory.Exists(Path.Combine(Files.DataFolder, "AnnouncementsImagesCacheRoot")));
        Assert.False(File.Exists(Path.Combine(Files.DataFolder, "outside")));
    }

    [Theory]
    [InlineData("MD5", true)]
    [InlineData("SHA1", true)]
    [InlineData("SHA256", true)]
    [InlineData("SHA256", false)]
    public void Image_is_shown_and_cached_only_if_its_checksum_matches(string algorithm, bool isCorrect)
    {
        byte[] hash = CryptographicOperations.HashData(new(algorithm), NewsServer.ReadPicture("icon", "TrainSetGo"));
        if (!isCorrect) hash[0]++;
        string checksum = Convert.ToHexStringLower(hash);
        app.Server.announcements = NewsFeed.Announcements(checksum: checksum);
        app.Start();
        Assert.Equal(isCorrect, NewsApp.IsSidePanelShown);
        Assert.Equal(isCorrect ? 0 : 1, app.Warnings.Count());
        Assert.Equal(isCorrect, File.Exists(Path.Combine(Files.DataFolder, $"AnnouncementsImagesCacheRoot/{checksum}")));
    }
}
