using Mobbi.Settings;
using Mobbi.TrainSetGo;
using Quillmark.Core;
using static Toybox.Activities.Tests.RailwayTestScene;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

/// <summary>Tests for the effects during the train ride: hints, lights, music, spoken numbers and camera movement.</summary>
public class LineTests
{
    const string TrainMusic = "mus_tsg_train_loop";

    static SoundSource NumberVoice => MainScene.numberVOController!.Get<SoundSource>()!;

    /// <summary>Index of a track section without a station.</summary>
    const int OpenSection = Railway.MakeYourTrainSection + 1;

    [Fact]
    public void After_a_pause_the_player_is_prompted_by_the_station_or_by_the_go_button_on_the_open_line()
    {
        var play = OpenAt(Railway.StationStopSection);
        var halt = (EmptyStation)MainScene.ActiveTrainStation!;
        var glow = MainScene.drivingControlsPanel!.goButton!.highlight!;
        float promptInterval = MainScene.timeOutPeriod;
        play.Wait(2 * promptInterval - 1.7f);
        Assert.Equal(2, halt.PromptCount);
        Assert.Equal(0, glow.Alpha);

        play.LeaveStation().Hold("Go", seconds: promptInterval + 1);
        Assert.Equal(0, glow.Alpha);

        play.Wait(promptInterval + .5f);
        Assert.Equal(2, halt.PromptCount);
        Assert.True(glow.Alpha > .5f);
    }

    [Fact]
    public void Two_quick_taps_on_the_light_button_change_the_colour_only_once()
    {
        var play = OpenAt(OpenSection);
        var lights = TrainLightsController_TSG.Instance!;
        var button = play.Find<LightActionButton_TSG>("Light button");
        lights.SetLightsActive(true);
        play.Tap("Light button").Wait(.2f).Tap("Light button");
        Assert.True(Sound.IsPlaying(button.buttonSettings[0].SoundName));
        play.Wait(3);

        Assert.Equal(lights.colorList[1], lights.headlight!.Color);
        Assert.Same(button.buttonSettings[1].DefaultButtonSprite, button.Get<UiImage>()!.Texture);
    }

    [Theory]
    [InlineData(-1, 100)]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(101, -100)]
    public void An_object_that_wraps_to_the_other_side_of_the_world_takes_the_camera_along(float x, float shift)
    {
        var play = OpenAt(OpenSection);
        var loop = WarpingLoopController.Instance;
        var camera = Camera.Main!.Transform;
        float previousX = camera.Position.X;
        loop.boundingRect = new(50, 0, 100, 10);
        loop.triggerTransform = new SceneObject(name: "Balloon").AddChild("Basket", new(50 + x, 0, 0)).Transform;
        World.Step();

        Assert.Equal(previousX + shift, camera.Position.X, .01f);
    }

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
    public void Luggage_is_thrown_onto_the_lowest_carriage()
    {
        TrainRide.OpenTrainSet(place: "Station").WaitUntilParked();
        var position = Train.LuggageThrowTarget!.Position;
        var lowestCarriage = Train.GetCartBounds(2);

        Assert.InRange(position.X, lowestCarriage.Min.X, lowestCarriage.Max.X);
        Assert.Equal(lowestCarriage.Max.Y, position.Y, .5f);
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

    [Fact]
    public void Numbers_from_one_to_five_are_spoken_and_do_not_restart_while_they_play()
    {
        var play = OpenAt(OpenSection);
        for (int number = 1; number <= 5; number++) Assert.InRange(CountFramesWhileSpeaking(play, number), 10, 120);
    }

    [Fact]
    public void Other_numbers_are_not_spoken()
    {
        OpenAt(OpenSection);
        MainScene.PlayNumberVO(0);
        MainScene.PlayNumberVO(6);
        Assert.False(NumberVoice.IsPlaying);
    }

    /// <summary>
    /// Requests the same spoken number again in every frame until it has ended. Returns the number of frames that this took.
    /// </summary>
    static int CountFramesWhileSpeaking(PlaySession play, int number)
    {
        const int MaxFrames = 200;
        MainScene.PlayNumberVO(number);
        Assert.True(NumberVoice.IsPlaying);
        int frames = 0;
        while (NumberVoice.IsPlaying && frames < MaxFrames)
        {
            MainScene.PlayNumberVO(number);
            play.Wait(Time.FrameSeconds);
            frames++;
        }
        return frames;
    }

    [Theory]
    [InlineData(1024, 768, 36)]
    [InlineData(1440, 720, 28)]
    public void The_camera_keeps_more_distance_in_narrow_windows(int width, int height, float distance)
    {
        var play = OpenAt(Railway.StationStopSection);
        Screen.Resize(width, height);
        play.Wait(4);

        Assert.Equal(distance, Vector3.Distance(CameraPosition, MainScene.cameraFocusPoint!.Transform.Position), .05f);
    }

    [Fact]
    public void The_camera_comes_to_rest_after_a_shake()
    {
        var play = OpenAt(Railway.StationStopSection).Wait(4);
        var restPosition = CameraPosition;
        DynamicCamera.Instance!.Shake(magnitude: 1, settleDuration: 5);
        play.Wait(.2f);
        Assert.True(Vector3.Distance(restPosition, CameraPosition) > .01f);

        DynamicCamera.Instance.Shake(magnitude: 1, settleDuration: .5f);
        play.Wait(.6f);
        Assert.True(Vector3.Distance(restPosition, CameraPosition) < .01f);
    }

    static Vector3 CameraPosition => DynamicCamera.Instance!.Transform.Position;

    sealed class Elsewhere : Scene
    {
        protected override void Build() { }
    }
}
