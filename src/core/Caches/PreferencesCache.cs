using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Quillmark.Caches;

/// <summary>Cache that stores short texts in the app's preferences. Pruning evicts the least recently used entries.</summary>
public class PreferencesCache : ICache<string, string, string>
{
    readonly string name;
    readonly string metaKey;

    // Preference keys of the cache entries, from the least to the most recently used.
    readonly List<string> allKeys;

    /// <summary>Creates a cache in the app's preferences.</summary>
    /// <param name="name">Prefix of the preference keys.</param>
    /// <exception cref="ArgumentException"> The name is empty, or ends with an underscore, which could make an entry's key the same as that
    /// of the key list. </exception>
    public PreferencesCache(string name)
    {
        if (string.IsNullOrEmpty(name)) throw new ArgumentException("PreferencesCache Name cannot be null or empty");
        if (name.EndsWith('_')) throw new ArgumentException("PreferencesCache Name cannot end with an underscore");
        this.name = name;
        metaKey = name + "__meta";
        allKeys = ReadMeta();
    }

    public virtual bool TryGet(string key, [MaybeNullWhen(false)] out string data)
    {
        string storedKey = GetCacheKey(key);
        data = Preferences.Has(storedKey) ? Preferences.GetString(storedKey) : null;
        if (data is null) return false;
        RefreshKey(storedKey);
        return true;
    }

    public virtual void Add(string key, string data)
    {
        string storedKey = GetCacheKey(key);
        Preferences.Set(storedKey, data);
        RefreshKey(storedKey);
    }

    public virtual void Remove(string key)
    {
        Delete(GetCacheKey(key));
        SaveMeta();
    }

    public virtual void Prune(int maximumNumberOfElements)
    {
        int excess = allKeys.Count - Math.Max(maximumNumberOfElements, 0);
        if (excess < 1) return;
        foreach (string storedKey in allKeys.GetRange(0, excess)) Delete(storedKey);
        SaveMeta();
    }

    void Delete(string storedKey)
    {
        Preferences.Delete(storedKey);
        allKeys.Remove(storedKey);
    }

    string GetCacheKey(string key) =>
        key.StartsWith('_') ? throw new ArgumentException("PreferencesCache key cannot start with an underscore") : $"{name}_{key}";

    void RefreshKey(string storedKey)
    {
        allKeys.Remove(storedKey);
        allKeys.Add(storedKey);
        SaveMeta();
    }

    void SaveMeta() => Preferences.Set(metaKey, JsonSerializer.Serialize(allKeys, CacheFormat.Default.ListString));

    List<string> ReadMeta()
    {
        if (!Preferences.Has(metaKey)) return [];
        try
        {
            var keys = JsonSerializer.Deserialize(Preferences.GetString(metaKey), CacheFormat.Default.ListString);
            return keys is null ? [] : [.. keys.OfType<string>()];
        }
        catch (JsonException)
        {
            // Existing entries can still be read by their keys, and are added to the new list when they are next used.
            Log.Warning($"[PreferencesCache] The order of {name} is lost.");
            return [];
        }
    }
}
