using System.Security.Cryptography;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Reference to an image on a server. Two references are equal if they have the same checksum.</summary>
/// <param name="Url">Absolute URL, or a path on the content server.</param>
/// <param name="Checksum">Hash or other ID that identifies the file's content. Empty if there is no image.</param>
public readonly record struct RemoteIcon(string Url, string Checksum)
{
    const int MaxNameLength = 128;

    /// <summary>Whether the checksum, which comes from the server, can safely be used as a file name in the cache.</summary>
    public bool CanBeCached =>
        Checksum is { Length: > 0 and <= MaxNameLength } && Checksum[^1] != '.' && Checksum.All(IsAllowedInFileName);

    /// <summary>
    /// Whether a downloaded file has the checksum of the image. The hash algorithm is determined by the length of the checksum. A checksum
    /// of unknown length matches any file.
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

    static bool IsAllowedInFileName(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_' or '=' or '+';

    public bool Equals(RemoteIcon other) => Checksum == other.Checksum;

    public override int GetHashCode() => Checksum?.GetHashCode() ?? 0;
}
