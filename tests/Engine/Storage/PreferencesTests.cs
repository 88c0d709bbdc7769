namespace Toybox.Engine.Tests;

public sealed class PreferencesTests
{
    [Fact]
    public void Values_are_saved_immediately_with_their_type()
    {
        var log = new LogRecorder();
        Preferences.Set("stars", 3);
        Preferences.Set("volume", .1f);
        Preferences.Set("name", "Łódź \"\n");
        Preferences.Set("odd", float.NaN);

        Preferences.ClearCache();

        Assert.Equal(3, Preferences.GetInt("stars"));
        Assert.Equal(.1f, Preferences.GetFloat("volume"));
        Assert.Equal("Łódź \"\n", Preferences.GetString("name"));
        Assert.True(float.IsNaN(Preferences.GetFloat("odd")));
        Assert.Empty(log.Errors);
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
}
