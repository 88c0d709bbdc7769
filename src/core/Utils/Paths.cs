namespace Quillmark.Utils;

/// <summary>Prevents path traversal by file names that come from outside the app.</summary>
public static class Paths
{
    /// <summary>Returns the full path of a file name within a folder, or null if it would lead outside the folder.</summary>
    public static string? ResolveWithin(string folder, string name)
    {
        string folderPath = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(folderPath, name));
        return path.StartsWith(folderPath, StringComparison.Ordinal) ? path : null;
    }
}
