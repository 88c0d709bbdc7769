using System.Text.Json;

namespace Toybox;

/// <summary>All preferences by type and name, as stored in the preference file.</summary>
sealed class PreferenceTable
{
    public Dictionary<string, int> Ints { get; } = [];

    public Dictionary<string, float> Floats { get; } = [];

    public Dictionary<string, string> Texts { get; } = [];

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, PreferenceFormat.Default.PreferenceTable);

    public bool Has(string name) => Ints.ContainsKey(name) || Floats.ContainsKey(name) || Texts.ContainsKey(name);

    public void Set(string name, int value) => Set(Ints, name, value);

    public void Set(string name, float value) => Set(Floats, name, value);

    public void Set(string name, string value) => Set(Texts, name, value);

    public void Remove(string name)
    {
        Ints.Remove(name);
        Floats.Remove(name);
        Texts.Remove(name);
    }

    public void Clear()
    {
        Ints.Clear();
        Floats.Clear();
        Texts.Clear();
    }

    // Sets a value, and removes any value of another type with the same name.
    void Set<T>(Dictionary<string, T> values, string name, T value)
    {
        if (!values.ContainsKey(name)) Remove(name);
        values[name] = value;
    }
}
