using System.Text.Json.Serialization;

namespace Toybox;

[JsonSourceGenerationOptions(WriteIndented = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(PreferenceTable))]
sealed partial class PreferenceFormat : JsonSerializerContext;
