using System.Security.Cryptography;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Reference to an icon on a server. References with the same checksum are equal.</summary>
/// <param name="Url">Absolute URL, or a path on the content server.</param>
/// <param name="Checksum">Hash or other ID of the file's content. Empty if there is no icon.</param>
public readonly record struct RemoteIcon(string Url, string Checksum)
{
    const int MaxNameLength = 128;

    /// <summary>Whether the icon can be cached: its checksum, which comes from the server, is safe to use as a file name.</summary>
    public bool CanBeCached =>
        Checksum is { Length: > 0 and <= MaxNameLength } && Checksum[^1] != '.' && Checksum.All(IsAllowedInFileName);

    /// <summary>
    /// Whether a downloaded file matches the icon's checksum. The length of the checksum determines the hash algorithm. If the algorithm is
    /// unknown, any file matches.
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
