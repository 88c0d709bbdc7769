using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class BalloonTests : PropFixture
{
    static readonly RgbaColour red = new(1, 0, 0);
    static readonly RgbaColour blue = new(0, 0, 1);

    [Fact]
    public void Balloons_with_the_same_colours_take_them_in_turn()
    {
        Balloon[] balloons = [AddBalloon(red, blue), AddBalloon(red, blue), AddBalloon(red, blue)];
        play.Wait(Time.FrameSeconds);

        Assert.Equal([red, blue, red], balloons.Select(static balloon => balloon.GetColor()));
    }

    [Fact]
    public void Balloon_takes_the_next_colour_that_it_can_have()
    {
        Balloon[] balloons = [AddBalloon(red, blue), AddBalloon(red), AddBalloon(red, blue)];
        play.Wait(Time.FrameSeconds);

        Assert.Equal([red, red, red], balloons.Select(static balloon => balloon.GetColor()));
    }

    [Fact]
    public void Painted_balloon_keeps_its_colour()
    {
        var balloon = AddBalloon(red);

        balloon.SetColor(blue);
        play.Wait(Time.FrameSeconds);

        Assert.Equal(blue, balloon.GetColor());
    }

    [Fact]
    public void Balloon_stays_in_place_and_squeaks_when_it_is_tapped()
    {
        var prop = TestFigures.CreateProp<Balloon>("Balloon");
        play.Wait(1);
        Assert.Equal(default, prop.Transform.Position);

        play.Tap("Balloon");
        Assert.True(Sound.IsPlaying("sfx_balloon_squeak"));
    }

    [Fact]
    public void Released_balloon_rises_upright()
    {
        var prop = AddRisingBalloon();
        Assert.Equal(1, prop.Transform.Position.Y, .05f);
        Assert.Equal(0, prop.Transform.EulerAngles.X);
        Assert.Equal(0, prop.Transform.EulerAngles.Z);
    }

    [Fact]
    public void Balloon_floats_away_after_a_hand_has_let_it_go()
    {
        var prop = AddRisingBalloon();
        prop.Require<Balloon>().OnFloatedAway += _ => events.Add("gone");

        prop.AttachToPoint(AddAttachPoint("hand", 2, 1));
        play.Wait(.5f);
        Assert.Equal(1, prop.Transform.Position.Y);

        prop.Detach();
        play.WaitUntil(() => !prop.Object.IsAlive, timeout: 4);
        Assert.Equal("gone", TakeEvents());
    }

    Balloon AddBalloon(params RgbaColour[] colours) =>
        TestFigures.CreateProp<Balloon>("Balloon", configure: balloon => balloon.balloonColors = colours).Require<Balloon>();

    BaseProp AddRisingBalloon()
    {
        var prop = TestFigures.CreateProp<Balloon>("Balloon");
        prop.returnToOrigin = false;
        prop.Transform.Rotation = Angle.Euler(30, 40, 50);
        play.Wait(Time.FrameSeconds).Drag("Balloon", new Vector3(2, 0, 0)).Wait(1);
        return prop;
    }
}
