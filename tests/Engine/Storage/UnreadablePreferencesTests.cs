namespace Toybox.Engine.Tests;

public sealed class UnreadablePreferencesTests
{
    readonly LogRecorder log = new();

    [Theory]
    [InlineData("{\"Ints\": {\"stars\": 3")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("{\"Ints\": null}")]
    [InlineData("{\"Texts\": {\"name\": 3}}")]
    [InlineData("{\n\"Ints\": {\n\"\\ud800\": 3\n}\n}")]
    public void Unreadable_file_is_reported_once_and_backed_up(string content)
    {
        PreferencesFile.Replace(content);
        Assert.Equal(0, Preferences.GetInt("stars"));

        Preferences.Set("stars", 4);
        Preferences.ClearCache();
        Assert.Equal(4, Preferences.GetInt("stars"));
        Assert.Single(log.Errors);
        Assert.Equal(content, File.ReadAllText(PreferencesFile.Path + ".broken"));
    }

    [Theory]
    [InlineData("""{"Ints": {"stars": 3}, "Texts": {"name": "Ida"}}""")]
    [InlineData("""{"Ints": {"bad": 1.5, "stars": 3}, "Floats": [], "Texts": {"bad": null, "name": "Ida"}}""")]
    [InlineData("""{"Ints": {"stars": 3, "bad": 99999999999}, "Floats": {"bad": {}}, "Texts": {"name": "Ida", "bad": 1}}""")]
    public void Readable_values_of_an_invalid_file_are_kept(string content)
    {
        File.WriteAllText(PreferencesFile.Path, content);
        for (int start = 0; start < 2; start++)
        {
            Preferences.ClearCache();
            Assert.Equal(3, Preferences.GetInt("stars"));
            Assert.Equal("Ida", Preferences.GetString("name"));
            Assert.False(Preferences.Has("bad"));
        }
        Assert.Single(log.Errors);
    }
}
