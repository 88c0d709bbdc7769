namespace Quillmark.Device;

/// <summary>Stores short texts in files that other apps of the same publisher can read.</summary>
public static class SharedFiles
{
    /// <summary>
    /// Reads a shared file, and passes its text to a callback. If the file does not exist, it is created with a new UUID as its text.
    /// </summary>
    public static void Retrieve(string fileName, Action<string> onDataRetrieved)
    {
        string path = PathOf(fileName);
        if (!File.Exists(path)) SetUUID(fileName, Guid.NewGuid().ToString());
        onDataRetrieved(File.ReadAllText(path));
    }

    /// <summary>Writes a UUID to a shared file, which it creates if necessary.</summary>
    public static void SetUUID(string fileName, string uuid) =>
        Files.WriteAtomic(PathOf(fileName), System.Text.Encoding.UTF8.GetBytes(uuid));

    static string PathOf(string fileName) => Path.Combine(Files.DataFolder, fileName);
}
