using System.Xml;
using Quillmark.Utils;

namespace Quillmark.Localisation.Serialization;

/// <summary>Writes the translation table as XML.</summary>
public static class StringItemSerializer
{
    public static void Serialize(IReadOnlyCollection<StringItemDefinition> items, string path) =>
        XmlExtensions.Save(path, writer => writer.WriteElement("Items", () =>
        {
            foreach (var item in items) Serialize(writer, item);
        }));

    static void Serialize(XmlWriter writer, StringItemDefinition item) => writer.WriteElement("Item", () =>
    {
        foreach (var (locale, text) in item.Translations)
            writer.WriteElement("Locale", () => writer.WriteString(text), new XmlExtensions.Attribute("Key", locale));
    }, new XmlExtensions.Attribute("Key", item.Key));
}
