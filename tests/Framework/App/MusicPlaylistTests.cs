using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class MusicPlaylistTests : AppSoundTestBase
{
    [Fact]
    public void Music_system_without_tunes_is_silent() => Assert.All(RecordTunes(count: 0), static tune => Assert.Equal("", tune));

    [Fact]
    public void Single_tune_is_repeated_without_gaps() => Assert.All(RecordTunes(count: 1), static tune => Assert.Equal("0", tune));

    [Fact]
    public void Tunes_are_played_without_gaps_and_never_twice_in_a_row()
    {
        var tunes = RecordTunes(count: 3);

        Assert.Equal("0", tunes[0]);
        Assert.All(tunes, static tune => Assert.Contains(tune, new[] { "0", "1", "2" }));
        Assert.All(tunes.Zip(tunes.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    // Plays a playlist with the given number of tunes for one minute. Returns the name of the current tune every two seconds.
    static List<string> RecordTunes(int count)
    {
        const int TuneSeconds = 2;
        var system = new SceneObject(name: "Music").Add<BGMusicSystem>(system =>
            system.audioClipArray = [.. Enumerable.Range(0, count).Select(static i => SilentClip.Create($"{i}", TuneSeconds))]);
        var tunes = new List<string>();

        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            var playing = system.Object.GetAllInChildren<SoundSource>()
                .Where(static source => source is { IsPlaying: true, Position: > 0 });
            tunes.Add(string.Join('+', playing.Select(static source => source.Clip!.Name)));
            World.Simulate(TuneSeconds);
        }
        return tunes;
    }
}
