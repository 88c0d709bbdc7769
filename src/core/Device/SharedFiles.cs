namespace Quillmark.Device;

/// <summary>Stores short texts in files that other apps of the same publisher can read.</summary>
public static class SharedFiles
{
    /// <summary>
    /// Passes the content of a shared file to the callback. A file that does not exist is created with a new unique identifier.
    /// </summary>
    public static void Retrieve(string fileName, Action<string> onDataRetrieved)
    {
        string path = PathOf(fileName);
        if (!File.Exists(path)) SetUUID(fileName, Guid.NewGuid().ToString());
        onDataRetrieved(File.ReadAllText(path));
    }

    /// <summary>Writes a unique identifier to a file that the publisher's other apps can read.</summary>
    public static void SetUUID(string fileName, string uuid) =>
        Files.WriteAtomic(PathOf(fileName), System.Text.Encoding.UTF8.GetBytes(uuid));

    static string PathOf(string fileName) => Path.Combine(Files.DataFolder, fileName);
}
