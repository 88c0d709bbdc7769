using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Toybox;

/// <summary>All preferences, in the structure of the preference file.</summary>
sealed class PreferenceTable
{
    static readonly string[] kinds = [nameof(Ints), nameof(Floats), nameof(Texts)];

    public Dictionary<string, int> Ints { get; } = [];

    public Dictionary<string, float> Floats { get; } = [];

    public Dictionary<string, string> Texts { get; } = [];

    /// <summary>Reads all valid values from a file, even if other values are damaged or missing.</summary>
    /// <param name="fault">Describes the first error. Null if there is none.</param>
    public static PreferenceTable FromJson(byte[] json, out string? fault)
    {
        var table = new PreferenceTable();
        var faults = new List<string>();
        try
        {
            // The parser reads a stream, which may start with the byte order mark that some editors write.
            using var document = JsonDocument.Parse(new MemoryStream(json));
            foreach (string kind in kinds)
            {
                if (document.RootElement.TryGetProperty(kind, out var values) && values.ValueKind == JsonValueKind.Object)
                    table.AddValues(kind, values, faults);
                else faults.Add($"It has no table of {kind}.");
            }
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            faults.Add(error.Message);
            table.RecoverValues(json);
        }
        fault = faults.FirstOrDefault();
        return table;
    }

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, PreferenceFormat.Default.PreferenceTable);

    public bool Has(string name) => Ints.ContainsKey(name) || Floats.ContainsKey(name) || Texts.ContainsKey(name);

    public void Set(string name, int value) => Set(Ints, name, value);

    public void Set(string name, float value) => Set(Floats, name, value);

    public void Set(string name, string value) => Set(Texts, name, value);

    // Sets a value, and removes any value of another type with the same name.
    void Set<T>(Dictionary<string, T> values, string name, T value)
    {
        if (!values.ContainsKey(name)) Remove(name);
        values[name] = value;
    }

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

    // Reads the values line by line. Each value has its own line, so that damage to other lines does not affect it. The last line is
    // skipped, since a number in it may be incomplete.
    void RecoverValues(byte[] json)
    {
        string kind = "";
        foreach (string line in Encoding.UTF8.GetString(json).Split('\n').SkipLast(1))
        {
            string entry = line.Trim().TrimEnd(',');
            if (kinds.FirstOrDefault(kind => entry == $"\"{kind}\": {{") is { } next)
            {
                kind = next;
                continue;
            }
            try
            {
                using var document = JsonDocument.Parse($"{{{entry}}}");
                AddValues(kind, document.RootElement, []);
            }
            catch (JsonException) { }
        }
    }

    void AddValues(string kind, JsonElement values, List<string> faults)
    {
        if (kind == nameof(Ints)) ReadInto(Ints, PreferenceFormat.Default.Int32);
        else if (kind == nameof(Floats)) ReadInto(Floats, PreferenceFormat.Default.Single);
        else if (kind == nameof(Texts)) ReadInto(Texts, PreferenceFormat.Default.String);

        void ReadInto<T>(Dictionary<string, T> target, JsonTypeInfo<T> format)
        {
            foreach (var entry in values.EnumerateObject())
            {
                try { target[entry.Name] = entry.Value.Deserialize(format) ?? throw new JsonException(); }
                catch (JsonException) { faults.Add($"{entry.Name} is none of the {kind}."); }
            }
        }
    }
}
