namespace Toybox;

/// <summary>Folders of the app: one for writable data, and one for the files installed with it.</summary>
public static class Files
{
    /// <summary>
    /// Environment variable that overrides the default <see cref="DataFolder"/>, for tests or for several players on one machine.
    /// </summary>
    public const string FolderVariable = "TOYBOX_FOLDER";

    static string? dataFolder;

    /// <summary>
    /// Writable data folder, by default in the platform's folder for app data. After a change, preferences are read from the new folder.
    /// </summary>
    public static string DataFolder
    {
        get => dataFolder ?? UseFolderOrTemporary(DefaultFolder());
        set
        {
            dataFolder = Directory.CreateDirectory(value).FullName;
            Preferences.ClearCache();
            Assets.Refresh();
        }
    }

    /// <summary>Read-only folder of the files installed with the app, such as images and sounds.</summary>
    public static string PackagedFolder
    {
        get;
        set
        {
            field = Path.GetFullPath(value);
            Assets.Refresh();
        }
    } = FindAssets();

    /// <summary>Redirects <see cref="DataFolder"/> to a temporary folder, which is deleted when the program ends.</summary>
    public static void UseTemporaryFolder() => DataFolder = CreateTemporaryFolder();

    /// <summary>Writes a file atomically: after a crash, it has either the old or the new content.</summary>
    public static void WriteAtomic(string path, ReadOnlySpan<byte> content)
    {
        using var folderLock = new FolderLock();
        string temporaryPath = path + ".new";
        using (var file = File.Create(temporaryPath))
        {
            file.Write(content);
            // Some file systems store the renaming before the content. After a power failure, the file would be empty.
            file.Flush(flushToDisk: true);
        }
        File.Move(temporaryPath, path, overwrite: true);
    }

    /// <summary>Backs up a damaged file as "NAME.broken" for later inspection, since the original may be overwritten.</summary>
    public static void BackUpBroken(string path) => File.Copy(path, path + ".broken", overwrite: true);

    /// <summary>
    /// Creates the data folder and returns its path. If this fails, uses a temporary folder, which is deleted when the program ends.
    /// </summary>
    internal static string UseFolderOrTemporary(string preferredFolder)
    {
        string usableFolder;
        string? problem = null;
        try { usableFolder = Directory.CreateDirectory(preferredFolder).FullName; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            problem = error.Message;
            usableFolder = CreateTemporaryFolder();
        }
        dataFolder = usableFolder;
        // The error is logged last, since the folder contains the log file.
        if (problem is not null) Log.Error($"The folder {preferredFolder} cannot be made, so nothing will be stored: {problem}");
        return usableFolder;
    }

    // Returns the folder of the packaged assets. In a macOS application bundle, it is outside the program's folder.
    static string FindAssets()
    {
        string resources = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../Resources/assets"));
        return Directory.Exists(resources) ? resources : Path.Combine(AppContext.BaseDirectory, "assets");
    }

    static string CreateTemporaryFolder()
    {
        var temporaryFolder = Directory.CreateTempSubdirectory("toybox-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(temporaryFolder.FullName)) temporaryFolder.Delete(recursive: true);
        };
        return temporaryFolder.FullName;
    }

    static string DefaultFolder()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } chosen) return chosen;
        string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(home.Length > 0 ? home : Path.GetTempPath(), "Toybox");
    }
}
