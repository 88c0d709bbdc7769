using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class ReportPageTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Report_rounds_play_time_up_to_minutes_and_can_be_expanded()
    {
        Preferences.Set("reporting.TrainSetGo/MYT_header", 61f);
        for (int i = 0; i < 2; i++)
        {
            parents.Open(ParentsPage.Reports);
            var header = Scenes.FindAll<ActivityReportHeader>().Single(header => header.titleText.Text == "Train Ride");
            Assert.Empty(Scenes.FindAll<ActivityReportSection>());
            header.buttons[0].Click();
            parents.Play.Wait(.2f);
            var rows = Scenes.FindAll<ActivityReportSection>();
            Assert.Equal("Build a train", rows[0].titleText.Text);
            Assert.Equal("2 min", rows[0].timeText.Text);
            Assert.Equal("Finding new ideas", rows[0].learningGoalText.Text);
            Assert.Equal("0 min", rows[1].timeText.Text);
            Assert.Equal(0, header.arrow.Transform.LocalEulerAngles.Z, .01f);
            parents.Open(ParentsPage.Help);
        }
    }

    [Theory]
    [InlineData("English", 1)]
    [InlineData("Arabic", -1)]
    public void Report_arrows_point_in_reading_direction_and_down_when_expanded(string language, int readingDirection)
    {
        Languages.CurrentName = language;
        parents.Open(ParentsPage.Reports);
        var header = Scenes.FindAll<ActivityReportHeader>()[0];
        var arrow = header.arrow.Object.Find("Sign")!.Transform;
        foreach (var expected in new[] { new Vector3(readingDirection, 0, 0), new(0, -1, 0), new(readingDirection, 0, 0) })
        {
            Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(Vector3.UnitX, arrow.Rotation)), .01f);
            header.buttons[0].Click();
            parents.Play.Wait(.3f);
        }
    }
}
