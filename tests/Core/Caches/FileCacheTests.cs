using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class FileCacheTests
{
    readonly string folder = Path.Combine(Files.DataFolder, "icons", "small");

    [Fact]
    public void Folder_is_created_only_when_a_file_is_added()
    {
        var files = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        Assert.False(files.TryGet(1, out _));
        files.Remove(1);
        files.Prune(0);
        Assert.False(Directory.Exists(folder));

        files.Add(7, [7]);
        Assert.Single(Directory.GetFiles(folder));
    }

    [Fact]
    public void Deleted_folder_is_created_again()
    {
        var files = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        files.Add(7, [7]);
        Directory.Delete(folder, recursive: true);

        files.Add(7, [7]);

        Assert.Single(Directory.GetFiles(folder));
    }

    [Fact]
    public void Pruning_to_a_negative_number_deletes_all_files()
    {
        var files = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        files.Add(7, [7]);

        files.Prune(-1);

        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void Least_recently_read_files_are_deleted_first()
    {
        var files = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        int[] accessDays = [3, 4, 5, 1, 2];
        for (int key = 0; key < accessDays.Length; key++)
        {
            files.Add(key, [(byte)key]);
            File.SetLastAccessTimeUtc(Path.Combine(folder, $"{key}.png"), new DateTime(2020, 1, accessDays[key]));
        }

        var reopenedFiles = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        reopenedFiles.Prune(3);

        Assert.Equal(["0.png", "1.png", "2.png"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        Assert.True(reopenedFiles.TryGet(2, out byte[]? data));
        Assert.Equal([2], data);
    }

    [Theory]
    [InlineData("../a")]
    [InlineData("b/../../a")]
    [InlineData("/tmp/a")]
    [InlineData("../small-2/a")]
    public void Keys_cannot_lead_out_of_the_folder(string key)
    {
        var files = BaseCaches.FileSystem<string>(folder);
        Assert.Throws<ArgumentException>(() => files.Add(key, [1]));
        Assert.Throws<ArgumentException>(() => files.TryGet(key, out _));
        Assert.Throws<ArgumentException>(() => files.Remove(key));
        Assert.False(Directory.Exists(folder));
    }
}
