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
