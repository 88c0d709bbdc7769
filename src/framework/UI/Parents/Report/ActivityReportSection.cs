using System.Globalization;

namespace Mobbi.UI;

/// <summary>Row of the play time report: play time and learning goal of one part of an activity (mini-game).</summary>
public class ActivityReportSection : Component
{
    public UiLabel titleText = null!;
    public UiLabel timeText = null!;
    public UiLabel learningGoalText = null!;

    public void Init(ActivitySection section)
    {
        titleText.Text = Languages.Translate(section.title);
        string minutes = section.time.ToString(CultureInfo.InvariantCulture);
        timeText.Text = $"{minutes} {ScriptLocalization.ParentCenter.report_today_time_minutes}";
        learningGoalText.Text = Languages.Translate(section.learningGoal);
    }
}
