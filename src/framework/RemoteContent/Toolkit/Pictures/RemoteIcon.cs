using System.Security.Cryptography;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>A picture on a server. It is known by its checksum, wherever it lies.</summary>
/// <param name="Url">A full address, or a path on the content server.</param>
/// <param name="Checksum">Empty where there is no picture.</param>
public readonly record struct RemoteIcon(string Url, string Checksum)
{
    const int MaxNameLength = 128;

    /// <summary>The checksum comes from the server and names a file in the cache, so only a plain name will do.</summary>
    public bool CanBeCached =>
        Checksum is { Length: > 0 and <= MaxNameLength } && Checksum[^1] != '.'
        && Checksum.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_' or '=' or '+');

    /// <summary>
    /// Whether a file is the one that was announced. The servers do not say how they count: the length tells, and what is no sum of a known
    /// kind is only a name.
    /// </summary>
    public bool MatchesChecksum(byte[] file)
    {
        byte[]? sum = Checksum.All(char.IsAsciiHexDigit) ? Checksum.Length switch
        {
            2 * MD5.HashSizeInBytes => MD5.HashData(file),
            2 * SHA1.HashSizeInBytes => SHA1.HashData(file),
            2 * SHA256.HashSizeInBytes => SHA256.HashData(file),
            _ => null,
        } : null;
        return sum is null || Convert.ToHexString(sum).Equals(Checksum, StringComparison.OrdinalIgnoreCase);
    }

    public bool Equals(RemoteIcon other) => Checksum == other.Checksum;

    public override int GetHashCode() => Checksum?.GetHashCode() ?? 0;
}
