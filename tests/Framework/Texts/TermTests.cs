using LocalisationConfig.ScriptLocalisation;
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TermTests
{
    const int TermCount = 1263;
    const int ScriptTermCount = 235;

    [Fact]
    public void List_of_terms_is_complete()
    {
        Assert.Equal(TermCount, Terms.All.Count);
        Assert.Equal(TermCount, Terms.All.Distinct().Count());
    }

    [Fact]
    public void Each_term_has_an_accessor_in_its_category()
    {
        var categories = typeof(LocalizationKey).GetNestedTypes();
        Assert.Equal(66, categories.Length);

        var accessors = categories.SelectMany(static category => category.GetProperties());
        Assert.Equal(
            Terms.All.Select(static term => (GetCategory(term), term)).Order(),
            accessors.Select(static accessor => (accessor.DeclaringType!.Name, (string)accessor.GetValue(null)!)).Order());
    }

    [Fact]
    public void Script_terms_are_in_the_list()
    {
        var categories = typeof(ScriptTerms).GetNestedTypes();
        Assert.Equal(9, categories.Length);

        var fields = categories.SelectMany(static category => category.GetFields());
        string[] keys = [.. fields.Select(static field => (string)field.GetValue(null)!)];
        Assert.Equal(ScriptTermCount, keys.Length);
        Assert.Empty(keys.Except(Terms.All));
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

    static string GetCategory(string term) => term.Contains('/') ? term[..term.IndexOf('/')] : "Default";
}
