namespace Toybox;

/// <summary>A picture, a sound, a text that may still have to be fetched. It is only ever read, never run.</summary>
/// <param name="Name">Its path below the server's address, and the path by which <see cref="Assets"/> finds it.</param>
/// <param name="Hash">The SHA-256 of its content, as 64 hexadecimal digits.</param>
public sealed record BundleFile(string Name, long Size, string Hash)
{
    // Its hash is its name on disk, so what is there is the right content even after a newer file has taken its name.
    internal string LocalPath => Path.Combine(Bundles.Folder, Hash.ToLowerInvariant() + Path.GetExtension(Name));

    internal bool Exists => new FileInfo(LocalPath) is { Exists: true } file && file.Length == Size;

    /// <summary>Names and hashes become addresses and paths: nothing in them may lead elsewhere.</summary>
    internal void Check()
    {
        if (Hash.Length != 64 || !Hash.All(char.IsAsciiHexDigit)) throw new ArgumentException($"\"{Hash}\" is no SHA-256.");
        if (Size < 0) throw new ArgumentException($"{Name} cannot have {Size} bytes.");
        if (Name.Split('/').Any(part => part is "" or "." or "..") || Name.AsSpan().IndexOfAny("\\:*?\"<>|\0") >= 0)
            throw new ArgumentException($"\"{Name}\" leads out of its folder.");
    }
}
