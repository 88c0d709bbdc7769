using Mobbi;
using Mobbi.TrainSetGo;

namespace Toybox.Game.Tests;

public sealed class ActivitySoundTests
{
    readonly TestApp app = new();

    [Fact]
    public void Loading_scene_and_activity_leave_no_sounds_behind()
    {
        app.OpenMenu();

        app.EnterTrainSet();
        // The sound of the loading scene has stopped while the goals are shown.
        Assert.Null(Scenes.Find(SceneLoader.SceneName));

        app.CloseLearningGoals();
        app.LeaveTrainSet();
        AssertTrainIsSilent();

        app.EnterTrainSet();
        Assert.Null(Scenes.Find(SceneLoader.SceneName));

        app.LeaveTrainSet();
        AssertTrainIsSilent();

        static void AssertTrainIsSilent()
        {
            Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_scene01_loop));
            Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_train_engine_drive_loop));
        }
    }
}
