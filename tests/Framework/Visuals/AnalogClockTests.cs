using Mobbi.Effects;

namespace Toybox.Framework.Tests;

public sealed class AnalogClockTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Transform hourHand;
    readonly Transform minuteHand;
    readonly AnalogClock clock;

    DateTime now = new(2026, 1, 1, 15, 30, 0);

    public AnalogClockTests()
    {
        var clockObject = new SceneObject(name: "Clock");
        hourHand = clockObject.AddChild("Hour").Transform;
        minuteHand = clockObject.AddChild("Minute").Transform;
        clock = clockObject.Add<AnalogClock>(face =>
        {
            face.hourHand = hourHand;
            face.minuteHand = minuteHand;
            face.clock = () => now;
        });
        play.Wait(Time.FrameSeconds);
    }

    [Fact]
    public void Clock_shows_the_time()
    {
        AssertShows(hours: 3.5f, minutes: 30);

        now += TimeSpan.FromMinutes(1);
        play.Wait(61);
        AssertShows(hours: 3.5f + 1 / 60f, minutes: 31);
    }

    [Fact]
    public void Clock_returns_to_the_time_after_a_spin()
    {
        clock.SpinHands();
        play.Wait(.4f);
        Assert.NotEqual(180, minuteHand.LocalEulerAngles.Z, 1f);

        clock.SpinHands();
        now += TimeSpan.FromMinutes(1);
        play.Wait(.7f);
        AssertShows(hours: 3.5f + 1 / 60f, minutes: 31);
    }

    void AssertShows(float hours, float minutes)
    {
        Assert.Equal(hours * 360 / 12, hourHand.LocalEulerAngles.Z, .04f);
        Assert.Equal(minutes * 360 / 60, minuteHand.LocalEulerAngles.Z, .04f);
    }
}
