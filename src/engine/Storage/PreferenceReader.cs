using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Toybox;

/// <summary>Reads a <see cref="PreferenceTable"/> from JSON, including all valid values of a damaged file.</summary>
sealed class PreferenceReader
{
    readonly PreferenceTable table = new();
    readonly List<string> faults = [];

    // Adds the properties of a JSON object to a dictionary of the table, by the name of that dictionary.
    readonly OrderedDictionary<string, Action<JsonElement>> adders = [];

    PreferenceReader()
    {
        DefineAdder(nameof(PreferenceTable.Ints), table.Ints, PreferenceFormat.Default.Int32);
        DefineAdder(nameof(PreferenceTable.Floats), table.Floats, PreferenceFormat.Default.Single);
        DefineAdder(nameof(PreferenceTable.Texts), table.Texts, PreferenceFormat.Default.String);
    }

    /// <summary>Reads all valid values from a file, even if other values are damaged or missing.</summary>
    /// <param name="fault">Describes the first error. Null if there is none.</param>
    public static PreferenceTable Read(byte[] json, out string? fault)
    {
        var reader = new PreferenceReader();
        reader.Read(json);
        fault = reader.faults.FirstOrDefault();
        return reader.table;
    }

    void Read(byte[] json)
    {
        try
        {
            // The parser reads a stream, which may start with the byte order mark that some editors write.
            using var document = JsonDocument.Parse(new MemoryStream(json));
            foreach (var (kind, addValues) in adders)
            {
                bool hasTable = document.RootElement.TryGetProperty(kind, out var values) && values.ValueKind == JsonValueKind.Object;
                if (hasTable) addValues(values);
                else faults.Add($"It has no table of {kind}.");
            }
        }
        catch (Exception error) when (IsFormatError(error))
        {
            faults.Add(error.Message);
            RecoverValues(json);
        }
    }

    // Reads the values line by line. Each value has its own line, so that damage to other lines does not affect it. The last line is
    // skipped, since a number in it may be incomplete.
    void RecoverValues(byte[] json)
    {
        Action<JsonElement>? addValues = null;
        var completeLines = Encoding.UTF8.GetString(json).Split('\n').SkipLast(1);
        foreach (string line in completeLines)
        {
            string entry = line.Trim().TrimEnd(',');
            string? startedKind = adders.Keys.FirstOrDefault(kind => entry == $"\"{kind}\": {{");
            if (startedKind is not null)
            {
                addValues = adders[startedKind];
                continue;
            }
            try
            {
                using var document = JsonDocument.Parse($"{{{entry}}}");
                addValues?.Invoke(document.RootElement);
            }
            catch (Exception error) when (IsFormatError(error)) { }
        }
    }

    // The parser reports invalid characters in a name as an InvalidOperationException.
    static bool IsFormatError(Exception error) => error is JsonException or InvalidOperationException;

    void DefineAdder<T>(string kind, Dictionary<string, T> target, JsonTypeInfo<T> format) => adders[kind] = values =>
    {
        foreach (var entry in values.EnumerateObject())
        {
            try { target[entry.Name] = entry.Value.Deserialize(format) ?? throw new JsonException(); }
            catch (JsonException) { faults.Add($"{entry.Name} is none of the {kind}."); }
        }
    };
}
