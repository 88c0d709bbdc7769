using Mobbi;
using Quillmark.Localisation;
using Quillmark.Vantaro;
using Vantaro.Games;

namespace Toybox.Framework.Tests;

public sealed class VantaroLanguageTests
{
    public VantaroLanguageTests()
    {
        World.Start();
    }

    [Theory]
    [InlineData("de", "AT", "German", "de")]
    [InlineData("pt", "PT", "Portuguese_BR", "pt-BR")]
    [InlineData("es", "ES", "Spanish_EU", "es-ES")]
    [InlineData("es", "MX", "Spanish_LA", "es-419")]
    [InlineData("nb", "NO", "Norwegian", "no")]
    [InlineData("eo", "", "English", "en")]
    public void App_uses_the_language_of_the_computer(string language, string country, string expectedName, string expectedCode)
    {
        SystemLocale.Detect = () => (language, country);
        string? reportedCode = null;
        VantaroLanguage.OnVantaroLanguageChange += changedCode => reportedCode = changedCode;

        new SceneObject().Add<VantaroLanguage>().UpdateLanguage();
        Assert.Equal(expectedName, Languages.CurrentName);
        Assert.Equal(expectedCode, Languages.CurrentCode);
        Assert.Equal(expectedCode, reportedCode);

        World.Start();
        Assert.Equal(expectedName, Languages.CurrentName);
    }

    [Fact]
    public void Language_that_a_parent_has_chosen_is_kept()
    {
        var platform = new FakeGamesSdk();
        VantaroGamesSdk.Instance = platform;
        var language = new SceneObject().Add<VantaroLanguage>();

        Languages.SetLanguage("French", "fr");
        VantaroLanguage.SetLanguageManuallySet(true);
        language.UpdateLanguage();
        Assert.Equal("French", Languages.CurrentName);

        new SceneObject().Add<VantaroTestLanguageButton>().ClearLanguagePref();
        platform.Language = "";
        language.UpdateLanguage();
        Assert.Equal("French", Languages.CurrentName);

        platform.Language = "DE";
        language.UpdateLanguage();
        Assert.Equal("German", Languages.CurrentName);
    }
}
