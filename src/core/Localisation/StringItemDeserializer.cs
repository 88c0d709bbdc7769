using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Localisation.Serialization;

/// <summary>Reads the translation table from XML.</summary>
public static class StringItemDeserializer
{
    /// <summary>Returns all localised texts by key. If a key occurs twice, the last one wins.</summary>
    /// <exception cref="XmlException">The document is not valid XML.</exception>
    public static Dictionary<string, StringItemDefinition> Deserialize(MemoryStream stream)
    {
        using var reader = XmlReader.Create(stream, XmlExtensions.ReaderSettings);
        var items = new Dictionary<string, StringItemDefinition>();
        reader.ReadContent("Items", () =>
        {
            while (reader.IsStartElement("Item"))
            {
                var item = ReadItem(reader);
                items[item.Key] = item;
            }
        });
        return items;
    }

    static StringItemDefinition ReadItem(XmlReader reader)
    {
        var item = new StringItemDefinition { Key = KeyOf(reader) };
        reader.ReadStartElement();
        while (reader.IsStartElement("Locale"))
        {
            string locale = KeyOf(reader);
            item.Translations[locale] = reader.ReadElement("Locale");
        }
        reader.ReadEndElement();
        return item;
    }

    static string KeyOf(XmlReader reader) => reader.GetAttribute("Key") ?? throw new XmlException($"A {reader.Name} has no key.");
}
