using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class MusicPlaylistTests : AppSoundTestBase
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Music_system_plays_tunes_without_gaps_and_never_twice_in_a_row(int count)
    {
        var system = new SceneObject(name: "Music").Add<BGMusicSystem>(system =>
            system.audioClipArray = [.. Enumerable.Range(0, count).Select(i => CreateClip($"{i}", seconds: 2))]);
        var playedTunes = new List<string>();

        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            var playing = system.Object.GetAllInChildren<SoundSource>()
                .Where(static source => source is { IsPlaying: true, Position: > 0 });
            playedTunes.Add(string.Join('+', playing.Select(static source => source.Clip!.Name)));
            World.Simulate(2);
        }

        Assert.Equal(count == 0 ? "" : "0", playedTunes[0]);
        Assert.All(playedTunes, name => Assert.Equal(Math.Min(count, 1), name.Length));
        if (count > 1) Assert.All(playedTunes.Zip(playedTunes.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }
}
