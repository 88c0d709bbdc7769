using Mobbi.Settings;
using Quillmark.Core;
using Toybox.Toys.Sounds;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public class LineSoundTests
{
    const string TrainLoop = "mus_tsg_train_loop";

    static readonly string[] musicLoops = [TrainLoop, "mus_tsg_scene01_loop", "mus_cafe_loop", "mus_station_loop", "mus_wash_loop"];

    static string PlayingTunes =>
        string.Join(' ', musicLoops.Where(name => Sound.IsPlaying(name)).Select(name => TuneCatalogue.FindTune(new(name))));

    [Theory]
    [InlineData(null, "building")]
    [InlineData("Stop", "pizza")]
    [InlineData("Station", "station")]
    [InlineData("Wash", "wash")]
    public void Each_station_has_its_own_tune_and_the_train_has_another_one_on_the_line(string? place, string tune)
    {
        var play = OpenTrainSet(place).Wait(4);
        Assert.Equal(tune, PlayingTunes);
        play.LeaveStation();
        Assert.Equal("train", PlayingTunes);
        play.ReturnToStation().Wait(1);

        Assert.Equal(tune, PlayingTunes);
    }

    [Fact]
    public void Stations_play_no_music_if_parents_have_switched_it_off()
    {
        var play = OpenTrainSet(place: "Way");
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
        foreach (string place in new[] { "TrainSetGo", "TrainSetGo/Wash" })
        {
            Scenes.Load(place);
            play.Wait(4);
            Assert.Equal("", PlayingTunes);
            play.LeaveStation();
            Assert.Equal("", PlayingTunes);
        }
    }

    [Fact]
    public void The_tune_of_the_train_resumes_where_a_station_has_interrupted_it()
    {
        var play = OpenTrainSet(place: "Stop").Wait(4).LeaveStation();
        var tune = Sound.GetGroup(TrainLoop).Sounds[^1];
        WaitUntilGenerated(tune.Clip);
        double position = tune.Position;
        play.ReturnToStation().Wait(4).LeaveStation();

        Assert.True(Sound.GetGroup(TrainLoop).Sounds[^1].Position > position + 3);
    }

    // Waits until a tune has been generated completely, by reading its length, which is not known earlier.
    static void WaitUntilGenerated(SoundClip clip) => Assert.True(clip.SampleCount > 0);
}
