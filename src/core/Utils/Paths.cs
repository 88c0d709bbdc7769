namespace Quillmark.Utils;

/// <summary>Names from elsewhere as places on disk.</summary>
public static class Paths
{
    /// <summary>Where a name lies below a folder; none if it would lead out of it.</summary>
    public static string? ResolveWithin(string folder, string name)
    {
        string start = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(start, name));
        return path.StartsWith(start, StringComparison.Ordinal) ? path : null;
    }
}
