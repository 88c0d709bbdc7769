namespace Toybox;

/// <summary>The folder that the app may write to, and the one that came with the program.</summary>
public static class Files
{
    /// <summary>Names another folder to write to: for tests, and for several players at one machine.</summary>
    public const string FolderVariable = "TOYBOX_FOLDER";

    static string? folder;

    /// <summary>Where the platform keeps what apps write. Whoever moves it finds the preferences of the new place.</summary>
    public static string Folder
    {
        get => folder ?? Settle(Choose());
        set
        {
            folder = Directory.CreateDirectory(value).FullName;
            Preferences.Forget();
            Assets.Refresh();
        }
    }

    /// <summary>Pictures, sounds, texts: to be read only.</summary>
    public static string Packaged
    {
        get;
        set
        {
            field = Path.GetFullPath(value);
            Assets.Refresh();
        }
    } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>From now on, all that is written goes when the program ends.</summary>
    public static void StoreNothing() => Folder = MakeFleetingFolder();

    /// <summary>Writes beside the file and then swaps: whatever happens, the old content is there or the new one, whole.</summary>
    public static void WriteAtomic(string path, ReadOnlySpan<byte> content)
    {
        using var turn = new FolderLock();
        string beside = path + ".new";
        using (var file = File.Create(beside))
        {
            file.Write(content);
            // Some systems swap the names first: after a power cut, the file would be empty.
            file.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Copies a damaged file to "NAME.broken" beside it, for whoever wants to look: what follows may write over it.</summary>
    public static void KeepBroken(string path) => File.Copy(path, path + ".broken", overwrite: true);

    /// <summary>Takes a folder for the app's own. If it cannot be made, play goes on in one that is gone when the program ends.</summary>
    internal static string Settle(string wanted)
    {
        try { return folder = Directory.CreateDirectory(wanted).FullName; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // First, for the log asks where its file is.
            folder = MakeFleetingFolder();
            Log.Error($"The folder {wanted} cannot be made, so nothing will be stored: {error.Message}");
            return folder;
        }
    }

    static string MakeFleetingFolder()
    {
        var made = Directory.CreateTempSubdirectory("toybox-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(made.FullName)) made.Delete(recursive: true);
        };
        return made.FullName;
    }

    static string Choose()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } chosen) return chosen;
        string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(home.Length > 0 ? home : Path.GetTempPath(), "Toybox");
    }
}
