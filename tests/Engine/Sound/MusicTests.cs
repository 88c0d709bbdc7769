namespace Toybox.Engine.Tests;

public sealed class MusicTests
{
    public MusicTests() => TestSoundLibrary.Install();

    [Fact]
    public void Playlist_plays_its_tunes_in_turn_until_it_is_stopped()
    {
        var playlist = StartPlaylist();
        Assert.True(playlist.IsPlaying);
        Assert.Equal("mus_a_1", playlist.CurrentName);
        Assert.True(Sound.IsPlaying("mus_a_1"));

        World.Simulate(.2f);
        Assert.Equal("mus_b_2", playlist.CurrentName);
        Assert.True(Sound.IsPlaying("mus_b_2"));
        Assert.False(Sound.IsPlaying("mus_a_1"));

        World.Simulate(2);
        Assert.True(Sound.IsPlaying("mus_a_1"));

        playlist.Stop();
        Assert.False(Sound.IsPlaying("mus_a_1"));
    }

    [Fact]
    public void Muted_playlist_continues_with_its_next_tune()
    {
        var playlist = StartPlaylist();

        playlist.IsMuted = true;
        World.Simulate(.2f);

        Assert.Equal("mus_b_2", playlist.CurrentName);
        Assert.True(Sound.IsPlaying("mus_b_2"));
        Assert.False(Sound.IsPlaying("mus_a_1"));

        World.Simulate(2);
        Assert.True(Sound.IsPlaying("mus_a_1"));

        playlist.Stop();
        Assert.False(Sound.IsPlaying("mus_a_1"));
    }

    // Starts a playlist whose first tune lasts one second, and waits until shortly before its end.
    static Playlist StartPlaylist()
    {
        var playlist = Sound.GetPlaylist().SetTunes("mus_a_1", "mus_b_2");
        playlist.Play();
        World.Simulate(.9f);
        return playlist;
    }

    [Theory]
    [InlineData("mus_f_loop", 5)]
    [InlineData("mus_g_loop", -5)]
    [InlineData("mus_loop", 0)]
    public void Fanfare_is_transposed_to_the_key_of_the_current_tune(string tune, int semitones)
    {
        Sound.Play(tune);
        Assert.Equal(MathF.Pow(2, semitones / 12f), Sound.Play("fanfare")!.Pitch, .001f);
        Assert.Equal(1, Sound.Play("tone_1")!.Pitch);

        Sound.Stop(tune);
        Assert.Equal(1, Sound.Play("fanfare", delay: 1)!.Pitch);
    }
}
