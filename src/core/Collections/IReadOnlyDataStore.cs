using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Collections;

public interface IReadOnlyDataStore
{
    /// <summary>In the order in which the keys were first added.</summary>
    IEnumerable<KeyValuePair<string, string>> Items { get; }

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}
