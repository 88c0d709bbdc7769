using Mobbi.Settings;
using Quillmark.Core;
using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the music and the engine sound of the train ride.</summary>
public class TrainMusicTests
{
    const string TrainMusic = "mus_tsg_train_loop";

    [Fact]
    public void The_music_of_the_train_pauses_at_stations()
    {
        var play = OpenAt(OpenSection);
        Assert.True(Sound.IsPlaying(TrainMusic));
        play.Tap("Next station").WaitUntilParked();
        Assert.False(Sound.IsPlaying(TrainMusic));
        play.LeaveStation();
        Assert.True(Sound.IsPlaying(TrainMusic));
    }

    [Fact]
    public void All_sounds_and_the_muting_of_the_music_end_when_the_scene_is_left()
    {
        var play = OpenAt(OpenSection);
        Assert.True(Sound.IsPlaying(TrainMusic));
        Sound.RaiseEvent("mute_train_music");
        Scenes.Register("Elsewhere", static () => new Elsewhere());
        Scenes.Load("Elsewhere");
        play.Wait(3);

        Assert.False(Sound.IsPlaying(TrainMusic));
        Assert.False(Sound.IsPlaying("sfx_tsg_train_engine_drive_loop"));
        Assert.False(Sound.GetPlaylist().IsMuted);
    }

    [Fact]
    public void With_background_music_switched_off_none_plays_anywhere_on_the_line()
    {
        var play = TrainRide.OpenTrainSet();
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
        Sound.GetPlaylist().Stop();
        Scenes.Load("TrainSetGo/Way");
        play.Wait(1);
        foreach (int station in StationSections)
        {
            Assert.False(Sound.GetPlaylist().IsPlaying);
            play.StandAt(station, StationGround.EngineX).WaitUntilParked().Wait(3);
            Assert.False(Sound.GetPlaylist().IsPlaying);
            play.LeaveStation();
        }
    }

    [Fact]
    public void The_engine_is_audible_only_while_the_train_moves()
    {
        var play = OpenAt(OpenSection).Wait(5);
        Sound.GetPlaylist().Stop();
        MainScene.CancelTimeout();
        // Sounds only fade out while the mixer runs, that is, during a recording.
        RecordPeak(seconds: .3f);
        Assert.True(RecordPeak(seconds: 1) < .001f);

        Train.sSpeed = .012f;
        play.Wait(3);
        RecordPeak(seconds: .3f);
        Assert.True(RecordPeak(seconds: 1) > .02f);

        float RecordPeak(float seconds)
        {
            var recording = Sound.StartRecording();
            play.Wait(seconds);
            recording.Stop();
            return recording.Peak;
        }
    }

    sealed class Elsewhere : Scene
    {
        protected override void Build() { }
    }
}
