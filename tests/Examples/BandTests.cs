namespace Toybox.Examples.Tests;

public sealed class BandTests
{
    [Fact]
    public void A_musician_falls_asleep_at_a_tap_and_the_tune_goes_on()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Band").Run(.5f);
        var box = Scenes.FindFirst<MusicBox>()!;
        float before = box.Beat;
        play.Tap("fox").Run(1);
        Assert.False(play.Find<Musician>("fox").IsAwake);
        Assert.True(box.Beat > before + 1);
        play.Tap("fox").Run(.1f);
        Assert.True(play.Find<Musician>("fox").IsAwake);
    }
}
