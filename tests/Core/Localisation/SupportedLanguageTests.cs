using Quillmark.Localisation;
using Quillmark.Localisation.Services;

namespace Toybox.Core.Tests;

public sealed class SupportedLanguageTests
{
    [Fact]
    public void Languages_are_read_in_their_order()
    {
        var service = TestLanguages.CreateService();

        Assert.Equal(["English", "French"], service.SupportedLocales.Select(locale => locale.ToString()));
        Assert.Equal(["fr-FR", "", "fr-CA"], service.SupportedLocales.Last().Locales);
    }

    [Theory]
    [InlineData("<Items/>")]
    [InlineData("<Other/>")]
    public void Empty_list_of_languages_is_replaced_by_English(string locales)
    {
        var log = new LogRecorder();

        var service = TestLanguages.CreateService(locales, texts: locales);

        AssertOnlyEnglish(service);
        Assert.DoesNotContain(log.Lines, IsXmlError);
    }

    [Theory]
    [InlineData("<Items><Item><UniqueIdentifier>EN")]
    [InlineData("<!DOCTYPE Items [<!ENTITY e 'EN'>]><Items/>")]
    public void Damaged_list_of_languages_is_logged_and_replaced_by_English(string locales)
    {
        var log = new LogRecorder();

        var service = TestLanguages.CreateService(locales, texts: locales);

        AssertOnlyEnglish(service);
        Assert.Contains(log.Lines, IsXmlError);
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

    static void AssertOnlyEnglish(LocalisationService service)
    {
        Assert.Equal(["en-US", "en-GB", "en-IE"], Assert.Single(service.SupportedLocales).Locales);
        Assert.Equal("EN", service.CurrentLocale.UniqueIdentifier);
        Assert.Equal("hello", service.GetText("hello"));
    }

    static bool IsXmlError(string line) => line.Contains("ReadLocales - An exception of type 'XmlException'");
}
