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
        Assert.Equal(1263, Terms.All.Count);
        Assert.Equal(1263, Terms.All.Distinct().Count());

        var sizes = typeof(LocalizationKey).GetNestedTypes()
            .ToDictionary(category => category.Name, category => category.GetProperties().Length);
        Assert.Equal(66, sizes.Count);
        Assert.Equal([46, 57, 34, 9, 31, 13, 15, 18, 22, 17, 9], [sizes["UI"], sizes["Credits"], sizes["PC_Help_Section"], sizes["Default"],
            sizes["WorldAnimals"], sizes["DinoWorld"], sizes["CreativeBuilding"], sizes["DoctorDoctor"], sizes["UnderTheSea"],
            sizes["WinterHoliday"], sizes["Puzzle_FreeGift_5"]]);

        var scriptSizes = typeof(ScriptTerms).GetNestedTypes().ToDictionary(category => category.Name,
            category => category.GetFields().Length);
        Assert.Equal(9, scriptSizes.Count);
        Assert.Equal(235, scriptSizes.Values.Sum());
        Assert.Equal(44, scriptSizes["UI"]);
        Assert.Equal(33, scriptSizes["Credits"]);
        Assert.Equal(29, scriptSizes["PC_Help_Section"]);
    }

    [Fact]
    public void Accessors_return_the_keys_and_the_texts_of_their_terms()
    {
        Assert.Equal("UI/app-rating_message", LocalizationKey.UI.app_rating_message);
        Assert.Equal("app_name", LocalizationKey.Default.app_name);
        Assert.Equal("Puzzle_Bath/activity_1-liner", LocalizationKey.Puzzle_Bath.activity_1_liner);
        Assert.Equal("FireRescue/WUASlide_header", LocalizationKey.FireRescue.WUASlide_header);
        Assert.Equal("UnderTheSea/treasire_hunt_family_play_1", LocalizationKey.UnderTheSea.treasire_hunt_family_play_1);
        Assert.Equal("LearningLabels/eq_play_idea", LocalizationKey.LearningLabels.eq_play_idea);
        Assert.Equal("ParentCenter/report_today-time_minutes", ScriptTerms.ParentCenter.report_today_time_minutes);

        Assets.Register("Texts/English", () => """{ "UI/ui_yes": "Yes", "UI/app-rating_message": "Nice, {0}?", "app_name": "Toys" }""");
        Assets.Register("Texts/German", () => """{ "UI/ui_yes": "Ja" }""");
        Assert.Equal("Yes", ScriptLocalization.UI.ui_yes);
        Assert.Equal("Nice, {0}?", ScriptLocalization.UI.app_rating_message);
        Assert.Equal("Toys", ScriptLocalization.app_name);
        Assert.Equal("", ScriptLocalization.UI.ui_no);

        Languages.Current = "German";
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
