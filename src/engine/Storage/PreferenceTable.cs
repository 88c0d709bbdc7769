namespace Toybox;

/// <summary>All preferences, as they stand in their file.</summary>
sealed class PreferenceTable
{
    public Dictionary<string, int> Ints { get; init; } = [];

    public Dictionary<string, float> Floats { get; init; } = [];

    public Dictionary<string, string> Texts { get; init; } = [];

    public bool Has(string name) => Ints.ContainsKey(name) || Floats.ContainsKey(name) || Texts.ContainsKey(name);

    public bool Remove(string name) => Ints.Remove(name) | Floats.Remove(name) | Texts.Remove(name);
}
