namespace Toybox.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string previousFolder = Files.DataFolder;
    readonly List<string> errors = [];

    string FilePath => Path.Combine(Files.DataFolder, "preferences.json");

    public PreferencesTests()
    {
        Files.DataFolder = Directory.CreateTempSubdirectory("preferences-").FullName;
        Log.LineWritten += AddError;
    }

    public void Dispose()
    {
        Log.LineWritten -= AddError;
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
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
        Preferences.ClearCache();
        Assert.Equal(3, Preferences.GetInt("stars"));
        Assert.Equal(7, Preferences.GetInt("changed"));
        Assert.Equal(.1f, Preferences.GetFloat("volume"));
        Assert.Equal("Łódź \"\n", Preferences.GetString("name"));
        Assert.True(float.IsNaN(Preferences.GetFloat("odd")));
        Assert.Equal(9, Preferences.GetInt("volume", 9));
        Assert.Equal("", Preferences.GetString("changed"));
        Assert.Equal("none", Preferences.GetString("missing", "none"));
        Assert.True(Preferences.Has("stars"));
        Assert.False(Preferences.Has("gone"));
        Preferences.DeleteAll();
        Preferences.ClearCache();
        Assert.False(Preferences.Has("stars"));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("{\"Ints\": {\"stars\": 3")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("{\"Ints\": null}")]
    [InlineData("{\"Texts\": {\"name\": 3}}")]
    public void A_broken_file_is_told_once_and_kept_aside_and_play_goes_on(string content)
    {
        File.WriteAllText(FilePath, content);
        Preferences.ClearCache();
        Assert.Equal(0, Preferences.GetInt("stars"));
        Preferences.Set("stars", 4);
        Preferences.ClearCache();
        Assert.Equal(4, Preferences.GetInt("stars"));
        Assert.Single(errors);
        Assert.Equal(content, File.ReadAllText(FilePath + ".broken"));
    }

    [Theory]
    [InlineData("""{"Ints": {"stars": 3}, "Texts": {"name": "Ida"}}""")]
    [InlineData("""{"Ints": {"bad": 1.5, "stars": 3}, "Floats": [], "Texts": {"bad": null, "name": "Ida"}}""")]
    [InlineData("""{"Ints": {"stars": 3, "bad": 99999999999}, "Floats": {"bad": {}}, "Texts": {"name": "Ida", "bad": 1}}""")]
    public void What_is_good_in_a_file_of_the_wrong_shape_is_kept(string content)
    {
        File.WriteAllText(FilePath, content);
        for (int start = 0; start < 2; start++)
        {
            Preferences.ClearCache();
            Assert.Equal(3, Preferences.GetInt("stars"));
            Assert.Equal("Ida", Preferences.GetString("name"));
            Assert.False(Preferences.Has("bad"));
        }
        Assert.Single(errors);
    }

    [Theory]
    [InlineData("Mia", true, 3, 20, "")]
    [InlineData("0\n  },\n  \"Texts\"", true, 3, 0, "")]
    [InlineData("\"stars\"", false, 0, 20, "Mia")]
    public void Damage_in_one_place_leaves_the_rest_of_the_file(string place, bool isCut, int stars, float minutes, string name)
    {
        Preferences.Set("stars", 3);
        Preferences.Set("minutes", 20f);
        Preferences.Set("name", "Mia");
        string whole = File.ReadAllText(FilePath).ReplaceLineEndings("\n");
        File.WriteAllText(FilePath, isCut ? whole[..whole.IndexOf(place, StringComparison.Ordinal)] : whole.Replace(place, "\0\0"));
        Preferences.ClearCache();
        Assert.Equal(stars, Preferences.GetInt("stars"));
        Assert.Equal(minutes, Preferences.GetFloat("minutes"));
        Assert.Equal(name, Preferences.GetString("name"));
        Assert.Single(errors);
    }

    [Fact]
    public void Two_copies_count_together()
    {
        Preferences.Increase("played", 1.5f);
        File.WriteAllText(FilePath, """{"Ints": {"starts": 7}, "Floats": {"played": 10}, "Texts": {}}""");
        Preferences.Increase("played", 1.5f);
        Preferences.Increase("starts", 1);
        Assert.Equal(11.5f, Preferences.GetFloat("played"));
        Assert.Equal(8, Preferences.GetInt("starts"));
    }

    [Fact]
    public async Task Another_copy_is_waited_for_and_what_it_stored_stays()
    {
        Preferences.Set("music", 1);
        Preferences.Set("news", 1);
        Task storing;
        using (File.OpenHandle(Path.Combine(Files.DataFolder, ".lock"), share: FileShare.None))
        {
            // No change, as far as this copy knows.
            storing = Task.Run(() => Preferences.Set("news", 1), TestContext.Current.CancellationToken);
            await Task.Delay(100, TestContext.Current.CancellationToken);
            File.WriteAllText(FilePath, """{"Ints": {"music": 0, "news": 0}, "Floats": {}, "Texts": {}}""");
        }
        await storing;
        Preferences.ClearCache();
        Assert.Equal(0, Preferences.GetInt("music", 9));
        Assert.Equal(1, Preferences.GetInt("news"));
        Assert.Empty(errors);
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_told_once_and_another_one_serves()
    {
        string own = Files.DataFolder;
        string file = FilePath;
        string whenTold = "";
        File.WriteAllText(file, "");
        Log.LineWritten += AskForFolder;
        string other = Files.UseFolderOrTemporary(file);
        Log.LineWritten -= AskForFolder;
        Files.DataFolder = own;
        Assert.True(Directory.Exists(other));
        Assert.Equal(other, whenTold);
        Assert.Contains(file, Assert.Single(errors));

        void AskForFolder(Log.Line line) => whenTold = Files.DataFolder;
    }

    [Fact]
    public void A_half_written_file_beside_it_does_no_harm()
    {
        Preferences.Set("stars", 3);
        File.WriteAllText(FilePath + ".new", "{\"In");
        Preferences.ClearCache();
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
        Preferences.ClearCache();
        Assert.Equal(4, Preferences.GetInt("stars"));
    }

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }
}
