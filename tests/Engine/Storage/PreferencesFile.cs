namespace Toybox.Engine.Tests;

/// <summary>The file of the preferences, which tests write like another instance of the app, or damage.</summary>
static class PreferencesFile
{
    public static string Path => System.IO.Path.Combine(Files.DataFolder, "preferences.json");

    /// <summary>Replaces the file, and reads it when a value is needed next.</summary>
    public static void Replace(string content)
    {
        File.WriteAllText(Path, content);
        Preferences.ClearCache();
    }
}
