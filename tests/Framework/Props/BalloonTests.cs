using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class BalloonTests : PropFixture
{
    [Fact]
    public void Balloons_take_the_next_of_their_colours_in_turn()
    {
        Balloon CreateBalloon(string name, params RgbaColour[] colours) =>
            TestFigures.CreateProp<Balloon>(name, configure: balloon => balloon.balloonColors = colours).Get<Balloon>()!;

        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        Balloon[] balloons =
        [
            CreateBalloon("1", red, blue), CreateBalloon("2", red, blue), CreateBalloon("3", red, blue), CreateBalloon("4", red),
            CreateBalloon("5", red, blue),
        ];
        var painted = CreateBalloon("Painted", red);
        painted.SetColor(blue);
        play.Wait(Time.FrameSeconds);

        // The fourth balloon can only be red.
        Assert.Equal([red, blue, red, red, red], balloons.Select(balloon => balloon.GetColor()));
        Assert.Equal(blue, painted.GetColor());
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

    BaseProp AddRisingBalloon()
    {
        var prop = TestFigures.CreateProp<Balloon>("Balloon");
        prop.returnToOrigin = false;
        prop.Transform.Rotation = Angle.Euler(30, 40, 50);
        play.Wait(Time.FrameSeconds).Drag("Balloon", new Vector3(2, 0, 0)).Wait(1);
        return prop;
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

    [Fact]
    public void Balloon_can_be_touched_only_after_it_was_inflated()
    {
        AnimatorController controller = new("Balloon", new AnimatorLayer("All")) { Floats = ["FillAmount", "BendAmount"] };
        var prop = TestFigures.CreateProp<Balloon>("Balloon",
            configure: balloon => balloon.Add<Animator>(animator => animator.Controller = controller));
        var animator = prop.Get<Animator>()!;

        prop.Get<Balloon>()!.Inflate(.5f);
        play.Wait(.25f);
        Assert.Equal(.5f, animator.GetFloat("FillAmount"), .039f);
        Assert.False(prop.IsTouchable);

        play.Wait(.3f);
        Assert.Equal(1, animator.GetFloat("FillAmount"));
        Assert.True(prop.IsTouchable);

        // The balloon sways to one side and then to the other.
        play.WaitUntil(() => animator.GetFloat("BendAmount") < .42f).WaitUntil(() => animator.GetFloat("BendAmount") > .58f);
    }
}
