using Mobbi.Effects;

namespace Toybox.Framework.Tests;

public sealed class AnalogClockTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Clock_shows_the_time_and_returns_to_it_after_a_spin()
    {
        var now = new DateTime(2026, 1, 1, 15, 30, 0);
        var clockObject = new SceneObject(name: "Clock");
        Transform hourHand = clockObject.AddChild("Hour").Transform;
        Transform minuteHand = clockObject.AddChild("Minute").Transform;
        var clock = clockObject.Add<AnalogClock>(face =>
        {
            face.hourHand = hourHand;
            face.minuteHand = minuteHand;
            face.clock = () => now;
        });

        play.Wait(Time.FrameSeconds);
        AssertAngles(105, 180);

        now += TimeSpan.FromMinutes(1);
        play.Wait(61);
        AssertAngles(105.5f, 186);

        clock.SpinHands();
        play.Wait(.4f);
        Assert.NotEqual(186, minuteHand.LocalEulerAngles.Z, 1f);

        clock.SpinHands();
        now += TimeSpan.FromMinutes(1);
        play.Wait(.7f);
        AssertAngles(106, 192);

        void AssertAngles(float hourAngle, float minuteAngle)
        {
            Assert.Equal(hourAngle, hourHand.LocalEulerAngles.Z, .04f);
            Assert.Equal(minuteAngle, minuteHand.LocalEulerAngles.Z, .04f);
        }
    }
}
