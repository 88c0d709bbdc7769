using System.Globalization;
using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Configuration.Remote;

/// <summary>Parser for the remote configuration's XML document.</summary>
static class RemoteConfigDocument
{
    const string dateFormat = "HH:mm;yy:MM:dd";

    /// <summary>Parses the remote configuration and returns its variables by name.</summary>
    /// <exception cref="XmlException">The document is not valid XML.</exception>
    /// <exception cref="ArgumentException">Two variables have the same name.</exception>
    public static Dictionary<string, object> Read(string text)
    {
        var values = new Dictionary<string, object>();
        using var reader = XmlReader.Create(new StringReader(text), XmlExtensions.ReaderSettings);
        while (reader.Read())
        {
            if (reader is not { NodeType: XmlNodeType.Element, Name: "ConfigVar" }) continue;
            if (reader.GetAttribute("Name") is not { Length: > 0 } name) continue;
            if (reader.GetAttribute("Value") is { } value) values.Add(name, ParseValue(value));
        }
        return values;
    }

    /// <summary>
    /// Parses a configuration value as the first type that fits: DateTime, bool, int or float. Otherwise, returns the text unchanged.
    /// </summary>
    public static object ParseValue(string text)
    {
        var culture = CultureInfo.CurrentCulture;
        if (DateTime.TryParseExact(text, dateFormat, culture, DateTimeStyles.None, out var moment)) return moment;
        if (bool.TryParse(text, out bool isTrue)) return isTrue;
        if (int.TryParse(text, NumberStyles.Integer, culture, out int whole)) return whole;
        bool isNumber = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number);
        return isNumber ? number : text;
    }
}
