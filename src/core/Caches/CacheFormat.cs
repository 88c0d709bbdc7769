using System.Text.Json.Serialization;

namespace Quillmark.Caches;

[JsonSerializable(typeof(List<string>))]
sealed partial class CacheFormat : JsonSerializerContext;
