/*
 * Checks the play time report: its times, names, arrows, and how it expands and collapses. Play
 * times are put into `Preferences` before the page is opened, in place of playing the activity.
 * `ExpandTrainRide` then opens the page, confirms that nothing is expanded and expands a single
 * activity, so the sections it returns all belong to that one.
 */
using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class ReportPageTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Report_rounds_play_time_up_to_minutes()
    {
        // Time is stored in seconds. 61 seconds are just over one minute and must show as 2, where
        // rounding to the nearest minute would give 1.
        Preferences.Set("reporting.TrainSetGo/MYT_header", 61f);

        var sections = ExpandTrainRide();

        Assert.Equal("2 min", sections[0].timeText.Text);
        Assert.Equal("0 min", sections[1].timeText.Text);
    }

    [Fact]
    public void Report_names_the_learning_goal_of_each_section()
    {
        var section = ExpandTrainRide()[0];

        Assert.Equal("Build a train", section.titleText.Text);
        Assert.Equal("Finding new ideas", section.learningGoalText.Text);
    }

    [Fact]
    public void Reopened_report_is_collapsed_and_can_be_expanded_again()
    {
        Preferences.Set("reporting.TrainSetGo/MYT_header", 61f);
        // Turned into strings at once, because the section objects are gone when the report is
        // opened again and only their texts can be compared.
        string[] sections = [.. ExpandTrainRide().Select(GetTexts)];
        parents.Open(ParentsPage.Help);

        parents.Open(ParentsPage.Reports);
        Assert.Empty(Scenes.FindAll<ActivityReportSection>());

        Assert.Equal(sections, ExpandTrainRide().Select(GetTexts));

        static string GetTexts(ActivityReportSection section) =>
            $"{section.titleText.Text}, {section.timeText.Text}, {section.learningGoalText.Text}";
    }

    [Theory]
    [InlineData("English", 1)]
    [InlineData("Arabic", -1)]
    public void Report_arrows_point_in_reading_direction_and_down_when_expanded(string language, int readingDirection)
    {
        // Has to come before the page is opened, so that the arrows are created for this reading
        // direction.
        Languages.CurrentName = language;
        parents.Open(ParentsPage.Reports);
        var header = Scenes.FindAll<ActivityReportHeader>()[0];
        var arrow = header.arrow.Object.Find("Sign")!.Transform;
        // The three directions stand for collapsed, expanded and collapsed again. Each pass checks
        // the arrow first and then clicks for the next one.
        foreach (var expected in new[] { new Vector3(readingDirection, 0, 0), new(0, -1, 0), new(readingDirection, 0, 0) })
        {
            // Rotates the X axis like the arrow and measures the distance to the expected
            // direction. A turn of -90 degrees about Z gives (0, -1, 0), and 180 degrees gives
            // (-1, 0, 0).
            Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(Vector3.UnitX, arrow.Rotation)), .01f);
            header.buttons[0].Click();
            parents.Play.Wait(.3f);
        }
    }

    /// <summary>Opens the report of the toy train, and returns its sections.</summary>
    List<ActivityReportSection> ExpandTrainRide()
    {
        parents.Open(ParentsPage.Reports);
        Assert.Empty(Scenes.FindAll<ActivityReportSection>());
        // `Single` also fails if two activities have this title.
        Scenes.FindAll<ActivityReportHeader>().Single(static header => header.titleText.Text == "Train Ride").buttons[0].Click();
        parents.Play.Wait(.2f);
        return [.. Scenes.FindAll<ActivityReportSection>()];
    }
}
