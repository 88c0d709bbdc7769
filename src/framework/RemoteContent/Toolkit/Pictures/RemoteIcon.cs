using System.Security.Cryptography;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Image on a server. Images are equal if their checksums are.</summary>
/// <param name="Url">Absolute address, or a path on the content server.</param>
/// <param name="Checksum">Hash of the file, or another name for it. Empty if there is no image.</param>
public readonly record struct RemoteIcon(string Url, string Checksum)
{
    const int MaxNameLength = 128;

    /// <summary>Whether the checksum is safe as a file name in the cache. It comes from the server.</summary>
    public bool CanBeCached =>
        Checksum is { Length: > 0 and <= MaxNameLength } && Checksum[^1] != '.'
        && Checksum.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_' or '=' or '+');

    /// <summary>
    /// Whether a file has the expected checksum. The hash algorithm is determined from the length. Checksums of unknown length match any
    /// file.
    /// </summary>
    public bool MatchesChecksum(byte[] file)
    {
        byte[]? hash = ComputeHash(file);
        return hash is null || Convert.ToHexString(hash).Equals(Checksum, StringComparison.OrdinalIgnoreCase);
    }

    byte[]? ComputeHash(byte[] file)
    {
        if (!Checksum.All(char.IsAsciiHexDigit)) return null;
        return Checksum.Length switch
        {
            2 * MD5.HashSizeInBytes => MD5.HashData(file),
            2 * SHA1.HashSizeInBytes => SHA1.HashData(file),
            2 * SHA256.HashSizeInBytes => SHA256.HashData(file),
            _ => null,
        };
    }

    public bool Equals(RemoteIcon other) => Checksum == other.Checksum;

    public override int GetHashCode() => Checksum?.GetHashCode() ?? 0;
}
