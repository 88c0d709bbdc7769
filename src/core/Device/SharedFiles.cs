namespace Quillmark.Device;

/// <summary>Keeps small texts that several apps of one maker may read.</summary>
public static class SharedFiles
{
    /// <summary>Calls back with the text of a file. The first one who asks for an identifier makes it.</summary>
    public static void Retrieve(string fileName, Action<string> onDataRetrieved)
    {
        string path = PathOf(fileName);
        if (!File.Exists(path)) SetUUID(fileName, Guid.NewGuid().ToString());
        onDataRetrieved(File.ReadAllText(path));
    }

    public static void SetUUID(string fileName, string uuid) =>
        Files.WriteAtomic(PathOf(fileName), System.Text.Encoding.UTF8.GetBytes(uuid));

    static string PathOf(string fileName) => Path.Combine(Files.Folder, fileName);
}
