using System.Collections.Concurrent;

namespace Toybox;

/// <summary>
/// ID of a named property in <see cref="MaterialProperties"/>. Converts implicitly from the name. Store the ID of a property that is set
/// every frame, to avoid the name lookup.
/// </summary>
public readonly record struct PropertyId(int Number)
{
    static readonly ConcurrentDictionary<string, int> ids = new(StringComparer.Ordinal);
    static readonly ConcurrentDictionary<int, string> names = new();

    public static implicit operator PropertyId(string name) => new(ids.GetOrAdd(name, static name =>
    {
        lock (names)
        {
            int number = names.Count + 1;
            names[number] = name;
            return number;
        }
    }));

    public override string ToString() => names.GetValueOrDefault(Number, "");
}
