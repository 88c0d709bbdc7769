using System.Globalization;

namespace Mobbi.UI;

/// <summary>How long a part of an activity has been played, and what it is good for.</summary>
public class ActivityReportSection : Component
{
    public UiLabel titleText = null!, timeText = null!, learningGoalText = null!;

    public void Init(ActivitySection section)
    {
        titleText.Text = Languages.Translate(section.title);
        string minutes = section.time.ToString(CultureInfo.InvariantCulture);
        timeText.Text = $"{minutes} {ScriptLocalization.ParentCenter.report_today_time_minutes}";
        learningGoalText.Text = Languages.Translate(section.learningGoal);
    }
}
