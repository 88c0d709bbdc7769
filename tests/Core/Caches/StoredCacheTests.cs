using Quillmark.Caches;

namespace Toybox.Core.Tests;

public sealed class StoredCacheTests : IDisposable
{
    readonly string folder = Path.Combine(Directory.CreateTempSubdirectory("cache-").FullName, "icons", "small");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(Path.GetDirectoryName(folder))!, recursive: true);

    [Fact]
    public void Folder_is_created_with_the_first_file()
    {
        var files = BaseCaches.FileSystem<int>(folder, key => $"{key}.png");
        Assert.False(files.TryGet(1, out _));

        files.Remove(1);
        files.Prune(0);
        Assert.False(Directory.Exists(folder));

        files.Add(7, [7]);
        Directory.Delete(folder, recursive: true);
        files.Add(7, [7]);
        Assert.Single(Directory.GetFiles(folder));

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

    [Fact]
    public void Texts_are_stored_in_the_order_of_their_last_use()
    {
        var texts = BaseCaches.Preferences("texts");
        foreach (string key in new[] { "a", "b", "c" }) texts.Add(key, $"<{key}>");
        Assert.True(texts.TryGet("a", out _));

        texts.Prune(2);

        Assert.Equal("""["texts_c","texts_a"]""", Preferences.GetString("texts__meta"));
        Assert.Equal("<a>", Preferences.GetString("texts_a"));
        Assert.False(Preferences.Has("texts_b"));
    }

    [Fact]
    public void Texts_are_found_even_if_the_list_of_their_keys_is_damaged()
    {
        BaseCaches.Preferences("texts").Add("c", "<c>");
        Preferences.Set("texts__meta", "[oops");

        var texts = BaseCaches.Preferences("texts");
        Assert.True(texts.TryGet("c", out string? text));
        Assert.Equal("<c>", text);

        texts.Prune(0);
        Assert.Equal("[]", Preferences.GetString("texts__meta"));
        Assert.False(texts.TryGet("c", out _));
    }

    [Theory]
    [InlineData("", "a", "PreferencesCache Name cannot be null or empty")]
    [InlineData("texts_", "a", "PreferencesCache Name cannot end with an underscore")]
    [InlineData("texts", "_meta", "PreferencesCache key cannot start with an underscore")]
    public void Ambiguous_names_and_keys_are_rejected(string name, string key, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => BaseCaches.Preferences(name).Add(key, "1")).Message);
}
