using LocalisationConfig.ScriptLocalisation;
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TranslationTests
{
    public TranslationTests() => World.Start();

    [Fact]
    public void Accessors_return_the_texts_in_the_current_language()
    {
        Assets.Register("Texts/English", () => """{ "UI/ui_yes": "Yes", "UI/app-rating_message": "Nice, {0}?", "app_name": "Toys" }""");
        Assets.Register("Texts/German", () => """{ "UI/ui_yes": "Ja" }""");
        Assert.Equal("Yes", ScriptLocalization.UI.ui_yes);
        Assert.Equal("Nice, {0}?", ScriptLocalization.UI.app_rating_message);
        Assert.Equal("Toys", ScriptLocalization.app_name);
        Assert.Equal("", ScriptLocalization.UI.ui_no);

        Languages.CurrentName = "German";
        Assert.Equal("Ja", ScriptLocalization.UI.ui_yes);
        Assert.Equal("Ja", LocalizationValue.UI.ui_yes);
    }

    [Fact]
    public void Incomplete_translations_are_not_offered()
    {
        string completeTexts = $$"""{ {{string.Join(',', Terms.OnScreen.Select(term => $"\"{term}\": \"…\""))}} }""";
        Assets.Register("Texts/German", () => completeTexts);
        Assets.Register("Texts/French", () => completeTexts.Replace("UI/ui_yes", "UI/ui_oui"));
        Assert.Equal(["English", "German"], Languages.FullyTranslated.Select(language => language.Name));
    }
}
