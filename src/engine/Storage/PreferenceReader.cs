using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Toybox;

/// <summary>Parses a <see cref="PreferenceTable"/> from JSON, and recovers the valid values of a damaged file.</summary>
sealed class PreferenceReader
{
    // Names of the dictionaries in the table.
    static readonly string[] kinds = [nameof(PreferenceTable.Ints), nameof(PreferenceTable.Floats), nameof(PreferenceTable.Texts)];

    readonly PreferenceTable table = new();
    string? firstFault;

    PreferenceReader() { }

    /// <summary>Parses all valid values in a file, even if others are damaged or missing.</summary>
    /// <param name="fault">Description of the first error, or null if there is none.</param>
    public static PreferenceTable Read(byte[] json, out string? fault)
    {
        var reader = new PreferenceReader();
        reader.Read(json);
        fault = reader.firstFault;
        return reader.table;
    }

    void Read(byte[] json)
    {
        try
        {
            // The parser reads a stream, which may start with the byte order mark that some editors write.
            using var document = JsonDocument.Parse(new MemoryStream(json));
            foreach (string kind in kinds)
            {
                bool hasKind = document.RootElement.TryGetProperty(kind, out var values) && values.ValueKind == JsonValueKind.Object;
                if (hasKind) AddValues(kind, values);
                else Report($"It has no table of {kind}.");
            }
        }
        catch (Exception error) when (IsFormatError(error))
        {
            Report(error.Message);
            RecoverValues(json);
        }
    }

    // Reads the values line by line. Each value has its own line, so that damage to other lines does not affect it. The last line is
    // skipped, since a number in it may be incomplete.
    void RecoverValues(byte[] json)
    {
        string? currentKind = null;
        var completeLines = Encoding.UTF8.GetString(json).Split('\n').SkipLast(1);
        foreach (string line in completeLines)
        {
            string entry = line.Trim().TrimEnd(',');
            string? startedKind = Array.Find(kinds, kind => entry == $"\"{kind}\": {{");
            if (startedKind is not null) currentKind = startedKind;
            else if (currentKind is not null) RecoverValue(currentKind, entry);
        }
    }

    void RecoverValue(string kind, string entry)
    {
        try
        {
            using var document = JsonDocument.Parse($"{{{entry}}}");
            AddValues(kind, document.RootElement);
        }
        catch (Exception error) when (IsFormatError(error)) { }
    }

    // The parser reports invalid characters in a name as an InvalidOperationException.
    static bool IsFormatError(Exception error) => error is JsonException or InvalidOperationException;

    void AddValues(string kind, JsonElement values)
    {
        switch (kind)
        {
            case nameof(PreferenceTable.Ints): AddValues(table.Ints, kind, values, PreferenceFormat.Default.Int32); break;
            case nameof(PreferenceTable.Floats): AddValues(table.Floats, kind, values, PreferenceFormat.Default.Single); break;
            case nameof(PreferenceTable.Texts): AddValues(table.Texts, kind, values, PreferenceFormat.Default.String); break;
        }
    }

    void AddValues<T>(Dictionary<string, T> target, string kind, JsonElement values, JsonTypeInfo<T> format)
    {
        foreach (var entry in values.EnumerateObject())
        {
            try { target[entry.Name] = entry.Value.Deserialize(format) ?? throw new JsonException(); }
            catch (JsonException) { Report($"{entry.Name} is none of the {kind}."); }
        }
    }

    void Report(string fault) => firstFault ??= fault;
}
