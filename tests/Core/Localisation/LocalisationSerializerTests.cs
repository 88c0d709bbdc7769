using System.Text;
using Quillmark.Localisation;
using Quillmark.Localisation.Serialization;

namespace Toybox.Core.Tests;

public sealed class LocalisationSerializerTests
{
    [Fact]
    public void Serialised_languages_can_be_read()
    {
        string path = Path.Combine(Files.DataFolder, "locales.xml");
        var locales = LocaleDeserializer.Deserialize(new(Encoding.UTF8.GetBytes(TestLanguages.Locales)));

        LocaleSerializer.Serialize(locales, path);
        var readLocales = LocaleDeserializer.Deserialize(new(File.ReadAllBytes(path)));

        Assert.Equal(locales.Select(Describe), readLocales.Select(Describe));

        static string Describe(LocaleDefinition locale) =>
            $"{locale.UniqueIdentifier} {locale.SystemLanguage} {locale.LanguageString} {string.Join('|', locale.Locales)}";
    }

    [Fact]
    public void Serialised_texts_can_be_read()
    {
        string path = Path.Combine(Files.DataFolder, "texts.xml");
        var texts = StringItemDeserializer.Deserialize(new(Encoding.UTF8.GetBytes(TestLanguages.Texts)));
        texts["hello"].Translations["FR"] = "<Ça & \"là\">\n";

        StringItemSerializer.Serialize(texts.Values, path);
        var readTexts = StringItemDeserializer.Deserialize(new(File.ReadAllBytes(path)));

        Assert.Equal(texts.Keys, readTexts.Keys);
        Assert.Equal(texts["hello"].Translations, readTexts["hello"].Translations);
    }
}
