using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Localisation.Serialization;

public static class LocaleDeserializer
{
    /// <exception cref="XmlException">The document is damaged.</exception>
    /// <exception cref="ArgumentException">It names a language that nobody knows.</exception>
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
