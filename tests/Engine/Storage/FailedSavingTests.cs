namespace Toybox.Engine.Tests;

public sealed class FailedSavingTests
{
    readonly LogRecorder log = new();

    [Fact]
    public void Incomplete_temporary_file_is_ignored()
    {
        Preferences.Set("stars", 3);
        File.WriteAllText(PreferencesFile.Path + ".new", "{\"In");
        Preferences.ClearCache();
        Assert.Equal(3, Preferences.GetInt("stars"));

        Preferences.Set("stars", 4);
        Assert.False(File.Exists(PreferencesFile.Path + ".new"));
    }

    [Fact]
    public void Values_that_cannot_be_saved_stay_in_memory_until_the_next_attempt()
    {
        Directory.CreateDirectory(PreferencesFile.Path + ".new");
        Preferences.Set("stars", 3);
        Preferences.Set("stars", 4);
        Assert.Equal(4, Preferences.GetInt("stars"));
        Assert.Single(log.Errors);

        Directory.Delete(PreferencesFile.Path + ".new");
        Preferences.Save();
        Preferences.ClearCache();
        Assert.Equal(4, Preferences.GetInt("stars"));
    }

    [Fact]
    public void Another_folder_is_used_if_the_usual_one_cannot_be_created()
    {
        string blockedFolder = PreferencesFile.Path;
        File.WriteAllText(blockedFolder, "");
        string folderWhileLogging = "";
        Log.LineWritten += _ => folderWhileLogging = Files.DataFolder;

        string replacement = Files.UseFolderOrTemporary(blockedFolder);

        Assert.True(Directory.Exists(replacement));
        Assert.Equal(replacement, folderWhileLogging);
        Assert.Contains(blockedFolder, Assert.Single(log.Errors));
    }
}
