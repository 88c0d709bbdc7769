using System.Text;
using Quillmark.Localisation;
using Quillmark.Localisation.Serialization;
using Quillmark.Localisation.Services;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class LocalisationTests : IDisposable
{
    const string Locales = """
        <Items>
          <Item><UniqueIdentifier>EN</UniqueIdentifier><SystemLanguage>English</SystemLanguage><LanguageString>English</LanguageString><Locales>en-US, en-GB</Locales></Item>
          <Item><UniqueIdentifier>FR</UniqueIdentifier><SystemLanguage>French</SystemLanguage><LanguageString>French</LanguageString><Locales>fr-FR,,fr-CA</Locales></Item>
        </Items>
        """;

    const string Strings = """
        <Items>
          <Item Key="hello"><Locale Key="EN">Hi</Locale><Locale Key="FR">Salut</Locale><Locale Key="EN">Hello</Locale></Item>
          <Item Key="dog"><Locale Key="EN">Dog</Locale><Locale Key="FR"></Locale></Item>
          <Item Key="empty"><Locale Key="EN"></Locale></Item>
        </Items>
        """;

    readonly List<string> lines = [];

    public LocalisationTests()
    {
        World.Start();
        Log.LineWritten += AddLine;
    }

    public void Dispose()
    {
        Log.LineWritten -= AddLine;
        CreateService("<Items/>", "<Items/>");
    }

    void AddLine(Log.Line line) => lines.Add($"{line.Level}: {line.Text}");

    static LocalisationService CreateService(string locales, string strings)
    {
        Assets.Register(LocalisationService.SupportedLocalesPath, () => locales);
        Assets.Register(LocalisationService.StringItemsPath, () => strings);
        World.Start();
        return LocalisationService.Instance;
    }

    [Fact]
    public void Missing_text_is_taken_from_the_first_language_or_replaced_by_its_key()
    {
        var service = CreateService(Locales, Strings);
        Assert.Equal("Hello", service.GetText("hello"));
        Assert.Equal("empty", service.GetText("empty"));

        service.CurrentLocale = service.SupportedLocales.Last();
        lines.Clear();
        Assert.Equal("Salut", service.GetText("hello"));
        Assert.Equal("Dog", service.GetText("dog"));
        Assert.Equal("cat", service.GetText("cat"));

        string[] expectedLines =
        [
            "Warning: [Localisation] LocalisationService::GetValueFrom - Cannot find StringItem value for 'dog' in locale 'French'",
            "Warning: [Localisation] LocalisationService::GetValueFrom - The key 'cat' does not exist in the localisation data set.",
        ];
        Assert.Equal(expectedLines, lines);
    }

    [Fact]
    public void Languages_are_read_in_their_order()
    {
        var service = CreateService(Locales, Strings);

        Assert.Equal(["English", "French"], service.SupportedLocales.Select(locale => locale.ToString()));
        Assert.Equal(["fr-FR", "", "fr-CA"], service.SupportedLocales.Last().Locales);
    }

    [Fact]
    public void Console_command_changes_the_language()
    {
        var service = CreateService(Locales, Strings);
        int changes = 0;
        service.LocaleChanged += _ => changes++;
        lines.Clear();

        ConsoleView.ExecuteCommand("set_lang", ["FR"]);
        ConsoleView.ExecuteCommand("set_lang", ["FR"]);
        ConsoleView.ExecuteCommand("set_lang", ["en"]);

        Assert.Equal("French", service.CurrentLocale.LanguageString);
        Assert.Equal(1, changes);

        string[] expectedLines =
        [
            "Info: [Localisation] LocalisationService::SetCurrentLocale - Setting Locale to 'French'.",
            "Error: [Localisation] 'en' is not a recognised locale.",
        ];
        Assert.Equal(expectedLines, lines);
    }

    [Theory]
    [InlineData("<Items/>", false)]
    [InlineData("<Other/>", false)]
    [InlineData("<Items><Item><UniqueIdentifier>EN", true)]
    [InlineData("<!DOCTYPE Items [<!ENTITY e 'EN'>]><Items/>", true)]
    public void Invalid_list_of_languages_is_replaced_by_English(string locales, bool isLogged)
    {
        var service = CreateService(locales, locales);
        Assert.Equal(["en-US", "en-GB", "en-IE"], Assert.Single(service.SupportedLocales).Locales);
        Assert.Equal("EN", service.CurrentLocale.UniqueIdentifier);
        Assert.Equal("hello", service.GetText("hello"));
        Assert.Equal(isLogged, lines.Exists(static line => line.Contains("ReadLocales - An exception of type 'XmlException'")));
    }

    [Fact]
    public void Serialised_languages_can_be_read()
    {
        string path = Path.Combine(Files.DataFolder, "locales.xml");
        var locales = LocaleDeserializer.Deserialize(new(Encoding.UTF8.GetBytes(Locales)));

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
        var texts = StringItemDeserializer.Deserialize(new(Encoding.UTF8.GetBytes(Strings)));
        texts["hello"].Translations["FR"] = "<Ça & \"là\">\n";

        StringItemSerializer.Serialize(texts.Values, path);
        var readTexts = StringItemDeserializer.Deserialize(new(File.ReadAllBytes(path)));

        Assert.Equal(texts.Keys, readTexts.Keys);
        Assert.Equal(texts["hello"].Translations, readTexts["hello"].Translations);
    }

    [Theory]
    [InlineData("pt", "BR", "pt-BR")]
    [InlineData("eo", "", "eo")]
    [InlineData("no language", "", "en-US")]
    public void Culture_is_that_of_the_operating_system(string language, string country, string culture)
    {
        SystemLocale.Detect = () => (language, country);
        Assert.Equal(culture, CultureProviderFactory.Construct().CurrentCulture.Name);
    }
}
