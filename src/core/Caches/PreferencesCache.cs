using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Quillmark.Caches;

/// <summary>Small texts among the preferences. Who was not asked for for longest goes first.</summary>
public class PreferencesCache : ICache<string, string, string>
{
    readonly string name;
    readonly string metaKey;

    // As they are stored; the one used last stands last.
    readonly List<string> allKeys;

    /// <exception cref="ArgumentException">With such a name, entries could not be told from the list of keys.</exception>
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

    public virtual void Remove(string key) => Remove(GetCacheKey(key), saveMeta: true);

    public virtual void Prune(int maximumNumberOfElements)
    {
        int excess = allKeys.Count - Math.Max(maximumNumberOfElements, 0);
        if (excess < 1) return;
        foreach (string storedKey in allKeys.GetRange(0, excess)) Remove(storedKey, saveMeta: false);
        SaveMeta();
    }

    void Remove(string storedKey, bool saveMeta)
    {
        Preferences.Delete(storedKey);
        allKeys.Remove(storedKey);
        if (saveMeta) SaveMeta();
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
        try { return [.. JsonSerializer.Deserialize(Preferences.GetString(metaKey), CacheFormat.Default.ListString)?.OfType<string>()
            ?? []]; }
        catch (JsonException)
        {
            // Entries are found without it, and join the list anew.
            Log.Warning($"[PreferencesCache] The order of {name} is lost.");
            return [];
        }
    }
}
