using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ShutterTests
{
    const float AutoCloseSeconds = 2;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];

    [Theory]
    [InlineData(90, .9f)]
    [InlineData(20, .35f)]
    [InlineData(180, 1.8f)]
    public void Duration_of_the_opening_depends_on_the_angle(float degrees, float expectedSeconds)
    {
        var shutter = AddShutter(degrees);
        shutter.Open();

        play.Wait(expectedSeconds - .05f);
        Assert.Equal("opening", TakeEvents());

        play.Wait(.1f);
        Assert.Equal("fully open", TakeEvents());
        Assert.Equal(degrees, GetOpenAngle(shutter), .01f);
    }

    [Theory]
    [InlineData(90, .9f)]
    [InlineData(20, .35f)]
    [InlineData(180, 1.8f)]
    public void Shutter_closes_itself_after_two_seconds(float degrees, float swingSeconds)
    {
        var shutter = AddShutter(degrees);
        shutter.Open();
        play.Wait(swingSeconds + .05f);
        TakeEvents();

        play.Wait(AutoCloseSeconds - .1f);
        Assert.Equal("", TakeEvents());

        play.Wait(.1f + swingSeconds);
        Assert.Equal("closing, fully closed", TakeEvents());
        Assert.Equal(0, GetOpenAngle(shutter), .01f);
    }

    [Fact]
    public void Tap_reverses_a_moving_shutter_which_then_never_reports_that_it_is_fully_open()
    {
        var shutter = AddShutter(90);
        play.Tap("Shutter").Wait(.2f).Tap("Shutter").Wait(5);
        Assert.Equal("opening, closing, fully closed", TakeEvents());
        Assert.False(shutter.isOpen);
    }

    [Fact]
    public void Timer_of_an_earlier_opening_does_not_close_the_shutter()
    {
        var shutter = AddShutter(90);

        play.Tap("Shutter").Wait(2.5f).Tap("Shutter").Wait(.2f).Tap("Shutter").Wait(2.5f);

        Assert.True(shutter.isOpen);
    }

    [Fact]
    public void Shutter_without_automatic_closing_stays_open_until_it_is_closed()
    {
        var shutter = AddShutter(90, closesItself: false);
        shutter.Open();
        shutter.Open();
        play.Wait(10);
        Assert.Equal("opening, fully open", TakeEvents());

        shutter.Close();
        shutter.Close();
        Assert.Equal("closing", TakeEvents());
    }

    [Fact]
    public void Closing_shutter_can_be_opened_again()
    {
        var shutter = AddShutter(90, closesItself: false);
        shutter.Open();
        play.Wait(1);
        shutter.Close();
        play.Wait(.2f);
        TakeEvents();

        shutter.Open();
        play.Wait(5);
        Assert.Equal("opening, fully open", TakeEvents());
        Assert.Equal(90, GetOpenAngle(shutter), .01f);
    }

    [Fact]
    public void Open_shutter_still_closes_itself_after_it_was_deactivated()
    {
        var shutter = AddShutter(90);
        shutter.Open();
        play.Wait(1.5f);
        shutter.Object.IsActive = false;
        play.Wait(5);

        shutter.Object.IsActive = true;
        play.Wait(4);

        Assert.False(shutter.isOpen);
    }

    string TakeEvents() => events.JoinAndClear();

    TappableWindowOrDoor AddShutter(float degrees, bool closesItself = true)
    {
        var frame = AddBox("Shutter");
        var shutter = frame.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = frame.AddChild("Leaf").Transform;
            shutter.openRotation = new(0, degrees, 0);
            shutter.doAudioClose = closesItself;
            shutter.autoCloseTime = AutoCloseSeconds;
        });
        shutter.OnOpen += () => events.Add("opening");
        shutter.OnFullyOpen += () => events.Add("fully open");
        shutter.OnClose += () => events.Add("closing");
        shutter.OnFullyClose += () => events.Add("fully closed");
        return shutter;
    }

    static float GetOpenAngle(TappableWindowOrDoor shutter) => Angle.Between(shutter.swingingTransform!.LocalRotation, Quaternion.Identity);
}
