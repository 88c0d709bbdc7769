using Mobbi.UI;

namespace Toybox.Game.Tests;

/// <summary>Tests for opening the same activity twice.</summary>
public sealed class RepeatedVisitTests
{
    readonly TestApp app = new();

    [Fact]
    public void Learning_goals_appear_only_on_the_first_visit()
    {
        app.OpenMenu();

        app.EnterTrainSet();
        Assert.NotNull(Scenes.FindFirst<LearningGoalViewV2>());

        app.CloseLearningGoals();
        app.LeaveTrainSet();

        app.EnterTrainSet();
        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
    }

    [Fact]
    public void Play_time_of_all_visits_is_reported()
    {
        app.OpenMenu();

        app.EnterTrainSet();
        app.CloseLearningGoals();
        app.LeaveTrainSet();
        app.EnterTrainSet();
        app.LeaveTrainSet();

        Assert.InRange(Preferences.GetFloat("reporting.TrainSetGo/MYT_header"), 12, 30);
    }
}
