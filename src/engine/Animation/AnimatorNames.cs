using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Reverse lookup of animator parameter, state and transition names by their hashes.</summary>
static class AnimatorNames
{
    static readonly ConcurrentDictionary<int, string> names = [];

    /// <summary>Hashes a name and stores it, so that <see cref="Find"/> can convert the hash back.</summary>
    public static int Hash(string name)
    {
        int hash = NameHash.Compute(name);
        names.TryAdd(hash, name);
        return hash;
    }

    /// <summary>Returns the name for a hash, or the hash itself as text if the name is unknown.</summary>
    public static string Find(int hash) => names.GetValueOrDefault(hash) ?? $"{hash}";
}
