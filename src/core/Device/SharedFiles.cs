namespace Quillmark.Device;

/// <summary>Stores short texts in files in the app's data folder, where the publisher's other apps can read them.</summary>
public static class SharedFiles
{
    /// <summary>Reads a shared file and passes its text to a callback. If the file does not exist, creates it with a new UUID.</summary>
    public static void Retrieve(string fileName, Action<string> onDataRetrieved)
    {
        string path = PathOf(fileName);
        if (!File.Exists(path)) SetUUID(fileName, Guid.NewGuid().ToString());
        onDataRetrieved(File.ReadAllText(path));
    }

    /// <summary>Writes a UUID to a shared file, creating the file if necessary.</summary>
    public static void SetUUID(string fileName, string uuid) =>
        Files.WriteAtomic(PathOf(fileName), System.Text.Encoding.UTF8.GetBytes(uuid));

    static string PathOf(string fileName) => Path.Combine(Files.DataFolder, fileName);
}
