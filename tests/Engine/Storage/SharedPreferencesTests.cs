namespace Toybox.Engine.Tests;

/// <summary>Tests for preferences that are shared by two running instances of the app.</summary>
public sealed class SharedPreferencesTests
{
    [Fact]
    public void Increase_considers_changes_of_another_instance()
    {
        Preferences.Increase("played", 1.5f);
        File.WriteAllText(PreferencesFile.Path, """{"Ints": {"starts": 7}, "Floats": {"played": 10}, "Texts": {}}""");
        Preferences.Increase("played", 1.5f);
        Preferences.Increase("starts", 1);

        Assert.Equal(11.5f, Preferences.GetFloat("played"));
        Assert.Equal(8, Preferences.GetInt("starts"));
    }

    [Fact]
    public async Task Saving_waits_for_another_instance_and_keeps_its_changes()
    {
        var log = new LogRecorder();
        Preferences.Set("music", 1);
        Preferences.Set("news", 1);
        Task storing;
        using (File.OpenHandle(Path.Combine(Files.DataFolder, ".lock"), share: FileShare.None))
        {
            // The value in memory does not change, but must still be saved, because another instance overwrites the file.
            storing = Task.Run(() => Preferences.Set("news", 1), TestContext.Current.CancellationToken);
            await Task.Delay(100, TestContext.Current.CancellationToken);
            File.WriteAllText(PreferencesFile.Path, """{"Ints": {"music": 0, "news": 0}, "Floats": {}, "Texts": {}}""");
        }
        await storing;
        Preferences.ClearCache();

        Assert.Equal(0, Preferences.GetInt("music", defaultValue: 9));
        Assert.Equal(1, Preferences.GetInt("news"));
        Assert.Empty(log.Errors);
    }
}
