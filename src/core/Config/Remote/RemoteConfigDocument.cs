using System.Globalization;
using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Configuration.Remote;

/// <summary>Reads the file with the values.</summary>
static class RemoteConfigDocument
{
    const string dateFormat = "HH:mm;yy:MM:dd";

    /// <exception cref="XmlException">It is damaged.</exception>
    /// <exception cref="ArgumentException">A name occurs twice.</exception>
    public static Dictionary<string, object> Read(string text)
    {
        var values = new Dictionary<string, object>();
        using var reader = XmlReader.Create(new StringReader(text), XmlExtensions.ReaderSettings);
        while (reader.Read())
            if (reader is { NodeType: XmlNodeType.Element, Name: "ConfigVar" } && reader.GetAttribute("Name") is { Length: > 0 } name
                && reader.GetAttribute("Value") is { } value) values.Add(name, ParseValue(value));
        return values;
    }

    /// <summary>A date and time, a boolean, an int or a float if the text reads as one, else the text.</summary>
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
