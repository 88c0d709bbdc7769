namespace Toybox;

/// <summary>Reads and writes the file that stores the <see cref="Preferences"/>. Several instances of the app can share it.</summary>
static class PreferenceFile
{
    public static string FullPath => Path.Combine(Files.DataFolder, "preferences.json");

    /// <summary>
    /// Reads the file, or returns an empty table if it does not exist. A damaged file is backed up, and then replaced with its valid
    /// values.
    /// </summary>
    public static PreferenceTable Read()
    {
        using var folderLock = new FolderLock();
        string path = FullPath;
        if (!File.Exists(path)) return new();
        var table = PreferenceReader.Read(File.ReadAllBytes(path), out string? fault);
        if (fault is null) return table;
        Log.Error($"[Preferences] {path} is damaged and is kept as {Path.GetFileName(path)}.broken: {fault}");
        Files.BackUpBroken(path);
        Files.WriteAtomic(path, table.ToJson());
        return table;
    }

    /// <summary>
    /// Applies changes to the latest version of the file, which may include changes by other instances. Returns the updated preferences.
    /// </summary>
    public static PreferenceTable Update(IEnumerable<Action<PreferenceTable>> changes)
    {
        using var folderLock = new FolderLock();
        var table = Read();
        byte[] before = table.ToJson();
        foreach (var change in changes) change(table);
        byte[] after = table.ToJson();
        if (!after.SequenceEqual(before)) Files.WriteAtomic(FullPath, after);
        return table;
    }
}
