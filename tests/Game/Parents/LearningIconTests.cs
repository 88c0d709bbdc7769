/*
 * Maps the values of three learning goal enums to prefab paths and checks that each prefab exists
 * and that its name has a translation. Only `AppSetup.Initialise` is needed, since assets and
 * languages are used without opening a scene.
 */
using Mobbi;
using Mobbi.UI;
using R3;

namespace Toybox.Game.Tests;

public sealed class LearningIconTests
{
    public LearningIconTests() => AppSetup.Initialise();

    [Fact]
    public void Every_learning_goal_has_an_icon_with_a_text()
    {
        // Built from the enums themselves, so a newly added goal is tested without a change here.
        string[] paths =
        [
            .. Enum.GetValues<LearningGoal>().Select(LearningGoalView.MapPath),
            .. Enum.GetValues<LearningGoalV2>().Select(LearningGoalViewV2.MapPath),
            .. Enum.GetValues<LearningGoalV3>().Select(LearningGoalViewV3.MapPath),
        ];
        // The name of the prefab, not its path, is the key of the translation.
        foreach (string path in paths) Assert.NotEqual("", Languages.Translate(Assets.Get<IPrefab>(path)!.Name));
        Assert.Equal("UI/LearningIcons/LearningIcon - Art and Music", LearningGoalView.MapPath(LearningGoal.ArtAndMusic));
        Assert.Equal("UI/Dialogs/LearningGoals/LearningIcon - Foster Curioisity",
            LearningGoalViewV2.MapPath(LearningGoalV2.FosterCuriosity));
        Assert.Equal("UI/Dialogs/LearningLabels/LearningLabel - Play Together", LearningGoalViewV3.MapPath(LearningGoalV3.PlayTogether));
        // 99 is not a defined goal, and has to give an empty path rather than an exception.
        Assert.Equal("", LearningGoalViewV3.MapPath((LearningGoalV3)99));
    }
}
