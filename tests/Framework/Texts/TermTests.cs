using LocalisationConfig.ScriptLocalisation;
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TermTests
{
    public TermTests()
    {
        World.Start();
    }

    [Fact]
    public void List_of_terms_is_complete()
    {
        const int TermCount = 1263;
        Assert.Equal(TermCount, Terms.All.Count);
        Assert.Equal(TermCount, Terms.All.Distinct().Count());
        Assert.Equal(66, typeof(LocalizationKey).GetNestedTypes().Length);

        var scriptCategories = typeof(ScriptTerms).GetNestedTypes();
        Assert.Equal(9, scriptCategories.Length);
        Assert.Equal(235, scriptCategories.Sum(category => category.GetFields().Length));
    }

    [Theory]
    [InlineData("UI", 46)]
    [InlineData("Credits", 57)]
    [InlineData("PC_Help_Section", 34)]
    [InlineData("Default", 9)]
    [InlineData("WorldAnimals", 31)]
    [InlineData("DinoWorld", 13)]
    [InlineData("CreativeBuilding", 15)]
    [InlineData("DoctorDoctor", 18)]
    [InlineData("UnderTheSea", 22)]
    [InlineData("WinterHoliday", 17)]
    [InlineData("Puzzle_FreeGift_5", 9)]
    public void Category_contains_all_of_its_terms(string category, int expectedCount) =>
        Assert.Equal(expectedCount, typeof(LocalizationKey).GetNestedType(category)!.GetProperties().Length);

    [Theory]
    [InlineData("UI", 44)]
    [InlineData("Credits", 33)]
    [InlineData("PC_Help_Section", 29)]
    public void Category_contains_all_of_its_script_terms(string category, int expectedCount) =>
        Assert.Equal(expectedCount, typeof(ScriptTerms).GetNestedType(category)!.GetFields().Length);

    [Fact]
    public void Keys_differ_from_their_accessors_in_characters_that_names_cannot_contain()
    {
        Assert.Equal("UI/app-rating_message", LocalizationKey.UI.app_rating_message);
        Assert.Equal("app_name", LocalizationKey.Default.app_name);
        Assert.Equal("Puzzle_Bath/activity_1-liner", LocalizationKey.Puzzle_Bath.activity_1_liner);
        Assert.Equal("FireRescue/WUASlide_header", LocalizationKey.FireRescue.WUASlide_header);
        Assert.Equal("UnderTheSea/treasire_hunt_family_play_1", LocalizationKey.UnderTheSea.treasire_hunt_family_play_1);
        Assert.Equal("LearningLabels/eq_play_idea", LocalizationKey.LearningLabels.eq_play_idea);
        Assert.Equal("ParentCenter/report_today-time_minutes", ScriptTerms.ParentCenter.report_today_time_minutes);
    }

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
        Assert.Equal(["English", "German"], Languages.Complete.Select(language => language.Name));
    }
}
