using Mobbi;
using Mobbi.TrainSetGo;

namespace Toybox.Game.Tests;

/// <summary>Tests that the sounds of the loading screen and of an activity end with their scenes.</summary>
public sealed class ActivitySoundTests
{
    readonly TestApp app = new();

    public ActivitySoundTests() => app.OpenMenu();

    [Fact]
    public void Loading_scene_with_its_sound_is_gone_when_the_activity_is_open()
    {
        app.EnterTrainSet();
        Assert.Null(Scenes.Find(SceneLoader.SceneName));

        app.CloseLearningGoals();
        app.LeaveTrainSet();
        app.EnterTrainSet();
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
    }

    [Fact]
    public void Activity_leaves_no_sounds_behind()
    {
        app.EnterTrainSet();
        app.CloseLearningGoals();
        app.LeaveTrainSet();
        AssertTrainIsSilent();

        app.EnterTrainSet();
        app.LeaveTrainSet();
        AssertTrainIsSilent();
    }

    static void AssertTrainIsSilent()
    {
        Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_scene01_loop));
        Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_train_engine_drive_loop));
    }
}
