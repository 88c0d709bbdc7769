using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Names of the parameters, states and transitions of animators, by their hashes.</summary>
static class AnimatorNames
{
    static readonly ConcurrentDictionary<int, string> names = [];

    /// <summary>Returns the hash of a name, which can then be converted back with <see cref="Find"/>.</summary>
    public static int Hash(string name)
    {
        int hash = NameHash.Compute(name);
        names.TryAdd(hash, name);
        return hash;
    }

    /// <summary>Returns the name with a hash, or the hash itself as text if the name is unknown.</summary>
    public static string Find(int hash) => names.GetValueOrDefault(hash) ?? $"{hash}";
}
