/*
 * Checks that a button sounds and moves at a touch, and that the music box plays on while a
 * musician sleeps.
 */
using Toybox.Examples;

namespace Toybox.Examples.Tests;

public sealed class SoundBoardTests
{
    readonly Play play;

    public SoundBoardTests()
    {
        Examples.Register();
        play = Play.Open("Examples/SoundBoard");
        play.Run(.5f);
    }

    [Fact]
    public void A_button_answers_in_the_moment_in_which_it_is_touched()
    {
        int finger = play.Press("cow button");
        // Nothing is run after the press, so the sound cannot wait for a later step.
        Assert.True(Sound.IsPlaying("cow_call"));
        play.Run(.1f);
        Assert.True(play.Find<SoundButton>("cow button").cap!.LocalPosition.Y < -.1f);
        play.Release(finger).Run(1);
        Assert.Equal(0, play.Find<SoundButton>("cow button").cap!.LocalPosition.Y);
    }

    [Fact]
    public void A_musician_falls_asleep_at_a_tap_and_the_tune_goes_on()
    {
        var box = play.Find<MusicBox>("Music box");
        double before = box.Beat;
        play.Tap("fox").Run(1);
        Assert.False(play.Find<BandPlayer>("fox").IsAwake);
        Assert.True(box.Beat > before + 1);
        // Kept because the tap changes it. The tune is part of the loop's name, so the old loop
        // must be silent and the new one playing.
        string tune = box.Tune;
        play.Tap("Music box").Run(1);
        Assert.NotEqual(tune, box.Tune);
        Assert.False(Sound.IsPlaying($"mus_{tune}_loop"));
        Assert.True(Sound.IsPlaying($"mus_{box.Tune}_loop"));
    }
}
