namespace Toybox.Engine.Tests;

/// <summary>
/// Tests for reading a corrupted preference file, which has been truncated or partly overwritten, for example by a power failure.
/// </summary>
public sealed class DamagedPreferencesTests
{
    readonly LogRecorder log = new();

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
        string content = File.ReadAllText(PreferencesFile.Path).ReplaceLineEndings("\n");
        PreferencesFile.Replace(damage(content));
    }

    void AssertValues(int stars, float minutes, string name)
    {
        Assert.Equal(stars, Preferences.GetInt("stars"));
        Assert.Equal(minutes, Preferences.GetFloat("minutes"));
        Assert.Equal(name, Preferences.GetString("name"));
        Assert.Single(log.Errors);
    }
}
