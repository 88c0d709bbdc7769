using Quillmark.Localisation;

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
    [InlineData("<Items/>", false)]
    [InlineData("<Other/>", false)]
    [InlineData("<Items><Item><UniqueIdentifier>EN", true)]
    [InlineData("<!DOCTYPE Items [<!ENTITY e 'EN'>]><Items/>", true)]
    public void Invalid_list_of_languages_is_replaced_by_English(string locales, bool isLogged)
    {
        var log = new LogRecorder();
        var service = TestLanguages.CreateService(locales, locales);
        Assert.Equal(["en-US", "en-GB", "en-IE"], Assert.Single(service.SupportedLocales).Locales);
        Assert.Equal("EN", service.CurrentLocale.UniqueIdentifier);
        Assert.Equal("hello", service.GetText("hello"));
        Assert.Equal(isLogged, log.Lines.Exists(static line => line.Contains("ReadLocales - An exception of type 'XmlException'")));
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
