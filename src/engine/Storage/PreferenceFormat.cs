using System.Text.Json.Serialization;

namespace Toybox;

[JsonSourceGenerationOptions(WriteIndented = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals)]
[JsonSerializable(typeof(PreferenceTable))]
sealed partial class PreferenceFormat : JsonSerializerContext;
