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
    public void Values_are_saved_immediately_with_their_type()
    {
        Preferences.Set("stars", 3);
        Preferences.Set("volume", .1f);
        Preferences.Set("name", "Łódź \"\n");
        Preferences.Set("odd", float.NaN);

        Preferences.ClearCache();

        Assert.Equal(3, Preferences.GetInt("stars"));
        Assert.Equal(.1f, Preferences.GetFloat("volume"));
        Assert.Equal("Łódź \"\n", Preferences.GetString("name"));
        Assert.True(float.IsNaN(Preferences.GetFloat("odd")));
        Assert.Empty(errors);
    }

    [Fact]
    public void Value_of_another_type_counts_as_missing()
    {
        Preferences.Set("volume", .1f);
        Preferences.Set("changed", "text");
        Preferences.Set("changed", 7);

        Preferences.ClearCache();

        Assert.Equal(9, Preferences.GetInt("volume", defaultValue: 9));
        Assert.Equal(7, Preferences.GetInt("changed"));
        Assert.Equal("", Preferences.GetString("changed"));
        Assert.Equal("none", Preferences.GetString("missing", defaultValue: "none"));
    }

    [Fact]
    public void Deleted_values_are_also_removed_from_the_file()
    {
        Preferences.Set("stars", 3);
        Preferences.Set("gone", 1);

        Preferences.Delete("gone");
        Preferences.ClearCache();
        Assert.True(Preferences.Has("stars"));
        Assert.False(Preferences.Has("gone"));

        Preferences.DeleteAll();
        Preferences.ClearCache();
        Assert.False(Preferences.Has("stars"));
    }

    [Theory]
    [InlineData("{\"Ints\": {\"stars\": 3")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("{\"Ints\": null}")]
    [InlineData("{\"Texts\": {\"name\": 3}}")]
    public void Unreadable_file_is_reported_once_and_backed_up(string content)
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
    public void Readable_values_of_an_invalid_file_are_kept(string content)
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
    [InlineData("Mia", 20)]
    [InlineData("0\n  },\n  \"Texts\"", 0)]
    public void Values_before_the_end_of_a_cut_file_are_kept(string firstMissingText, float minutes)
    {
        DamageFile(content => content[..content.IndexOf(firstMissingText, StringComparison.Ordinal)]);
        AssertValues(stars: 3, minutes, name: "");
    }

    [Fact]
    public void Overwritten_bytes_affect_only_the_value_at_their_position()
    {
        DamageFile(static content => content.Replace("\"stars\"", "\0\0"));
        AssertValues(stars: 0, minutes: 20, name: "Mia");
    }

    void DamageFile(Func<string, string> damage)
    {
        Preferences.Set("stars", 3);
        Preferences.Set("minutes", 20f);
        Preferences.Set("name", "Mia");
        File.WriteAllText(FilePath, damage(File.ReadAllText(FilePath).ReplaceLineEndings("\n")));
        Preferences.ClearCache();
    }

    void AssertValues(int stars, float minutes, string name)
    {
        Assert.Equal(stars, Preferences.GetInt("stars"));
        Assert.Equal(minutes, Preferences.GetFloat("minutes"));
        Assert.Equal(name, Preferences.GetString("name"));
        Assert.Single(errors);
    }

    [Fact]
    public void Increase_considers_changes_of_another_instance()
    {
        Preferences.Increase("played", 1.5f);
        File.WriteAllText(FilePath, """{"Ints": {"starts": 7}, "Floats": {"played": 10}, "Texts": {}}""");
        Preferences.Increase("played", 1.5f);
        Preferences.Increase("starts", 1);

        Assert.Equal(11.5f, Preferences.GetFloat("played"));
        Assert.Equal(8, Preferences.GetInt("starts"));
    }

    [Fact]
    public async Task Saving_waits_for_another_instance_and_keeps_its_changes()
    {
        Preferences.Set("music", 1);
        Preferences.Set("news", 1);
        Task storing;
        using (File.OpenHandle(Path.Combine(Files.DataFolder, ".lock"), share: FileShare.None))
        {
            // The preferences in memory already have the value, but the file does not.
            storing = Task.Run(() => Preferences.Set("news", 1), TestContext.Current.CancellationToken);
            await Task.Delay(100, TestContext.Current.CancellationToken);
            File.WriteAllText(FilePath, """{"Ints": {"music": 0, "news": 0}, "Floats": {}, "Texts": {}}""");
        }
        await storing;
        Preferences.ClearCache();

        Assert.Equal(0, Preferences.GetInt("music", defaultValue: 9));
        Assert.Equal(1, Preferences.GetInt("news"));
        Assert.Empty(errors);
    }

    [Fact]
    public void Another_folder_is_used_if_the_usual_one_cannot_be_created()
    {
        string previousFolder = Files.DataFolder;
        string blockedFolder = FilePath;
        File.WriteAllText(blockedFolder, "");
        string folderWhileLogging = "";
        Log.LineWritten += ReadFolder;

        string replacement = Files.UseFolderOrTemporary(blockedFolder);

        Log.LineWritten -= ReadFolder;
        Files.DataFolder = previousFolder;
        Assert.True(Directory.Exists(replacement));
        Assert.Equal(replacement, folderWhileLogging);
        Assert.Contains(blockedFolder, Assert.Single(errors));

        void ReadFolder(Log.Line line) => folderWhileLogging = Files.DataFolder;
    }

    [Fact]
    public void Incomplete_temporary_file_is_ignored()
    {
        Preferences.Set("stars", 3);
        File.WriteAllText(FilePath + ".new", "{\"In");
        Preferences.ClearCache();
        Assert.Equal(3, Preferences.GetInt("stars"));

        Preferences.Set("stars", 4);
        Assert.False(File.Exists(FilePath + ".new"));
    }

    [Fact]
    public void Values_that_cannot_be_saved_stay_in_memory_until_the_next_attempt()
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
