/*
 * Sends the fox to sleep and wakes it again with two taps, and checks in between that the music
 * box kept counting.
 */
namespace Toybox.Examples.Tests;

public sealed class BandTests
{
    [Fact]
    public void Tap_makes_a_musician_sleep_while_the_music_continues()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Band").Wait(.5f);
        var musicBox = Scenes.FindFirst<MusicBox>()!;
        float startBeat = musicBox.Beat;
        play.Tap("fox").Wait(1);
        Assert.False(play.Find<Musician>("fox").IsAwake);
        // More than one beat within about a second.
        Assert.True(musicBox.Beat > startBeat + 1);
        play.Tap("fox").Wait(.1f);
        Assert.True(play.Find<Musician>("fox").IsAwake);
    }
}
