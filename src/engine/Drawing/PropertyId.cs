using System.Collections.Concurrent;

namespace Toybox;

/// <summary>
/// The number that stands for a value's name. Texts turn into it by themselves; whoever sets values every frame keeps it.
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
