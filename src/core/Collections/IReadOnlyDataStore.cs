using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Collections;

public interface IReadOnlyDataStore
{
    /// <summary>All entries of the store, in insertion order of their keys.</summary>
    IEnumerable<KeyValuePair<string, string>> Items { get; }

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}
