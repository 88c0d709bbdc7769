using Quillmark.Utils;

namespace Quillmark.Localisation.Serialization;

/// <summary>Writes the list of supported languages as XML.</summary>
public static class LocaleSerializer
{
    public static void Serialize(IReadOnlyCollection<LocaleDefinition> items, string path) =>
        XmlExtensions.Save(path, writer => writer.WriteElement("Items", () =>
        {
            foreach (var item in items)
                writer.WriteElement("Item", () =>
                {
                    writer.WriteElement("UniqueIdentifier", item.UniqueIdentifier);
                    writer.WriteElement("SystemLanguage", item.SystemLanguage.ToString());
                    writer.WriteElement("LanguageString", item.LanguageString);
                    writer.WriteElement("Locales", string.Join(',', item.Locales));
                });
        }));
}
