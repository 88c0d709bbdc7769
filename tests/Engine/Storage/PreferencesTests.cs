namespace Toybox.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string before = Files.Folder;
    readonly List<string> errors = [];

    string FilePath => Path.Combine(Files.Folder, "preferences.json");

    public PreferencesTests()
    {
        Files.Folder = Directory.CreateTempSubdirectory("preferences-").FullName;
        Log.Written += Listen;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Directory.Delete(Files.Folder, recursive: true);
        Files.Folder = before;
    }

    [Fact]
    public void Values_are_on_disk_at_once_and_keep_their_kind()
    {
        Preferences.Set("stars", 3);
        Preferences.Set("volume", .1f);
        Preferences.Set("name", "Łódź \"\n");
        Preferences.Set("odd", float.NaN);
        Preferences.Set("changed", "text");
        Preferences.Set("changed", 7);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Forget();
        Assert.Equal((3, 7, .1f), (Preferences.GetInt("stars"), Preferences.GetInt("changed"), Preferences.GetFloat("volume")));
        Assert.Equal("Łódź \"\n", Preferences.GetText("name"));
        Assert.True(float.IsNaN(Preferences.GetFloat("odd")));
        Assert.Equal((9, "", "none"), (Preferences.GetInt("volume", 9), Preferences.GetText("changed"), Preferences.GetText("missing", "none")));
        Assert.Equal((true, false), (Preferences.Has("stars"), Preferences.Has("gone")));
        Preferences.DeleteAll();
        Preferences.Forget();
        Assert.False(Preferences.Has("stars"));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("{\"Ints\": {\"stars\": 3")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"Ints\": null}")]
    [InlineData("{\"Texts\": {\"name\": 3}}")]
    public void A_broken_file_is_told_once_and_kept_aside_and_play_goes_on(string content)
    {
        File.WriteAllText(FilePath, content);
        Preferences.Forget();
        Assert.Equal(0, Preferences.GetInt("stars"));
        Preferences.Set("stars", 4);
        Preferences.Forget();
        Assert.Equal(4, Preferences.GetInt("stars"));
        Assert.Single(errors);
        Assert.Equal(content, File.ReadAllText(FilePath + ".broken"));
    }

    [Fact]
    public void A_half_written_file_beside_it_does_no_harm()
    {
        Preferences.Set("stars", 3);
        File.WriteAllText(FilePath + ".new", "{\"In");
        Preferences.Forget();
        Assert.Equal(3, Preferences.GetInt("stars"));
        Preferences.Set("stars", 4);
        Assert.False(File.Exists(FilePath + ".new"));
    }

    [Fact]
    public void What_cannot_be_written_is_kept_until_it_can()
    {
        Directory.CreateDirectory(FilePath + ".new");
        Preferences.Set("stars", 3);
        Preferences.Set("stars", 4);
        Assert.Equal(4, Preferences.GetInt("stars"));
        Assert.Single(errors);
        Directory.Delete(FilePath + ".new");
        Preferences.Save();
        Preferences.Forget();
        Assert.Equal(4, Preferences.GetInt("stars"));
    }

    void Listen(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }
}
