using Quillmark.Localisation.Services;

namespace Toybox.Core.Tests;

/// <summary>Test configuration with English and French, and a few texts that contain placeholders.</summary>
static class TestLanguages
{
    public const string Locales = """
        <Items>
          <Item>
            <UniqueIdentifier>EN</UniqueIdentifier><SystemLanguage>English</SystemLanguage>
            <LanguageString>English</LanguageString><Locales>en-US, en-GB</Locales>
          </Item>
          <Item>
            <UniqueIdentifier>FR</UniqueIdentifier><SystemLanguage>French</SystemLanguage>
            <LanguageString>French</LanguageString><Locales>fr-FR,,fr-CA</Locales>
          </Item>
        </Items>
        """;

    public const string Texts = """
        <Items>
          <Item Key="hello"><Locale Key="EN">Hi</Locale><Locale Key="FR">Salut</Locale><Locale Key="EN">Hello</Locale></Item>
          <Item Key="dog"><Locale Key="EN">Dog</Locale><Locale Key="FR"></Locale></Item>
          <Item Key="empty"><Locale Key="EN"></Locale></Item>
        </Items>
        """;

    public static LocalisationService CreateService(string locales = Locales, string texts = Texts)
    {
        Assets.Register(LocalisationService.SupportedLocalesPath, () => locales);
        Assets.Register(LocalisationService.StringItemsPath, () => texts);
        World.Start();
        return LocalisationService.Instance;
    }
}
