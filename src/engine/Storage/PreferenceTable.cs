using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Toybox;

/// <summary>All preferences, as they stand in their file.</summary>
sealed class PreferenceTable
{
    public Dictionary<string, int> Ints { get; } = [];

    public Dictionary<string, float> Floats { get; } = [];

    public Dictionary<string, string> Texts { get; } = [];

    /// <summary>Takes every value that is of its kind, whatever else the text holds or lacks.</summary>
    /// <param name="fault">What is wrong with it, if anything.</param>
    public static PreferenceTable FromJson(byte[] json, out string? fault)
    {
        var table = new PreferenceTable();
        var faults = new List<string>();
        try
        {
            // As a stream, for the mark that some editors put at the start.
            using var document = JsonDocument.Parse(new MemoryStream(json));
            Take(document.RootElement, nameof(Ints), table.Ints, PreferenceFormat.Default.Int32, faults);
            Take(document.RootElement, nameof(Floats), table.Floats, PreferenceFormat.Default.Single, faults);
            Take(document.RootElement, nameof(Texts), table.Texts, PreferenceFormat.Default.String, faults);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            faults.Add(error.Message);
        }
        fault = faults.FirstOrDefault();
        return table;
    }

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, PreferenceFormat.Default.PreferenceTable);

    public bool Has(string name) => Ints.ContainsKey(name) || Floats.ContainsKey(name) || Texts.ContainsKey(name);

    /// <summary>A name has one value, of the kind that was set last.</summary>
    public void Set<T>(Dictionary<string, T> kind, string name, T value)
    {
        if (!kind.ContainsKey(name)) Remove(name);
        kind[name] = value;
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

    static void Take<T>(JsonElement all, string kind, Dictionary<string, T> into, JsonTypeInfo<T> format, List<string> faults)
    {
        if (!all.TryGetProperty(kind, out var values) || values.ValueKind != JsonValueKind.Object)
        {
            faults.Add($"It has no table of {kind}.");
            return;
        }
        foreach (var entry in values.EnumerateObject())
        {
            try { into[entry.Name] = entry.Value.Deserialize(format) ?? throw new JsonException(); }
            catch (JsonException) { faults.Add($"{entry.Name} is none of the {kind}."); }
        }
    }
}
