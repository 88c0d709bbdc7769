using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Localisation.Serialization;

/// <summary>Reads the list of supported languages from XML.</summary>
public static class LocaleDeserializer
{
    /// <summary>Returns the supported languages in the order of the document.</summary>
    /// <exception cref="XmlException">The document is not valid XML.</exception>
    /// <exception cref="ArgumentException">A language is not a member of <see cref="SystemLanguage"/>.</exception>
    public static List<LocaleDefinition> Deserialize(MemoryStream stream)
    {
        using var reader = XmlReader.Create(stream, XmlExtensions.ReaderSettings);
        var items = new List<LocaleDefinition>();
        reader.ReadContent("Items", () =>
        {
            while (reader.IsStartElement("Item")) items.Add(ReadItem(reader));
        });
        return items;
    }

    static LocaleDefinition ReadItem(XmlReader reader)
    {
        reader.ReadStartElement();
        var item = new LocaleDefinition
        {
            UniqueIdentifier = reader.ReadElement("UniqueIdentifier"),
            SystemLanguage = Enum.Parse<SystemLanguage>(reader.ReadElement("SystemLanguage")),
            LanguageString = reader.ReadElement("LanguageString"),
            Locales = reader.ReadElement("Locales").Split(','),
        };
        reader.ReadEndElement();
        return item;
    }
}
