using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Collections;

/// <summary>Insertion-ordered string dictionary. Reading a missing key returns an empty string.</summary>
public class DataStore : IDataStore
{
    readonly OrderedDictionary<string, string> meta = [];

    public virtual string this[string key]
    {
        get => meta.TryGetValue(key, out string? value) ? value : "";
        set => meta[key] = value;
    }

    public virtual IEnumerable<KeyValuePair<string, string>> Items => meta;

    public virtual bool TryGetValue(string key, [NotNullWhen(true)] out string? value) => meta.TryGetValue(key, out value);

    public void Clear() => meta.Clear();
}
