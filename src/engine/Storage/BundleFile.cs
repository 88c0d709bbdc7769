namespace Toybox;

/// <summary>
/// Data file of an asset bundle, such as an image, a sound or a text. May not have been downloaded yet, and is never executed.
/// </summary>
/// <param name="Name">Path relative to the URL of the bundle. <see cref="Assets"/> finds the file by the same path.</param>
/// <param name="Size">File size, in bytes.</param>
/// <param name="Hash">SHA-256 hash of the content, as 64 hexadecimal digits.</param>
public sealed record BundleFile(string Name, long Size, string Hash)
{
    // The file name is the hash of the content, so an existing file always has the correct content, even if a newer version has the same
    // name.
    internal string LocalPath => Path.Combine(Bundles.Folder, Hash.ToLowerInvariant() + Path.GetExtension(Name));

    internal bool Exists => new FileInfo(LocalPath) is { Exists: true } file && file.Length == Size;

    /// <summary>
    /// Throws an exception if the name, size or hash is invalid. This prevents path traversal, because the name and hash become parts of
    /// URLs and file paths.
    /// </summary>
    internal void Validate()
    {
        if (Hash.Length != 64 || !Hash.All(char.IsAsciiHexDigit)) throw new ArgumentException($"\"{Hash}\" is no SHA-256.");
        if (Size < 0) throw new ArgumentException($"{Name} cannot have {Size} bytes.");
        if (Name.Split('/').Any(part => part is "" or "." or "..") || Name.AsSpan().IndexOfAny("\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{Name}\" leads out of its folder.");
    }
}
