namespace Toybox.Engine.Tests;

/// <summary>Test helper that modifies the preference file, to simulate damage or another instance of the app.</summary>
static class PreferencesFile
{
    public static string Path => System.IO.Path.Combine(Files.DataFolder, "preferences.json");

    /// <summary>Replaces the content of the file. The app reads the new content when it next accesses a preference.</summary>
    public static void Replace(string content)
    {
        File.WriteAllText(Path, content);
        Preferences.ClearCache();
    }
}
