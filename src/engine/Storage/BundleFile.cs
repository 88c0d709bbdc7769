namespace Toybox;

/// <summary>
/// A data file of a bundle, such as a picture, a sound or a text. It may not have been downloaded yet, and is never executed.
/// </summary>
/// <param name="Name">The path relative to the URL of the bundle. <see cref="Assets"/> finds the file by the same path.</param>
/// <param name="Size">The size in bytes.</param>
/// <param name="Hash">The SHA-256 hash of the content, as 64 hexadecimal digits.</param>
public sealed record BundleFile(string Name, long Size, string Hash)
{
    // The file name is the hash of the content, so an existing file always has the correct content, even if a newer version has the same
    // name.
    internal string LocalPath => Path.Combine(Bundles.Folder, Hash.ToLowerInvariant() + Path.GetExtension(Name));

    internal bool Exists => new FileInfo(LocalPath) is { Exists: true } file && file.Length == Size;

    /// <summary>
    /// Throws an exception if the name, size or hash is invalid. The name and hash become parts of URLs and paths, so this also prevents
    /// path traversal.
    /// </summary>
    internal void Validate()
    {
        if (Hash.Length != 64 || !Hash.All(char.IsAsciiHexDigit)) throw new ArgumentException($"\"{Hash}\" is no SHA-256.");
        if (Size < 0) throw new ArgumentException($"{Name} cannot have {Size} bytes.");
        if (Name.Split('/').Any(part => part is "" or "." or "..") || Name.AsSpan().IndexOfAny("\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{Name}\" leads out of its folder.");
    }
}
